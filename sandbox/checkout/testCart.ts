/*
 * Takes a cart through the sandbox's own routes, from its opening to its payment, as tests need
 * it. openCart creates the cart and returns calls that are bound to its id. answerSteps uses them
 * to ask for the open steps, answers the first, and asks again until none but the payment is left;
 * pay is then up to the caller. The state lies on the server and in the client's sign-in, so the
 * order of these calls matters.
 */
import type { CheckoutDetail, ServerCheckoutStep, ServerShoppingCart } from 'tavro_library';
import type { startTestClient } from '../testClient';

const CHECKOUT = '/gateway/tvr-exp-checkout-management-v1/checkout';
const CARTS = '/gateway/tvr-exp-shopping-cart-v1/shopping-carts';
const NUMBERS = '/gateway/tvr-exp-resource-v1/resource';
const APPROVALS = '/gateway/tvr-exp-gov-auth-v1/identityAuthorization';

type Client = Awaited<ReturnType<typeof startTestClient>>;

/**
 * The parts become items inside the item: item('A', 'B') holds one cartItem, whose product has the
 * id 'B'.
 */
export const item = (id: string, ...parts: string[]) => ({
  action: 'add',
  product: { id, '@type': 'product' },
  cartItem: parts.map((part) => ({ action: 'add', product: { id: part } })),
});

const pairs = (values: Record<string, string | undefined>) =>
  Object.entries(values).map(([name, value]) => ({ name, value }));

/** A cart, with the calls that take it through its checkout. */
export const openCart = async (client: Client, cartItem: object[], more: object = {}) => {
  // Since more is spread last, it can replace the type or the items as well as add to them.
  const { body } = await client.call<ServerShoppingCart>('POST', CARTS, {
    type: 'basket',
    cartItem,
    ...more,
  });
  const shoppingCartId = body.id ?? '';
  const url = `${CARTS}/${shoppingCartId}`;
  const post = <T>(path: string, request: object = {}) =>
    client.call<T>('POST', `${CHECKOUT}/${path}`, { shoppingCartId, ...request });
  // The language is 'en' unless the details bring another.
  const submit = (details: Record<string, string> = {}) =>
    post<{ details: CheckoutDetail[]; errorCode?: string }>('submit', {
      details: Object.entries({ language: 'en', ...details }).map(([key, value]) => ({
        key,
        value,
      })),
    });
  const read = async () => (await client.call<ServerShoppingCart>('GET', url)).body;
  const change = (changes: object) => client.call('PATCH', url, changes);
  // The payment is listed even when nothing has to be paid, so required is checked as well as
  // completed.
  const findOpenSteps = async () =>
    (await post<ServerCheckoutStep[]>('validate')).body.filter(
      ({ required, completed }) => required && !completed,
    );
  return {
    items: body.cartItem ?? [],
    refusals: body.validationResults?.message ?? [],
    post,
    submit,
    read,
    change,
    findOpenSteps,
    listOpenSteps: async () => (await findOpenSteps()).map(({ id }) => id),
    // The method is put on the cart first, then the payment is posted, and only then submitted.
    // The caller gets the answer to the submission and can read its status.
    pay: async (method: string, details?: Record<string, string>) => {
      await change({ payment: { paymentMethod: { '@type': method } } });
      await post('payment');
      return submit(details);
    },
  };
};

export type Buyer = { msisdn: string; id: string; birthDate: string };

