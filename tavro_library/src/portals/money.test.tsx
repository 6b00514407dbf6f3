/*
 * Drives the portal's hooks for credits, compensations and plan endings against one sandbox back
 * end, and judges them by the wallet balance, the calls that were recorded and the callbacks that
 * ran. Tests that need a customer open one with actForCustomer before they render a hook, and
 * signOutAgent runs after each test. Faults are queued with backEnd.tell just before the step that
 * should meet them, often as a pair that loses both the answer to a submit and the check that
 * follows it. The rule that runs through the wallet tests is that money moves once and is reported
 * once, despite double presses, retries, late orders and a change of customer.
 */
import { setImmediate } from 'node:timers/promises';
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { buildCartParties } from '../catalogue/cartParties';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useShopBasket } from '../catalogue/useShopBasket';
import {
  CheckoutBasketProvider,
  CheckoutManagerProvider,
  useCheckoutManagerContext,
} from '../checkout/checkoutContexts';
import { placeOrder } from '../checkout/placeOrder';
import { fetchAccount } from '../foundation/calls/account';
import {
  createCheckoutOtp,
  submitCheckout,
  validateCheckoutOtp,
} from '../foundation/calls/checkoutManagement';
import { createShoppingCart } from '../foundation/calls/shoppingCart';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { isRecord } from '../foundation/requests/answers';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession, selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { useCheckoutManager } from '../checkout/useCheckoutManager';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { useCheckoutServiceVerification } from '../identity/useCheckoutServiceVerification';
import { signOut } from '../foundation/testing/signIn';
import { actForCustomer, OMAR, signInAgent, signOutAgent } from './testing/agents';
import { useCareCompensationLogic } from './useCareCompensationLogic';
import { useCheckoutDiscountSelection } from './useCheckoutDiscountSelection';
import { useCheckoutRefund } from './useCheckoutRefund';
import { useCreditAccount } from './useCreditAccount';
import { useDeletePlanBasket } from './useDeletePlanBasket';
import { useDeletePlanCheckout } from './useDeletePlanCheckout';

/**
 * Shared by all the tests here. Several of them expect exactly one submit, or no call at all, so
 * the record of calls must not carry over from the test before.
 */
const backEnd = startBackEnd(startSandbox);
afterEach(signOutAgent);

const NOURA = '966500000001';
const HUDA = '966500000010';
const ACCOUNT = 'ACC-1001';
const language = LanguageEnum.EN;

/**
 * Reads the first wallet bucket of ACC-1001, whoever the form was last open for, so a credit to
 * another customer must leave this figure alone. Tests take a reading first and compare with that,
 * not with a fixed sum.
 */
const getWallet = async () => {
  const { buckets } = await requireAnswer(
    fetchAccount<{ buckets: { availableAmount: number }[] }>(
      `${ACCOUNT}/buckets?type=wallet`,
      isRecord(),
    ),
  );
  return buckets[0]?.availableAmount ?? NaN;
};

/**
 * Opens the customer, renders the form and waits for its first loads, in that order, so that a
 * test starts from a filled form. The caller gets the render result together with the list of
 * outcomes and two shortcuts, fill and submit.
 */
async function openCreditForm({
  customer = NOURA,
  agent,
}: { customer?: string; agent?: typeof OMAR } = {}) {
  await actForCustomer(backEnd, customer, agent);
  // One entry for each callback, in the order they came: ['success', true] for a credit,
  // ['success', false] for a debit, ['error', amount, message] for a refusal. Tests compare the
  // whole list, so an outcome that is reported twice shows up.
  const told: unknown[] = [];
  const form = await renderHook(
    useCreditAccount,
    {
      language,
      goBack: () => {},
      handleSubmitError: (...error: unknown[]) => void told.push(['error', ...error]),
      handleSubmitSuccess: (isCredit: boolean) => void told.push(['success', isCredit]),
    },
    SessionProvider,
  );
  await act(backEnd.settle);
  // Each field gets its own act, and the handler is read anew from form.result() each time, so a
  // change is made on the render that already holds the one before.
  const fill = async (
    values: Partial<ReturnType<typeof useCreditAccount>['creditAccountValues']>,
  ) => {
    for (const [field, value] of Object.entries(values))
      await act(async () =>
        form.result().handleChangeCreditFormValue(field as keyof typeof values, value),
      );
  };
  // Presses submit directly, without opening the confirmation window. The handler is looked up at
  // the moment of the press, so it sees the values that fill has just set.
  return { ...form, told, fill, submit: () => act(() => form.result().submitCreditAccountForm()) };
}

