import type { CheckoutDetail, ServerCheckoutStep, ServerShoppingCart } from 'tavro_library';
import { startTestClient } from '../testClient';

const CHECKOUT = '/gateway/tvr-exp-checkout-management-v1/checkout';
const CARTS = '/gateway/tvr-exp-shopping-cart-v1/shopping-carts';
const ADMIN = '966500000001';
const CUSTOMER = '966500000010';
const NEW_NUMBER = '966512345678';
/** With another operator. */
const CONTACT = '966551234570';
const PLAN = 'SRV1110002005';
const NEW_LINE = 'SRV1110010010';
const [SIM, ESIM] = ['BND1000001', 'BND1000003'];
const [NEW_SIM, SIM_TO_ESIM] = ['SRV1110010020', 'SRV1110010021'];
const DAY = 24 * 60 * 60;

let client: Awaited<ReturnType<typeof startTestClient>>;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());
beforeEach(async () => {
  await client.call('POST', '/_sandbox/reset');
  await client.signIn(ADMIN);
});

const item = (id: string, ...parts: string[]) => ({
  action: 'add',
  product: { id, '@type': 'product' },
  cartItem: parts.map((part) => ({ action: 'add', product: { id: part } })),
});

const openCart = async (cartItem: object[], more: object = {}) => {
  const { body } = await client.call<ServerShoppingCart>('POST', CARTS, {
    type: 'basket',
    cartItem,
    ...more,
  });
  const shoppingCartId = body.id ?? '';
  const url = `${CARTS}/${shoppingCartId}`;
  const post = <T>(path: string, request: object = {}) =>
    client.call<T>('POST', `${CHECKOUT}/${path}`, { shoppingCartId, ...request });
  const submit = (details: Record<string, string> = {}) =>
    post<{ details: CheckoutDetail[]; errorCode?: string }>('submit', {
      details: Object.entries({ language: 'en', ...details }).map(([key, value]) => ({
        key,
        value,
      })),
    });
  return {
    items: body.cartItem ?? [],
    post,
    submit,
    read: async () => (await client.call<ServerShoppingCart>('GET', url)).body,
    change: (changes: object) => client.call('PATCH', url, changes),
    listOpenSteps: async () =>
      (await post<ServerCheckoutStep[]>('validate')).body
        .filter(({ required, completed }) => required && !completed)
        .map(({ id }) => id),
    pay: async (method: string, details?: Record<string, string>) => {
      await client.call('PATCH', url, { payment: { paymentMethod: { '@type': method } } });
      await post('payment');
      return submit(details);
    },
  };
};

const walletOf = async () =>
  (
    await client.call<{ buckets: { availableAmount: number }[] }>(
      'GET',
      '/gateway/tvr-exp-account-v1/accounts/ACC-1001/buckets?type=wallet',
    )
  ).body.buckets[0]?.availableAmount;

test.each([
  ['a plan', [item(PLAN)], ['payment']],
  ['a phone', [item('SRV1110210010')], ['delivery_method', 'payment']],
  [
    'a new line with a SIM card',
    [item(NEW_LINE, SIM)],
    [
      'delivery_method',
      'identity_id_validation',
      'identity_msisdn_validation',
      'number_selection',
      'payment',
    ],
  ],
  [
    'a new line with an eSIM',
    [item(NEW_LINE, ESIM)],
    [
      'iam_authentication',
      'identity_id_validation',
      'identity_msisdn_validation',
      'number_selection',
      'payment',
      'personal_data',
    ],
  ],
  [
    'another SIM card',
    [item(NEW_SIM, SIM)],
    ['delivery_method', 'government_verification', 'payment'],
  ],
  [
    'an eSIM in place of the card',
    [item(SIM_TO_ESIM)],
    ['iam_authentication', 'identity_id_validation', 'otp', 'personal_data', 'payment'],
  ],
])('%s needs its steps', async (_what, items, steps) => {
  const { listOpenSteps } = await openCart(items);
  expect((await listOpenSteps()).sort()).toEqual(steps.sort());
});

test.each([
  ['a plan', PLAN, ['number_validation']],
  [
    'a new line',
    NEW_LINE,
    ['identity_id_validation', 'identity_msisdn_validation', 'registered_number_validation'],
  ],
  [
    'another SIM card',
    NEW_SIM,
    ['identity_id_validation', 'identity_msisdn_validation', 'service_verification'],
  ],
])('a visitor who buys %s says who it is', async (_what, id, steps) => {
  client.signOut();
  const { listOpenSteps } = await openCart([item(id)]);
  const isAboutTheBuyer = (step: string) => /identity|validation|verification/.test(step);
  expect((await listOpenSteps()).filter(isAboutTheBuyer).sort()).toEqual(steps);
});