/** Answers all that a checkout asks its buyer, as the app does; gives the numbers of the new lines. */
export const answerSteps = async (
  client: Client,
  { post, read, change, findOpenSteps }: Awaited<ReturnType<typeof openCart>>,
  { msisdn, id, birthDate }: Buyer,
) => {
  const newNumbers: string[] = [];
  /** What isn't changed stays. */
  const changeItems = async (
    toChange: (kept: { id?: string; product?: object }) => object,
    more: object = {},
    added: object[] = [],
  ) => {
    // Read anew for each change, since an earlier one may have added items, as number_selection
    // does once per line.
    const { cartItem = [] } = await read();
    return change({ cartItem: [...cartItem.map(toChange), ...added], ...more });
  };

  const identify = () =>
    post('user/validate', { user: { id, idType: '1', birthDate, contactNumber: msisdn } });
  // Asks for a code, sends it back and signs in with the same transaction. Only
  // government_verification names the holder too; for other steps holder is false, which spreads
  // to nothing.
  const proveNumber = async (step: ServerCheckoutStep) => {
    const holder = step.id === 'government_verification' && { customerId: id, customerIdType: '1' };
    const { otpTransactionId } = (
      await post<{ otpTransactionId: string }>('otp', { msisdn, ...holder })
    ).body;
    await post('otp/validate', { otpTransactionId, otp: await client.codeOf(msisdn) });
    await client.signInWith({ msisdn, otpTransactionId });
  };

  const answers: Partial<Record<string, (step: ServerCheckoutStep) => Promise<unknown>>> = {
    number_selection: async ({ availableOptions = [] }) => {
      // Lines are served one after another: each takes the first number listed, which is reserved
      // before the next line asks. Two lines thus add two items, each tied to its own line by
      // depends_on.
      for (const { id: lineId } of availableOptions) {
        const { content } = (
          await client.call<{ content: { id: string }[] }>(
            'GET',
            `${NUMBERS}?type=msisdn&category=C%20class&page=0&size=1`,
          )
        ).body;
        const number = content[0]?.id ?? '';
        newNumbers.push(number);
        await client.call('POST', NUMBERS, { id: number, type: 'msisdn', action: 'reserve' });
        const productCharacteristic = pairs({ msisdnNumber: number, msisdnCategory: 'C' });
        await changeItems(({ id: kept }) => ({ id: kept }), {}, [
          {
            action: 'add',
            product: { id: 'SRV1002626', '@type': 'product', productCharacteristic },
            cartItemRelationship: [{ id: lineId, relationshipType: 'depends_on' }],
          },
        ]);
      }
    },
    identity_id_validation: identify,
    identity_msisdn_validation: identify,
    number_validation: proveNumber,
    registered_number_validation: proveNumber,
    service_verification: proveNumber,
    government_verification: proveNumber,
    otp: proveNumber,
    // Only a charge for the delivery can say how it is wanted.
    delivery_method: () =>
      changeItems(
        (kept) =>
          JSON.stringify(kept).includes('"shipping"')
            ? { action: 'add', product: { ...kept.product, id: 'STANDARD' } }
            : { id: kept.id },
        { contactMedium: [{ mediumType: 'postal_address', mediumCharacteristic: {} }] },
      ),
    personal_data: async () => {
      // The contact media are sent as a whole list, so those already there go along with the new
      // one. The step looks for street1 when a new line has an eSIM.
      const { contactMedium = [] } = await read();
      return change({
        contactMedium: [
          ...contactMedium,
          { mediumType: 'personal_address', mediumCharacteristic: { street1: 'King Fahd Road' } },
        ],
      });
    },
    // Takes three calls in this order: ask for the approval, have the sandbox give it, and read it
    // again for the token. The step stays open without a value for iamToken.
    iam_authentication: async () => {
      type Approval = { transactionId: string; iamAppToken: string };
      const characteristic = pairs({ sourceTransactionId: '1', service: '1' });
      const { transactionId: iamTransactionId } = (
        await client.call<Approval>('POST', APPROVALS, { id, characteristic })
      ).body;
      await client.call('POST', '/_sandbox/approvals', { idNumber: id, isGiven: true });
      const { iamAppToken: iamToken } = (
        await client.call<Approval>('GET', `${APPROVALS}?transactionId=${iamTransactionId}`)
      ).body;
      return change({ characteristics: pairs({ iamToken, iamTransactionId }) });
    },
  };

  let last: string | undefined;
  // The open steps are fetched in each round, because an answer can change what the cart needs.
  // The same step twice running means that its answer didn't close it, or that answers has none
  // for it, and that throws rather than going round again.
  for (;;) {
    const step = (await findOpenSteps()).find((each) => each.id !== 'payment');
    if (!step) return newNumbers;
    if (step.id === last) throw new Error(`The step ${last} stays open`);
    last = step.id;
    await answers[step.id]?.(step);
  }
};