test('a credit and then a debit reach the wallet once each, however often they are confirmed', async () => {
  const { result, fill, submit, told } = await openCreditForm();
  const before = await getWallet();
  expect(result().creditAccountValues).toEqual({
    creditType: 'SRV1110009003',
    contactName: NOURA,
    creditValue: '0',
    creditReason: 'compensations',
    comment: '',
  });
  expect(result()).toMatchObject({ isCredit: true, errorMessage: undefined });

  await fill({ creditValue: '20.5' });
  // The second of the form's actions asks for confirmation; nothing is sent until the window's own
  // second action is run.
  await act(async () => result().creditAccountActions[1]?.action());
  expect(result().isSubmitConfirmationModalOpen).toBe(true);
  // Taken once and then pressed three times, twice together and once after the answer. All three
  // presses hold the values of the same render, so a check on what is drawn now could not stop the
  // repeats.
  const [, confirm] = result().creditAccountConfirmationModalActions;
  await act(async () => void (await Promise.all([confirm?.action(), confirm?.action()])));
  await act(async () => confirm?.action());
  expect(told).toEqual([['success', true]]);
  expect(await getWallet()).toBe(before + 20.5);
  expect(result()).toMatchObject({
    creditAccountValues: { creditValue: '0' },
    isSubmitConfirmationModalOpen: true,
  });
  // Read again after the form was reset, this action has '0' to send, and the list of outcomes
  // must stay as it was.
  await act(async () => result().creditAccountConfirmationModalActions[1]?.action());
  expect(told).toHaveLength(1);

  // The debit goes through the same form by its other type. After 20.5 in and 10 out, the wallet
  // must stand at 10.5 above the first reading.
  await fill({ creditType: 'SRV1110009004', creditValue: '10', comment: 'Twice' });
  await submit();
  expect(told.at(-1)).toEqual(['success', false]);
  expect(await getWallet()).toBe(before + 10.5);
  // Only POST counts as a new cart. Two are expected for all the presses above: the credit without
  // a comment has two characteristics, and the debit's comment adds a third, adjustmentReason,
  // which unlike the other two has configValue false.
  const carts = (await backEnd.getCalls('shopping-carts')).filter(
    ({ method }) => method === 'POST',
  );
  expect(carts.map(({ body }) => body)).toMatchObject([
    { cartItem: [{ product: { productCharacteristic: { length: 2 } } }] },
    {
      type: 'adjust_wallet',
      cartItem: [
        {
          product: {
            productCharacteristic: [
              { name: 'walletValue', value: '10', configValue: true },
              { name: 'adjustmentCode', value: 'WA01', configValue: true },
              { name: 'adjustmentReason', value: 'Twice', configValue: false },
            ],
          },
        },
      ],
    },
  ]);
});

test('an adjustment whose answer was lost is found, not made again', async () => {
  const { result, fill, submit, told } = await openCreditForm();
  const before = await getWallet();
  await fill({ creditValue: '5' });
  // isCarriedOut lets the order take effect although its answer is a 504. The second fault then
  // spoils the reading of the cart, so the form cannot learn what became of it. Both have times: 1
  // and are used up by the first press.
  await backEnd.tell('faults', { path: 'submit', status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500, times: 1 });
  await submit();
  // Neither success nor error may be told while the outcome is unknown; the form only shows its
  // message and sets isUnclear.
  expect(told).toEqual([]);
  expect(result()).toMatchObject({
    errorMessage: 'An unexpected error has ocurred.',
    isUnclear: true,
  });
  // With the faults gone, the same press finds the finished order and reports it. A second order
  // would leave the wallet at 10 above the first reading instead of 5.
  await submit();
  expect(told).toEqual([['success', true]]);
  expect(result().isUnclear).toBe(false);
  expect(await getWallet()).toBe(before + 5);
});

const CREDIT = 'SRV1110009003';
const DEBIT = 'SRV1110009004';