test('a code for an identity goes only to a number of that person', async () => {
  const { post, listOpenSteps } = await openCart([item(NEW_SIM)]);
  const ask = (customerId: string) =>
    post<{ otpTransactionId: string }>('otp', { msisdn: ADMIN, customerId, customerIdType: '1' });
  expect(await ask('1089012345')).toMatchObject({ body: { errorCode: 'COJ-E032' } });
  const { otpTransactionId } = (await ask('1023456789')).body;
  await post('otp/validate', { otpTransactionId, otp: await client.codeOf(ADMIN) });
  expect(await listOpenSteps()).toEqual(['payment']);
});

test('who gives another identity tells the rest of it again', async () => {
  const { post, change, listOpenSteps } = await openCart([item(NEW_LINE, ESIM)]);
  const tell = async (id: string) => {
    const user = { id, idType: '2', birthDate: '1990-08' };
    await post('user/validate', { user });
    await post('user/phoneNumber/validate', { user: { ...user, phoneNumber: CONTACT } });
    await change({ contactMedium: [{ mediumType: 'personal_address' }] });
  };
  await tell('2987654321');
  const steps = ['number_selection', 'iam_authentication', 'payment'];
  expect((await listOpenSteps()).sort()).toEqual(steps.sort());
  await post('user/validate', { user: { id: '2987654322', idType: '2', birthDate: '1990-08' } });
  expect(await listOpenSteps()).toEqual(
    expect.arrayContaining(['identity_msisdn_validation', 'personal_data']),
  );
});

test('cart and order take only the approval of their own buyer', async () => {
  const GOVERNMENT = '/gateway/tvr-exp-gov-auth-v1/identityAuthorization';
  const approve = async (id: string) => {
    const characteristic = ['sourceTransactionId', 'service'].map((name) => ({ name, value: '1' }));
    const { transactionId } = (
      await client.call<{ transactionId: string }>('POST', GOVERNMENT, { id, characteristic })
    ).body;
    await client.call('POST', '/_sandbox/approvals', { idNumber: id, isGiven: true });
    const url = `${GOVERNMENT}?transactionId=${transactionId}`;
    const { iamAppToken } = (await client.call<{ iamAppToken: string }>('GET', url)).body;
    return { iamAppToken, transactionId };
  };
  const [buyer, somebodyElse] = [await approve('1023456789'), await approve('1089012345')];

  const { post, change, pay, read } = await openCart([item(PLAN)]);
  await post('user/validate', { user: { id: '1023456789', idType: '1', birthDate: '1408-08' } });
  const give = async ({ iamAppToken, transactionId }: typeof buyer) => {
    const values = { iamToken: iamAppToken, iamTransactionId: transactionId };
    const characteristics = Object.entries(values).map(([name, value]) => ({ name, value }));
    return (await change({ characteristics })).status;
  };
  expect([await give(somebodyElse), await give(buyer)]).toEqual([400, 200]);

  await pay('WALLET');
  const order = `/gateway/tvr-exp-order-management-v1/order/${(await read()).productOrder?.id}`;
  const vouch = async ({ iamAppToken }: typeof buyer) =>
    (await client.call('POST', `${order}?action=validateBiometricData`, { iamAppToken })).body;
  expect(await vouch(somebodyElse)).toMatchObject({ status: 'failed' });
  expect(await vouch(buyer)).toEqual({ status: 'success' });
});

test('a new line can be signed in with and registered once its SIM card has come', async () => {
  const { items, post, change, listOpenSteps, pay, read } = await openCart([item(NEW_LINE, SIM)]);
  const user = { id: '1012345678', idType: '1', birthDate: '1999-05-15', contactNumber: CONTACT };
  await post('user/validate', { user });
  await change({
    cartItem: [
      { id: items[0]?.id },
      {
        action: 'add',
        product: {
          id: 'SRV1002626',
          productCharacteristic: [{ name: 'msisdnNumber', value: NEW_NUMBER }],
        },
        cartItemRelationship: [{ id: items[0]?.id, relationshipType: 'depends_on' }],
      },
      {
        action: 'add',
        product: {
          id: 'STANDARD',
          productCharacteristic: [{ name: 'chargeType', value: 'shipping' }],
        },
      },
    ],
    contactMedium: [{ mediumType: 'postal_address', mediumCharacteristic: {} }],
  });
  expect(await listOpenSteps()).toEqual(['payment']);
  expect((await pay('DELIVERY')).status).toBe(200);
  expect((await pay('DELIVERY')).status).toBe(400);
  expect((await read()).productOrder?.id).toBeDefined();

  const askForCode = () => client.authenticate({ msisdn: NEW_NUMBER });
  expect((await askForCode()).status).not.toBe(200);
  await client.call('POST', '/_sandbox/clock', { forward: 2 * DAY });
  expect(await client.signIn(NEW_NUMBER)).toMatchObject({
    status: 'created',
    accountId: 'ACC-1001',
  });
});