// The second value is the signed change in the wallet, and its sign also gives the expected
// report: 25 means ['success', true], -25 means ['success', false].
test.each([
  [CREDIT, 25],
  [DEBIT, -25],
])(
  'when answer and check are lost, %s is made once, whoever is opened before it is tried again',
  async (creditType, change) => {
    const first = await openCreditForm();
    const before = await getWallet();
    await first.fill({ creditType, creditValue: '25' });
    await backEnd.tell('faults', { path: 'submit', status: 504, isCarriedOut: true, times: 1 });
    await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500, times: 1 });
    await first.submit();
    // With the form gone, its own state cannot be what remembers the open adjustment. The memory
    // has to outlast the hook.
    await first.unmount();

    // The other customer is given the same amount on purpose. It must go through as a credit of
    // its own and not be taken for the one left open, nor may it wipe out what is remembered of
    // that one.
    const other = await openCreditForm({ customer: HUDA });
    await other.fill({ creditValue: '25' });
    await other.submit();
    expect(other.told).toEqual([['success', true]]);
    await other.unmount();

    const { told, fill, submit } = await openCreditForm();
    // The comment differs from the first attempt, yet type and amount are the same, so this still
    // counts as the same adjustment: it is reported as done and the wallet moves by 25 once.
    await fill({ creditType, creditValue: '25', comment: 'Once more' });
    await submit();
    expect(told).toEqual([['success', change > 0]]);
    expect(await getWallet()).toBe(before + change);
  },
);

test('an adjustment that arrives late, while it is tried again, is made once', async () => {
  const { result, fill, submit, told } = await openCreditForm();
  const before = await getWallet();
  await fill({ creditValue: '25' });
  // Without isCarriedOut, the order has not been made when the 504 comes back. The test makes it
  // itself further down, as one that arrives late.
  await backEnd.tell('faults', { path: 'submit', status: 504, times: 1 });
  await submit();
  // The cart's id is taken from the recorded request, since the form does not give it out.
  const [late] = await backEnd.getCalls('submit');
  const { shoppingCartId = '' } = late?.body as { shoppingCartId?: string };

  // The delay holds the retry's change to the old cart open long enough for the late order to get
  // in between.
  await backEnd.tell('faults', { method: 'PATCH', path: 'shopping-carts/', delay: 100, times: 1 });
  await act(async () => {
    // Not awaited yet, because the late order must be sent while this retry is still running.
    const again = result().submitCreditAccountForm();
    const isChanging = async () =>
      (await backEnd.getCalls(shoppingCartId)).some(({ method }) => method === 'PATCH');
    // Gives way to the event loop on each round until the PATCH has been recorded. Without the
    // wait, the late order could come before the retry has touched the cart, which is another
    // case.
    while (!(await isChanging())) await setImmediate();
    // Orders the same cart from outside the form. The retry must then come upon a finished order
    // and report it, with 25 added and not 50.
    await submitCheckout({ shoppingCartId, details: [] }, language);
    await again;
  });
  expect(told).toEqual([['success', true]]);
  expect(await getWallet()).toBe(before + 25);
});

test('a credit is told of to its own customer’s page, and made once though that was left', async () => {
  const { result, fill, submit, told } = await openCreditForm();
  const before = await getWallet();
  await fill({ creditValue: '25' });
  // Leaves time to sign out between the moment the order reaches the back end and the moment its
  // answer returns.
  await backEnd.tell('faults', { path: 'submit', delay: 100, times: 1 });
  await act(async () => {
    // Kept as a promise so that the customer can be left while it is pending; it is awaited only
    // after signOut, when the answer finds nobody open.
    const submitted = result().submitCreditAccountForm();
    await backEnd.waitForCall('submit');
    signOut();
    await submitted;
  });
  // The form stays mounted through every change of customer, so a late success could be told on
  // the wrong page. The list must still be empty here.
  await act(() => actForCustomer(backEnd, HUDA));
  expect(told).toEqual([]);
  await act(() => actForCustomer(backEnd, NOURA));
  // The same amount for the same customer picks up the order that was already made: now it is
  // reported, and the wallet shows one credit of 25.
  await fill({ creditValue: '25' });
  await submit();
  expect(told).toEqual([['success', true]]);
  expect(await getWallet()).toBe(before + 25);
});

// Two hooks in one component stand for two openings of the form. Each has its own state, but they
// share the session and the success callback, so what keeps them from paying twice must lie
// outside the hook.
test('a form that was opened anew while the first one’s credit is under way credits no second time, and tells once', async () => {
  await actForCustomer(backEnd, NOURA);
  const before = await getWallet();
  const form = {
    language,
    goBack: () => {},
    handleSubmitError: () => {},
    handleSubmitSuccess: jest.fn(),
  };
  const useForms = () => [useCreditAccount(form), useCreditAccount(form)];
  const { result } = await renderHook(useForms, undefined, SessionProvider);
  await act(backEnd.settle);
  // The amount is set in both before either is pressed, and both presses start in one act, so they
  // overlap.
  const pressBoth = async () => {
    await act(async () =>
      result().forEach((each) => each.handleChangeCreditFormValue('creditValue', '25')),
    );
    await act(() => Promise.all(result().map((each) => each.submitCreditAccountForm())));
  };
  await pressBoth();
  expect(await getWallet()).toBe(before + 25);
  expect(form.handleSubmitSuccess).toHaveBeenCalledTimes(1);
  // A further round is a new credit and not a repeat, as the first one is settled: 50 in all, and
  // two reports. The guard must end with the order it belongs to.
  await pressBoth();
  expect(await getWallet()).toBe(before + 50);
  expect(form.handleSubmitSuccess).toHaveBeenCalledTimes(2);
});

test('a changed amount is carried out after the earlier one, whose answer was lost, is settled', async () => {
  const { fill, submit, told } = await openCreditForm();
  const before = await getWallet();
  await fill({ creditValue: '5' });
  await backEnd.tell('faults', { path: 'submit', status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500, times: 1 });
  await submit();
  // Both type and amount differ, so this is no retry. The lost credit of 5 still has to be settled
  // first, and only then may the debit of 2 go out: the reports come in that order and the wallet
  // ends 3 higher.
  await fill({ creditType: 'SRV1110009004', creditValue: '2' });
  await submit();
  expect(told).toEqual([
    ['success', true],
    ['success', false],
  ]);
  expect(await getWallet()).toBe(before + 3);
});

test('nobody gets money that was meant for a customer who was left', async () => {
  const { result, fill, submit, told } = await openCreditForm();
  await fill({ creditValue: '5' });
  await act(async () => result().creditAccountActions[1]?.action());
  // Keeps the handler from the first customer's render, to be pressed once another customer is
  // open.
  const pressLate = result().submitCreditAccountForm;
  await act(async () => signOut());
  // An agent is signed in but no customer is open, so the amount filled in next belongs to nobody.
  await act(() => signInAgent(backEnd));
  await fill({ creditValue: '5' });
  await submit();
  await act(() => actForCustomer(backEnd, HUDA));
  await act(() => pressLate());
  // One error for the two presses together, and no cart for either: the amount goes neither to
  // nobody's account nor to the customer opened later.
  expect(told).toEqual([['error', '5', undefined]]);
  expect(await backEnd.getCalls('shopping-carts')).toEqual([]);
  // Opening another customer also empties the form and closes the confirmation, so an amount typed
  // for the one before cannot be confirmed by mistake.
  expect(result()).toMatchObject({
    creditAccountValues: { contactName: HUDA, creditValue: '0' },
    isSubmitConfirmationModalOpen: false,
  });
});

// The second value says whether the submit action is disabled. '1e3' and '12abc' are there because
// Number would read the first as 1000 and parseFloat the second as 12. The reason 'others' needs a
// comment to go with it, while 'refund' does not.
test.each([
  [{ creditValue: '' }, true],
  [{ creditValue: '0' }, true],
  [{ creditValue: '-5' }, true],
  [{ creditValue: 'abc' }, true],
  [{ creditValue: '1e3' }, true],
  [{ creditValue: '12abc' }, true],
  [{ creditValue: '0.5', creditReason: 'refund' }, false],
  [{ creditValue: '5', creditReason: 'others' }, true],
  [{ creditValue: '5', creditReason: 'others', comment: 'Kind' }, false],
])('of %j nothing wrong is sent', async (values, isDisabled) => {
  const { result, fill, submit, told } = await openCreditForm();
  await fill(values);
  expect(result().creditAccountActions[1]?.disabled).toBe(isDisabled);
  // Submits even when the action is disabled, so the handler itself has to refuse: it reports the
  // amount as typed, without a message, and sends no order.
  await submit();
  expect(told[0]).toEqual(
    isDisabled ? ['error', values.creditValue, undefined] : ['success', true],
  );
  expect(await backEnd.getCalls('submit')).toHaveLength(isDisabled ? 0 : 1);
});