test('a visitor buys for a line of the operator alone, and finds the order', async () => {
  client.signOut();
  const { post, pay, read } = await openCart([item(PLAN)]);
  const askForCode = (msisdn: string) =>
    post<{ otpTransactionId: string; errorCode?: string }>('otp', { msisdn });
  expect((await askForCode(NEW_NUMBER)).body.errorCode).toBe('COJ-E042');
  const { otpTransactionId } = (await askForCode(CUSTOMER)).body;
  await post('otp/validate', { otpTransactionId, otp: await client.codeOf(CUSTOMER) });
  await client.signInWith({ msisdn: CUSTOMER, otpTransactionId });
  await pay('APPLEPAY', { appleTransactionId: '1' });
  const url = `/gateway/tvr-exp-order-management-v1/order?includeShoppingCart=true&phoneNumber=${CUSTOMER}`;
  const orderId = (await read()).productOrder?.id ?? '';
  expect(JSON.stringify((await client.call('GET', url)).body)).toContain(orderId);
});

test('a payment from the wallet takes what the plan costs, and the history tells of it', async () => {
  const before = (await walletOf()) ?? 0;
  const { pay } = await openCart([item(PLAN)]);
  expect((await pay('WALLET')).status).toBe(200);
  const cost = before - ((await walletOf()) ?? 0);
  expect(cost).toBeGreaterThan(0);
  const { body } = await client.call<{ id: string }[]>(
    'GET',
    `/gateway/tvr-exp-payment-management-v1/payment-management/payments?startDate=2020-01-01`,
  );
  expect(JSON.stringify(body)).toContain(String(Math.round(cost * 100) / 100));
});

test('a payment by card waits for the bank, whose refusal leaves the cart as it was', async () => {
  const { pay, read } = await openCart([item(PLAN)]);
  const payByCard = async (answer: string) => {
    const { body } = await pay('CC', { tokenName: 'TOKEN', cardNumber: '411111******1111' });
    expect((await read()).status).toBe('paymentProcessing');
    const bank = new URL(body.details[0]?.value ?? '').pathname;
    await fetch(`${client.address}${bank}${answer}`, { method: 'POST' });
    return (await read()).status;
  };
  expect(await payByCard('refused')).toBe('open');
  expect(await payByCard('approved')).toBe('submitted');
});

test.each([
  ['refused', 'failed'],
  ['stuck', 'submitted'],
])('an order can be %s', async (next, status) => {
  await client.call('POST', '/_sandbox/orders', { next });
  const { pay, read } = await openCart([item(PLAN)]);
  await pay('WALLET');
  await client.call('POST', '/_sandbox/clock', { forward: DAY });
  expect((await read()).status).toBe(status);
});

test('a guest without a line names an active one that the plan is for', async () => {
  await client.signIn('966500000004');
  const { listOpenSteps, post } = await openCart([item(PLAN)]);
  expect(await listOpenSteps()).toEqual(['payment', 'target_subscription_designation']);
  const name = (id: string) => post('subscription/target', { target: [{ id, type: 'msisdn' }] });
  expect(await name(NEW_NUMBER)).toMatchObject({ status: 400, body: { errorCode: 'COJ-E042' } });
  await name(ADMIN);
  expect(await listOpenSteps()).toEqual(['payment']);
});

test('a recharge arrives in the wallet', async () => {
  const before = (await walletOf()) ?? 0;
  const { pay } = await openCart([item('SRV1110009050')], { type: 'recharge' });
  expect((await pay('APPLEPAY', { appleTransactionId: '1' })).status).toBe(200);
  await client.call('POST', '/_sandbox/clock', { forward: 60 });
  expect(await walletOf()).toBe(before + 50);
});