// The limit lies between 500, which passes, and 501, which does not. The refusal comes before any
// call under checkout/, and it must not block the next, smaller amount.
test('too much is refused before it is ordered, and less can follow', async () => {
  const { fill, submit, told } = await openCreditForm();
  await fill({ creditValue: '501' });
  await submit();
  expect(told).toEqual([['error', '501', 'creditAccount.error.limitsExceeded']]);
  expect(await backEnd.getCalls('checkout/')).toEqual([]);
  await fill({ creditValue: '500' });
  await submit();
  expect(told.at(-1)).toEqual(['success', true]);
});

// With this agent the form has a message before anything is pressed, and its type is 'ADD' instead
// of the service code that other agents start with.
test('an agent without the right is told so', async () => {
  const { result } = await openCreditForm({ agent: OMAR });
  expect(result().errorMessage).toBe('creditAccount.error.noPermission');
  expect(result().creditAccountValues.creditType).toBe('ADD');
});

test('nobody pays for what was begun for the customer before', async () => {
  await actForCustomer(backEnd, NOURA);
  // BOOSTER is declared further down. That works because the test body runs only after the whole
  // module has been evaluated.
  const product = { id: BOOSTER.name };
  // The parties are built from the session as it is now, which ties the cart to the first
  // customer.
  const postData: ServerShoppingCart = {
    type: 'basket',
    cartItem: [{ action: 'add', product }],
    ...buildCartParties('basket', getSession()),
  };
  const { id } = await requireAnswer(createShoppingCart({ postData, context: {} }));
  await actForCustomer(backEnd, HUDA);
  // The id is valid but the open customer is another, so placeOrder must stop before it submits.
  expect(await placeOrder(id, language, [])).toMatchObject({ outcome: 'notDone' });
  expect(await backEnd.getCalls('submit')).toEqual([]);

  // The same cart with its own customer does reach submit, which shows that the change of customer
  // was what held it back.
  await actForCustomer(backEnd, NOURA);
  await placeOrder(id, language, []);
  expect(await backEnd.getCalls('submit')).toHaveLength(1);
});

test('a customer is compensated with a product, at a discount', async () => {
  await actForCustomer(backEnd, NOURA);
  let created: ChangedBasket | undefined;
  const onBasketCreateCallback = (basket: ChangedBasket) => void (created = basket);
  const choice = await renderHook(
    useCareCompensationLogic,
    { onBasketCreateCallback },
    SessionProvider,
  );
  await act(backEnd.settle);
  // Going on without a product is an error, which onTryAgain takes away before the search begins.
  await act(() => choice.result().onContinue());
  expect(choice.result().hasError).toBe(true);
  await act(async () => choice.result().onTryAgain());
  await act(async () => choice.result().onSearchValueChange('MINUTES'));
  // The search text may be taken over after act has returned, so the list is read only once the
  // value is there.
  await choice.until(({ searchValue }) => searchValue !== '');
  const [minutes] = choice.result().productOffersList;
  expect(choice.result().productOffersList).toEqual([
    { id: 'SRV1110009302', name: 'Sorry minutes', textToPresent: 'Sorry minutes - SRV1110009302' },
  ]);
  await act(async () => choice.result().handleProductSelection(minutes));
  await act(() => choice.result().onContinue());
  expect(created?.basketFromServer).toMatchObject({ type: 'care_compensation' });
  // Narrows the type for the lines below, as the value is set only inside the callback.
  if (!created) throw new Error('No basket');
  const { basket, basketFromServer } = created;

  // Supplies both contexts from the basket just created. The manager is given the shop's own
  // basket, so a discount chosen in the step and the checkout's status speak of the same cart.
  function Checkout({ children }: { children: ReactNode }) {
    const shop = useShopBasket(language, {
      basketBuyNowId: basket.id,
      basketData: { basket, basketFromServer },
    });
    const manager = useCheckoutManager({ basket: shop.basket, language });
    return (
      <CheckoutBasketProvider value={shop}>
        <CheckoutManagerProvider value={manager}>{children}</CheckoutManagerProvider>
      </CheckoutBasketProvider>
    );
  }
  // Joins the step with the checkout's status, so that one result shows both the amount due and
  // how far the order has come.
  const useStep = () => ({
    ...useCheckoutDiscountSelection({}),
    status: useCheckoutManagerContext().status,
  });
  const { result, until } = await renderHook(useStep, undefined, Checkout);
  await until(({ discountsList }) => discountsList.length > 0);
  expect(result()).toMatchObject({
    productBenefits: ['- Local minutes'],
    productPrice: '20 SAR',
    discountsList: [{ id: '25', value: '25%' }, { value: '50%' }, { value: '100%' }],
    compensationsList: [{ id: '1', value: 'Bad network' }, { value: 'Late delivery' }],
    dueAmount: '23 SAR',
    hasError: false,
  });
  const [quarter, , all] = result().discountsList;
  if (!quarter || !all) throw new Error('No discounts');
  // A quarter off the 23 SAR due leaves 23 × 0.75 = 17.25 SAR.
  await act(async () => result().handleDiscountSelection(quarter));
  await until(({ dueAmount }) => dueAmount === '17.25 SAR');
  await act(async () => result().handleCompensationReasonSelection(result().compensationsList[0]));
  // Meant for the next change of the cart, which is the choice of the full discount.
  await backEnd.tell('faults', { method: 'PATCH', path: 'shopping-carts/', status: 500, times: 1 });
  // Choosing another discount also drops the reason picked before. As the change itself fails, the
  // checkout has to stay at its steps with 17.25 SAR due, and must not order at a price that was
  // never saved.
  await act(async () => result().handleDiscountSelection(all));
  expect(result().selectedCompensationReason).toBeUndefined();
  await act(() => result().onPressContinueButton());
  expect(result()).toMatchObject({ status: 'Steps', hasError: true, dueAmount: '17.25 SAR' });
  // After a fresh read, the discount has to be chosen again; the failed choice is not sent by
  // itself. This time the checkout completes with nothing due.
  await act(async () => result().refetch());
  await act(async () => result().handleDiscountSelection(all));
  await act(() => result().onPressContinueButton());
  await until(({ status }) => status === 'Complete');
  expect(result().dueAmount).toBe('0 SAR');
});

/**
 * Asks the account's product list, so it tells whether the plan has really ended and not just
 * whether its end was ordered.
 */
const hasPlan = async () => {
  const { products } = await requireAnswer(
    fetchAccount<{ products: { id: string }[] }>(`${ACCOUNT}/products?type=groupOffer`, isRecord()),
  );
  return products.some(({ id }) => id === PLAN.id);
};

/**
 * The name holds the code by which a cart refers to the product, while the id is that of the
 * customer's own copy in the account's product list.
 */
const PLAN = {
  name: 'SRV1110002001',
  id: 'PRD-1001',
  isSubscriptionLevel: false,
  recurringChargePeriodType: 'MONTHLY',
};

const BOOSTER = { ...PLAN, name: 'SRV1110002002', id: 'PRD-1002' };

/**
 * Hands the basket of each render straight to the checkout. The checkout keeps a key of its own,
 * since its results are checked apart from the basket's status.
 */
const useDeletion = () => {
  const deletion = useDeletePlanBasket({ language });
  return { ...deletion, checkout: useDeletePlanCheckout({ basket: deletion.basket, language }) };
};

test('a plan ends once the customer has agreed and the refund is decided', async () => {
  await actForCustomer(backEnd, NOURA);
  const { result } = await renderHook(useDeletion, undefined, SessionProvider);
  await act(() => result().addDeletePlanToBasket(PLAN));
  await act(backEnd.settle);
  // Filling the basket does not start the checkout by itself: no validate call has been made, and
  // the steps appear only after reload.
  expect(result().checkout.checkoutStatus).toBe('Error');
  expect(await backEnd.getCalls('validate')).toEqual([]);
  await act(() => result().checkout.reload());
  expect(result().checkout).toMatchObject({
    checkoutStatus: 'Steps',
    currentStep: { id: 'service_verification' },
    checkoutSteps: [
      { id: 'service_verification', isComplete: false },
      { id: 'refund', isComplete: false, canBeSupressed: true },
    ],
  });

  const proceedCallback = jest.fn();
  const consent = await renderHook(
    useCheckoutServiceVerification,
    { language, proceedCallback },
    function Consent({ children }) {
      // Consent is rendered in a tree of its own, so it is given the deletion's basket id; the
      // code must be confirmed for the very cart that will be submitted.
      const shop = useShopBasket(language, { basketBuyNowId: result().basket.id });
      return <CheckoutBasketProvider value={shop}>{children}</CheckoutBasketProvider>;
    },
  );
  await act(backEnd.settle);
  const code = await backEnd.getCode(NOURA);
  await act(() => consent.result().onSubmitOtp(code));
  expect(proceedCallback).toHaveBeenCalledWith(NOURA);
  // The number can be submitted as verified only after the code has been accepted above. The
  // checkout then moves on to the refund.
  await act(() => result().checkout.submitStep({ phoneNumber: NOURA }));
  expect(result().checkout).toMatchObject({
    currentStep: { id: 'refund' },
    summary: { serviceConfigurationDetails: { isVerified: true, phoneNumber: NOURA } },
  });
  // Going back returns to the first step, which can be submitted again without a new code.
  await act(async () => result().checkout.goBack());
  expect(result().checkout.currentStepIndex).toBe(0);
  await act(() => result().checkout.submitStep({ phoneNumber: NOURA }));

  // The portal goes on as soon as it hears of the decision, before the new basket is drawn.
  const { submitStep } = result().checkout;
  // submitStep is the one from before the update, so it has to work with the decision it is
  // handed, not with a basket drawn later. The callback does not wait for it; settle below does.
  await act(() =>
    result().updateDeletePlanToBasket(true, false, 'notUsed', (decision) => {
      void submitStep(decision);
    }),
  );
  await act(backEnd.settle);
  expect(result().status).toBe('updated');
  expect(result().checkout).toMatchObject({
    checkoutStatus: 'Complete',
    summary: { refundDetails: { wasSupressed: false, reason: 'notUsed' } },
  });
  expect(await backEnd.getCalls('submit')).toHaveLength(1);
  // Ordering the end does not remove the plan at once. It is still listed until the sandbox clock
  // has been moved on.
  expect(await hasPlan()).toBe(true);
  await backEnd.tell('clock', { forward: 10 });
  expect(await hasPlan()).toBe(false);

  // A second plan starts again at the first step. The agreement and the refund decided for the
  // first plan must not carry over, or it would be submitted right here.
  await act(() => result().addDeletePlanToBasket(BOOSTER));
  await act(() => result().checkout.reload());
  expect(result().checkout).toMatchObject({
    checkoutStatus: 'Steps',
    currentStep: { id: 'service_verification' },
  });
  expect(await backEnd.getCalls('submit')).toHaveLength(1);
});

test('a plan ends for the line that has it, not for the one that the agent has looked up', async () => {
  await actForCustomer(backEnd, NOURA);
  const { result } = await renderHook(useDeletion, undefined, SessionProvider);
  // Changes the selection after the hook is mounted and before the plan is added, so the line in
  // the cart cannot simply be what was selected at the start.
  await act(async () => selectAccountOrSubscription('SUB-0002'));
  await act(() => result().addDeletePlanToBasket({ ...BOOSTER, isSubscriptionLevel: true }));
  const [cart] = await backEnd.getCalls('shopping-carts');
  expect(cart?.body).toMatchObject({
    cartItem: [{ product: { relatedEntity: [{ id: '966500000002', type: 'msisdn' }] } }],
  });
});

test('the end of a plan whose answer was lost is found on the next page, not asked for again', async () => {
  await actForCustomer(backEnd, NOURA);
  // Each page starts with fresh hook state and adds the same plan, as an agent would who comes
  // back to it.
  const openPage = async () => {
    const page = await renderHook(useDeletion, undefined, SessionProvider);
    await act(() => page.result().addDeletePlanToBasket(PLAN));
    return page;
  };
  const first = await openPage();
  const shoppingCartId = first.result().basket.id;
  // Agreement is given through the bare calls, and the refund is decided after it, so that the
  // reload further down has no step left to wait for and goes on to submit.
  const { otpTransactionId } = await requireAnswer(
    createCheckoutOtp({ shoppingCartId, msisdn: NOURA, options: { language } }),
  );
  const otp = await backEnd.getCode(NOURA);
  await validateCheckoutOtp({ otp, otpTransactionId, shoppingCartId, options: { language } });
  await act(() => first.result().updateDeletePlanToBasket(true, false, 'notUsed'));
  await backEnd.tell('faults', { path: 'submit', status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500, times: 1 });
  await act(() => first.result().checkout.reload());
  expect(first.result().checkout.checkoutStatus).toBe('Error');
  await first.unmount();

  const next = await openPage();
  // The new page adds the plan again but has to find the order that was carried out: it completes,
  // and the count of submits stays at one.
  await act(() => next.result().checkout.reload());
  expect(next.result().checkout.checkoutStatus).toBe('Complete');
  expect(await backEnd.getCalls('submit')).toHaveLength(1);
});

test('the end of a plan that is refused can be tried again', async () => {
  await actForCustomer(backEnd, NOURA);
  const deletion = await renderHook(useDeletePlanBasket, { language }, SessionProvider);
  // There is no basket to update yet, so this ends in an error, which adding a plan then clears.
  await act(() => deletion.result().updateDeletePlanToBasket(true, false, ''));
  expect(deletion.result().status).toBe('error');
  await act(() => deletion.result().addDeletePlanToBasket(PLAN));
  expect(deletion.result().status).toBe('init');

  // A single step that is not required leaves nothing for anyone to do, so the checkout submits as
  // soon as it is rendered. This fault has no times, so it also holds for the second try.
  const steps = [{ id: 'payment', required: false }];
  await backEnd.tell('faults', { path: 'validate', body: steps });
  await backEnd.tell('faults', {
    path: 'submit',
    status: 400,
    body: { errorCode: 'COJ-E038' },
    times: 1,
  });
  const { result } = await renderHook(useDeletePlanCheckout, {
    basket: deletion.result().basket,
    language,
  });
  await act(backEnd.settle);
  expect(result()).toMatchObject({
    checkoutStatus: 'Error',
    errorMessage: 'checkout.v2.steps.submit.checkout.errorMessage.COJ-E038',
  });
  // The refused order is tried once more by reload alone, with the same basket.
  await backEnd.tell('faults', { path: 'submit', body: {}, times: 1 });
  await act(() => result().reload());
  expect(result().checkoutStatus).toBe('Complete');
});

test('a plan whose end was refused stays when another one is chosen, though that fails', async () => {
  await actForCustomer(backEnd, NOURA);
  const { result } = await renderHook(useDeletion, undefined, SessionProvider);
  const end = async (plan: typeof PLAN) => {
    await act(() => result().addDeletePlanToBasket(plan));
    await act(() => result().checkout.reload());
  };
  // Again no step is waited for, so each reload would submit whatever the cart holds.
  await backEnd.tell('faults', { path: 'validate', body: [{ id: 'payment', required: false }] });
  await backEnd.tell('faults', { path: 'submit', status: 400, body: {}, times: 1 });
  await end(PLAN);
  // Makes the change from the first plan to the second fail. The cart may then still hold the
  // first plan, so the reload that follows must not submit it: the one submit counted below is the
  // refused one.
  await backEnd.tell('faults', { path: 'shopping-carts', method: 'PATCH', status: 500, times: 1 });
  await end(BOOSTER);
  expect(result().status).toBe('error');
  expect(await backEnd.getCalls('submit')).toHaveLength(1);
});

// Needs no customer. The empty object stands for a second reason of any content, and the list must
// have exactly two entries.
test('the reasons for a refund come from the content server', async () => {
  const { result } = await renderHook(useCheckoutRefund, { language: 'ar' });
  await act(backEnd.settle);
  expect(result()).toMatchObject({
    status: 'success',
    refundReasons: [{ id: 'notUsed', title: 'لم تُستخدم الباقة' }, {}],
  });
});
