/*
 * Runs both checkout engines against a sandbox back end and reads from the hooks' results which
 * step is open, what the summary keeps and how many orders were sent. Server answers are laid out
 * with `backEnd.tell('faults', ...)` and must be there before the action that asks for them.
 * `open` mounts a shop and a checkout together, adds a plan, and returns helpers that act and then
 * let the back end settle. The parametrised block holds what both engines have in common; the
 * tests after it pin down where one engine goes its own way.
 */
import { act, StrictMode, useMemo } from 'react';
import { startSandbox } from '../../../sandbox/server';
import type { BasketAddProductInput } from '../catalogue/basketAddProduct';
import { useShopBasket } from '../catalogue/useShopBasket';
import { updateConfigs } from '../foundation/configuration/configs';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { startBackEnd } from '../foundation/testing/backEnd';
import { createEmptyBasket } from '../foundation/holders/clientBasket';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketProductType, BasketTypeEnum } from '../foundation/values/basket';
import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import { useCheckoutCommonPayment } from './payments/useCheckoutCommonPayment';
import { placeOrder } from './placeOrder';
import { useCheckoutManager } from './useCheckoutManager';
import { useNewCheckoutManager } from './useNewCheckoutManager';

const backEnd = startBackEnd(startSandbox);
const language = LanguageEnum.EN;
afterEach(signOut);

/**
 * Only the test about whom a purchase is for needs both: the first number signs in, the second is
 * the target of the basket.
 */
const [OWN, FRIEND] = ['966500000001', '966500000002'];
const SUBMIT = 'checkout/submit';

/**
 * One mock serves the whole file, so it is cleared before each test; otherwise the counts of
 * `begin_checkout` would add up across tests.
 */
const logEvent = jest.fn();
beforeEach(() => {
  logEvent.mockClear();
  updateConfigs({ analytics: { logEvent } });
});
/**
 * The name of the event is the first argument of each logged call.
 */
const countEvents = (event: string) =>
  logEvent.mock.calls.filter(([name]) => name === event).length;

/**
 * The title comes back as the label of the invoice row, which is how the tests see that a summary
 * belongs to this plan.
 */
const PLAN: BasketAddProductInput = {
  productId: 'SRV1110002005',
  type: BasketProductType.PRODUCT,
  productPriceType: 'MONTHLY',
  productType: 'plans',
  productContent: { title: 'A plan', smallDescription: '', renditions: [] },
};

/**
 * These functions stay the same from render to render, so a new render alone never gives an engine
 * other callbacks.
 */
const callbacks = {
  onCheckoutComplete: jest.fn(),
  onLeaveCheckout: jest.fn(),
  onStepSubmitted: jest.fn(),
};
beforeEach(() => Object.values(callbacks).forEach((callback) => callback.mockClear()));

/**
 * Both hooks are called with the same arguments and read through the same result, so a shared test
 * names the generation only where the two differ.
 */
const engines = {
  first: useCheckoutManager,
  second: useNewCheckoutManager,
};
type Generation = keyof typeof engines;

/** What the server says of the steps at the next validation: those with an asterisk are done. */
const answerSteps = (...steps: string[]) =>
  backEnd.tell('faults', {
    path: 'checkout/validate',
    times: 1,
    body: steps.map((step) => ({
      id: step.replace('*', ''),
      required: true,
      completed: step.endsWith('*'),
      availableOptions: step === 'payment' ? [{ id: 'WALLET' }] : [],
    })),
  });
/**
 * Without `times` the answer stays in force, unlike that of `answerSteps`. A second order would be
 * accepted as well, and would show in `countOrders`.
 */
const acceptOrder = () => backEnd.tell('faults', { path: SUBMIT, body: { details: [] } });

/**
 * What a test hands to `submit`: the payload of the step, and how often the button is pressed
 * before anything is awaited.
 */
interface Submission {
  payload?: unknown;
  presses?: number;
}

/**
 * Mounts one engine on the shop's basket and adds a plan. With a `target` the basket is for that
 * number; the other options go to the engine as they are.
 */
async function open(
  generation: Generation,
  { target, ...options }: { stepsOnOnePage?: Step[]; target?: string } = {},
) {
  // Chosen once for each mount, so every render of it calls the same hook, as React requires.
  const useEngine = engines[generation];
  const screen = await renderHook(
    () => {
      const shop = useShopBasket(language);
      // Without the memo each render would make a new basket object, which looks like a changed
      // basket to whatever compares it by identity. The target can be missing from the
      // dependencies because it is fixed for the whole mount.
      const basket = useMemo(
        () => ({ ...shop.basket, target: target ? [{ id: target, type: 'msisdn' }] : undefined }),
        [shop.basket],
      );
      return {
        shop,
        checkout: useEngine({ ...callbacks, ...options, basket, language }),
      };
    },
    undefined,
    ShopProviders,
  );
  // Reads the latest render at each call. A result kept in a variable would go on showing an old
  // status and old callbacks.
  const checkout = () => screen.result().checkout;
  const submit = async (id: Step, { payload, presses = 1 }: Submission = {}) => {
    // Taken once, so that all presses use the function of the same render, as with a double tap
    // that is quicker than React. With `presses: 2` it is called twice before either promise is
    // awaited.
    const { submitStep } = checkout();
    const press = () => submitStep({ id, payload });
    await act(() => Promise.all(Array.from({ length: presses }, press)));
    // Submitting can set off more work, such as an order; that has to be over before the test
    // looks at the outcome.
    await act(backEnd.settle);
  };
  const goBack = async () => {
    await act(async () => checkout().goBack());
    await act(backEnd.settle);
  };
  await act(backEnd.settle);
  // Reads the shop's basket and not the engine's, so it shows the change once an order has emptied
  // the basket.
  const getBasketId = () => screen.result().shop.basket.id;
  // Also handed to the tests, which can start a second basket with it after the first was ordered.
  const addPlan = async () => {
    await act(() => screen.result().shop.addNewProductToBasket(PLAN));
    await act(backEnd.settle);
  };
  // The checkout is open before the basket has its cart, as after a slow answer.
  await addPlan();
  // Undefined when no step is open, as in a checkout that is complete.
  const getStep = () => checkout().currentStep?.id;
  return { checkout, submit, goBack, getStep, getBasketId, addPlan };
}

/**
 * Counts the requests that reached the server, whatever was answered: an order whose answer was
 * lost with a 502 counts too.
 */
const countOrders = async () => (await backEnd.getCalls(SUBMIT)).length;

describe.each(['first', 'second'] as const)('the %s checkout', (generation) => {
  test.each([
    ['no step', []],
    ['only steps that are done', ['otp*', 'delivery_method*']],
  ])('orders a basket with %s at once', async (_case, steps) => {
    // Has to come before `open`, because the checkout validates as soon as the basket has its
    // cart.
    await answerSteps(...steps);
    await acceptOrder();
    const { checkout } = await open(generation);
    expect(checkout().status).toBe('Complete');
    expect(await countOrders()).toBe(1);
  });

  test('ends with the payment, which has placed the order', async () => {
    await answerSteps('payment');
    const { checkout, submit } = await open(generation);
    expect(checkout()).toMatchObject({ status: 'Steps', currentStep: { id: 'payment' } });
    // The payload of the payment step becomes `paymentDetails` of the summary unchanged.
    const payment = { paymentMethod: 'WALLET' };
    await submit(Step.Payment, { payload: payment, presses: 2 });
    expect(checkout()).toMatchObject({
      status: 'Complete',
      summary: { paymentDetails: payment, invoiceDetails: { itemRows: [{ label: 'A plan' }] } },
    });
    // The payment step has already placed the order, so an engine that sent one too would order
    // twice. None goes out here, even after two presses.
    expect(await countOrders()).toBe(0);
    expect(countEvents('begin_checkout')).toBe(1);
  });

  test('empties the basket that it has ordered, and begins anew with the next one', async () => {
    await answerSteps('payment');
    const { checkout, submit, getStep, getBasketId, addPlan } = await open(generation);
    // Kept before the payment, since the shop gives up this id once the order is through.
    const ordered = getBasketId();
    await submit(Step.Payment, { payload: { paymentMethod: 'WALLET' } });
    expect(getBasketId()).toBe('');
    // The summary must outlive the basket: the row of the plan is still there when the shop's
    // basket is already empty.
    expect(checkout()).toMatchObject({
      status: 'Complete',
      summary: { invoiceDetails: { itemRows: [{ label: 'A plan' }] } },
    });

    // Laid out before the plan is added, because the new cart is what starts the next validation.
    await answerSteps('delivery_method', 'payment');
    await addPlan();
    expect(getBasketId()).not.toBe(ordered);
    expect([checkout().status, getStep()]).toEqual(['Steps', 'delivery_method']);
    // How the last order was paid must not be carried into the new journey.
    expect(checkout().summary?.paymentDetails).toBeUndefined();
  });

  // `StrictMode` runs effects, cleans them up and runs them again on mount. An engine that only
  // noted that it had begun could hang after the cleanup, and one that noted nothing would log
  // `begin_checkout` twice.
  test('begins also where development mode runs its effects twice', async () => {
    const shop = await renderHook(useShopBasket, language, ShopProviders);
    const added = await act(() => shop.result().addNewProductToBasket(PLAN));
    // The fallback only satisfies the types when adding gave no result; the test needs the basket
    // with its cart.
    const basket = added?.basket ?? createEmptyBasket();
    const { result } = await renderHook(engines[generation], { basket, language }, StrictMode);
    await act(backEnd.settle);
    expect(result().status).toBe('Steps');
    expect(countEvents('begin_checkout')).toBe(1);
  });

  test('never leads who takes over a line to the choice of another number', async () => {
    const shop = await renderHook(useShopBasket, language, ShopProviders);
    const added = await act(() => shop.result().addNewProductToBasket(PLAN));
    // The type of the basket alone makes the difference: the server names `number_selection` as
    // open and first, yet the engine starts at the identity.
    const basket = { ...(added?.basket ?? createEmptyBasket()), type: BasketTypeEnum.ACTIVATION };
    await answerSteps('number_selection', 'identity_id_validation', 'otp');
    const { result } = await renderHook(engines[generation], { ...callbacks, basket, language });
    await act(backEnd.settle);
    expect(result().currentStep?.id).toBe('identity_id_validation');
    await act(async () => result().goBack());
    expect(result().currentStep?.id).toBe('identity_id_validation');
    // Going back finds no earlier step to show. The second engine then leaves the checkout, the
    // first just stays where it is.
    expect(callbacks.onLeaveCheckout).toHaveBeenCalledTimes(generation === 'second' ? 1 : 0);
  });

  test('is left only once it is clear what became of its payment', async () => {
    await answerSteps('payment');
    const { checkout, getBasketId } = await open(generation);
    // The given answer is spread last, so it adds the status or the body to a rule that only
    // touches reading the cart, not changing it.
    const answerCart = (answer: object) =>
      backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', ...answer });
    // Says whether the engine let the callback run, which is the only sign that the checkout may
    // be left.
    const leave = async () => {
      const onLeave = jest.fn();
      await act(async () => checkout().leave(onLeave));
      await act(backEnd.settle);
      return onLeave.mock.calls.length > 0;
    };
    // With nothing sent yet there is nothing to wait for.
    expect(await leave()).toBe(true);

    await backEnd.tell('faults', { path: SUBMIT, status: 502, times: 1 });
    // Two lost answers: one for the look that follows the failed order, one for the look that
    // `leave` takes itself. Only after the second is the order still unclear.
    await answerCart({ status: 502, times: 2 });
    // Sent past the engine, as a payment does. The engine has to notice an open question about its
    // cart that it didn't raise itself.
    await placeOrder(getBasketId(), language, []);
    expect(await leave()).toBe(false);
    expect(checkout().errorsInfo).toMatchObject({
      isOrderUnclear: true,
      isOrderStillUnclear: true,
    });
    // A cart that was submitted answers the question: the checkout is complete without another
    // order, and can be left.
    await answerCart({ body: { id: getBasketId(), status: 'submitted', cartItem: [] } });
    await act(() => checkout().validateCheckout());
    expect(checkout().status).toBe('Complete');
    expect(await leave()).toBe(true);
  });

  test('is left at once by whoever was told not to wait for the payment', async () => {
    await answerSteps('payment');
    const { checkout, getBasketId } = await open(generation);
    // Works on the same cart as the checkout, so both are concerned with the same order.
    const { result } = await renderHook(useCheckoutCommonPayment, {
      paymentMethod: 'WALLET',
      shoppingCartId: getBasketId(),
      language,
    });
    const details = [{ key: 'accessCode', value: 'CODE' }];
    await backEnd.tell('faults', { path: 'checkout/payment', body: { paymentId: 'PAY', details } });
    // This and the next answer have no `times`: order and cart stay unanswered through both tries.
    await backEnd.tell('faults', { path: SUBMIT, status: 502 });
    await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 502 });
    // The first try only finds the order unclear; the second looks again in vain and says so. From
    // then on `leave` no longer holds anybody back.
    for (const isStillUnclear of [false, true]) {
      await act(() => result().submitPayment());
      expect(result().paymentResult.isStillUnclear).toBe(isStillUnclear);
    }
    const onLeave = jest.fn();
    await act(async () => checkout().leave(onLeave));
    expect(onLeave).toHaveBeenCalled();
  });

  test('goes on after a failed validation when it is tried again', async () => {
    await backEnd.tell('faults', {
      path: 'checkout/validate',
      status: 400,
      body: { errorCode: 'COJ-E034' },
      times: 1,
    });
    const { checkout, getStep } = await open(generation);
    expect(checkout()).toMatchObject({
      status: 'Error',
      errorsInfo: { hasPendingOrdersError: true },
    });
    // The failed validation is used up, so the second try gets this answer and the journey goes on
    // from the error to the open step.
    await answerSteps('otp');
    await act(() => checkout().validateCheckout());
    expect([checkout().status, getStep()]).toEqual(['Steps', 'otp']);
  });

  test('a refused order can be tried again, also when a step is open once more', async () => {
    // With its only step done, the checkout orders as soon as it opens, and so meets the refusal
    // without any press.
    await answerSteps('otp*');
    await backEnd.tell('faults', {
      path: SUBMIT,
      status: 400,
      body: { errorCode: 'COJ-E038' },
      times: 1,
    });
    const { checkout, getStep } = await open(generation);
    expect(checkout()).toMatchObject({
      status: 'Error',
      errorMessage: 'checkout.v2.steps.submit.checkout.errorMessage.COJ-E038',
    });
    // Trying again validates first and doesn't simply repeat the order: a step that is open again
    // is shown instead.
    await answerSteps('otp');
    await act(() => checkout().validateCheckout());
    expect([checkout().status, getStep()]).toEqual(['Steps', 'otp']);
  });

  test('finds out whether an order without an answer went through before it sends another', async () => {
    await answerSteps('otp');
    const { checkout, submit } = await open(generation);
    // The first answer is used up by opening. This one follows the submitted step, leaves nothing
    // open and so leads to the order.
    await answerSteps('otp*');
    await backEnd.tell('faults', { path: SUBMIT, status: 502, times: 1 });
    // The order and the look at its cart both go unanswered; with an answer from the cart the
    // outcome would not be unclear.
    await backEnd.tell('faults', { path: 'shopping-carts/', status: 502, times: 1 });
    await submit(Step.Otp);
    expect(checkout()).toMatchObject({ status: 'Error', errorsInfo: { isOrderUnclear: true } });

    // A cart that carries a product order counts as ordered. The one request counted below is
    // therefore the one whose answer was lost.
    await backEnd.tell('faults', {
      path: 'shopping-carts/',
      body: { id: 'CART', productOrder: { id: 'ORDER' } },
    });
    await act(() => checkout().validateCheckout());
    expect(checkout().status).toBe('Complete');
    expect(await countOrders()).toBe(1);
  });

  test('two presses place one order', async () => {
    await answerSteps('otp');
    const { checkout, submit } = await open(generation);
    // Laid out twice so that either press finds an answer if both validate; whichever does, only
    // one order may follow.
    await answerSteps('otp*');
    await answerSteps('otp*');
    await acceptOrder();
    await submit(Step.Otp, { presses: 2 });
    expect(checkout().status).toBe('Complete');
    expect(await countOrders()).toBe(1);
  });

  test('a payment that is no longer needed is followed by the order', async () => {
    await answerSteps('payment');
    const { checkout } = await open(generation);
    // An empty list means that no step is left. As no payment step placed the order, the engine
    // has to send it itself.
    await answerSteps();
    await acceptOrder();
    await act(() => checkout().validateCheckout());
    expect(checkout().status).toBe('Complete');
    expect(await countOrders()).toBe(1);
  });

  test('whose payment is refused goes back to the step that has come open again', async () => {
    await answerSteps('number_selection');
    const { checkout, submit, getStep } = await open(generation);
    const selectedNumbers = [{ id: 'SIM', phoneNumber: '966512345670' }];
    await answerSteps('number_selection*', 'payment');
    await submit(Step.NumberSelection, { payload: { selectedNumbers } });
    // Passes on what `reopenStep` resolves to: whether an earlier step has come open again.
    const reopenStep = () => act(() => checkout().reopenStep());

    // The number still counts as chosen, so there is nothing to reopen and the payment stays on
    // the screen.
    await answerSteps('number_selection*', 'payment');
    expect([await reopenStep(), getStep()]).toEqual([false, 'payment']);
    await answerSteps('number_selection', 'payment');
    expect([await reopenStep(), getStep()]).toEqual([true, 'number_selection']);
    // The chosen number is dropped with the reopened step; kept, the summary would go on showing a
    // number that can't be had.
    expect(checkout().summary?.numberSelectionDetails).toBeUndefined();
  });

  test('a checkout that is taken up again asks who buys, where a step to come needs it', async () => {
    // The server counts the identity as done, but this client doesn't know the buyer, and
    // `personal_data` is still to come. The engine therefore opens the identity step again, and
    // moves on once it was given a `customerId`.
    const steps = ['identity_id_validation*', 'delivery_method', 'personal_data'];
    await answerSteps(...steps);
    const { submit, getStep } = await open(generation);
    expect(getStep()).toBe('identity_id_validation');
    await answerSteps(...steps);
    await submit(Step.IdentityIdValidation, { payload: { customerId: '1023456789' } });
    expect(getStep()).toBe('delivery_method');
  });

  test.each([
    [
      'target_subscription_designation*',
      { subscriptionDesignationDetails: { phoneNumber: FRIEND } },
    ],
    ['number_validation*', { contactOtpDetails: { phoneNumber: OWN } }],
    ['otp*', {}],
  ])('that is taken up again after %s says whom it is for', async (step, known) => {
    // The signed-in number and the target differ, so the summary shows which of them an engine
    // took for each step that is done.
    await signIn(backEnd, OWN);
    await answerSteps(step, 'payment');
    const { checkout } = await open(generation, { target: FRIEND });
    const { subscriptionDesignationDetails, contactOtpDetails } = checkout().summary ?? {};
    // `toEqual` ignores keys that are undefined, so the empty object of the last case demands that
    // neither detail is known.
    expect({ subscriptionDesignationDetails, contactOtpDetails }).toEqual(known);
  });

  test('whoever buys instead of somebody else is asked for all that the first person did', async () => {
    const { RegisteredNumberValidation, PersonalData, IamAuthentication, Delivery } = Step;
    await answerSteps('identity_id_validation');
    const { checkout, submit } = await open(generation);
    /** The server counts everything but the code as done. */
    const tell = async (id: Step, payload: object) => {
      // Since the server reports all of these as done each time, whichever of them `tell` returns
      // was reopened by the engine itself.
      const done = [RegisteredNumberValidation, PersonalData, IamAuthentication, Delivery];
      await answerSteps('identity_id_validation*', ...done.map((step) => `${step}*`), 'otp');
      await submit(id, { payload });
      return checkout().steps.flatMap((step) => (step.isComplete ? [] : step.id));
    };
    const huda = { customerId: '1089012345', phoneNumber: '966512345678' };
    // The first buyer has the same phone number and differs only in the `customerId`, so that
    // alone must bring the steps back.
    await tell(Step.IdentityIdValidation, { ...huda, customerId: '1023456789' });
    await tell(PersonalData, { personalData: { idNumber: '1023456789' } });
    const home = { address: 'Olaya Street', city: 'Riyadh' };
    await tell(Delivery, { address: { ...home, contactName: 'Amal', phoneNumber: '9665' } });

    // The list follows the engine's own order and not the server's, which named the delivery last
    // of the steps that are done.
    expect(await tell(Step.IdentityIdValidation, huda)).toEqual([
      RegisteredNumberValidation,
      Delivery,
      PersonalData,
      IamAuthentication,
      'otp',
    ]);
    expect(checkout().summary?.personalDataDetails).toBeUndefined();
    // The address may stay, but the name and the number of the first buyer's contact are gone from
    // it.
    expect(checkout().summary?.deliveryDetails).toEqual({ address: home });
    // Each submission closes one reopened step, until after the fourth only the code is left,
    // which the server itself calls open.
    await tell(RegisteredNumberValidation, {});
    await tell(PersonalData, {});
    await tell(Delivery, { address: home });
    expect(await tell(IamAuthentication, {})).toEqual(['otp']);
    // Another number to reach the same person by only has to be proven.
    const other = { ...huda, phoneNumber: '966587654321' };
    expect(await tell(Step.IdentityIdValidation, other)).toEqual([
      RegisteredNumberValidation,
      'otp',
    ]);

    // `number` is spread last, so a case can replace the phone number and otherwise keeps the same
    // one.
    const choose = (number: object) =>
      tell(Step.NumberSelection, { selectedNumbers: [{ phoneNumber: '966512345670', ...number }] });
    await tell(RegisteredNumberValidation, {});
    await choose({ isNewNumber: true });
    // Swapping one new number for another leaves the approval as it stands.
    expect(await choose({ isNewNumber: true, phoneNumber: '966512345671' })).toEqual(['otp']);
    // A new number was approved, and not that one is brought along.
    expect(await choose({ isNewNumber: false })).toEqual([IamAuthentication, 'otp']);

    await act(async () => checkout().forgetBuyer());
    // This step only serves to fetch the next answer. With the buyer forgotten, even the identity
    // is open again although the server counts it as done.
    expect(await tell(Step.ContactOtp, {})).toEqual([
      Step.IdentityIdValidation,
      RegisteredNumberValidation,
      Delivery,
      PersonalData,
      IamAuthentication,
      'otp',
    ]);
  });

  test('asks nobody to approve the purchase again who only goes back and on', async () => {
    const steps = ['personal_data*', 'iam_authentication*', 'payment'];
    await answerSteps(...steps);
    const { submit, goBack, getStep } = await open(generation);
    // Skips the approval on the way back, and submitting the personal data leads straight to the
    // payment again.
    await goBack();
    expect(getStep()).toBe('personal_data');
    await answerSteps(...steps);
    await submit(Step.PersonalData);
    expect(getStep()).toBe('payment');
  });

  test('who goes back while an answer is on its way stays there', async () => {
    await answerSteps('otp*', 'number_validation*', 'delivery_method');
    const { checkout, getStep } = await open(generation);
    expect(getStep()).toBe('delivery_method');
    await answerSteps('otp*', 'number_validation*', 'delivery_method*', 'personal_data');
    // Goes back after the step was sent but before its answer is there. That answer would open
    // `personal_data`; the screen must stay at the step before the delivery.
    await act(async () => {
      const pending = checkout().submitStep({ id: Step.Delivery });
      checkout().goBack();
      await pending;
    });
    expect(getStep()).toBe('number_validation');
  });

  test('a checkout that is complete orders nothing more for an answer that comes late', async () => {
    await answerSteps('otp');
    const { checkout } = await open(generation);
    await answerSteps('otp*');
    await acceptOrder();
    // Completes the checkout while a validation is under way. Its answer leaves no step open,
    // which would otherwise lead to an order.
    await act(async () => {
      const pending = checkout().validateCheckout();
      checkout().completeCheckout();
      await pending;
    });
    expect(checkout().status).toBe('Complete');
    expect(await countOrders()).toBe(0);
  });
});

test('the second checkout shows the first open step, and is left from the first one', async () => {
  await answerSteps('number_validation*', 'identity_id_validation*', 'otp');
  const { submit, goBack, getStep } = await open('second');
  await goBack();
  await goBack();
  expect(getStep()).toBe('number_validation');
  await answerSteps('number_validation*', 'identity_id_validation*', 'otp');
  // Goes straight to the first open step: the identity, which was passed on the way back, isn't
  // shown again.
  await submit(Step.ContactOtp);
  expect(getStep()).toBe('otp');
  // Only moves forward are reported. The first has no previous step because it opens the checkout.
  expect(callbacks.onStepSubmitted.mock.calls).toEqual([
    [{ nextStepId: 'otp', prevStepId: undefined }],
    [{ nextStepId: 'otp', prevStepId: 'number_validation' }],
  ]);
  // Two presses lead from the code back to the first step; only the third finds nothing before it
  // and leaves.
  await goBack();
  await goBack();
  expect(callbacks.onLeaveCheckout).not.toHaveBeenCalled();
  await goBack();
  expect(callbacks.onLeaveCheckout).toHaveBeenCalledTimes(1);
});

test('a page that takes two steps together is left with one press', async () => {
  await answerSteps(
    'number_selection*',
    'identity_id_validation*',
    'identity_msisdn_validation*',
    'otp',
  );
  const stepsOnOnePage = [Step.IdentityIdValidation, Step.IdentityMsisdnValidation];
  const { goBack, getStep } = await open('second', { stepsOnOnePage });
  await goBack();
  expect(getStep()).toBe('identity_msisdn_validation');
  // The other step of the same page is skipped, since going to it would change nothing on the
  // screen.
  await goBack();
  expect(getStep()).toBe('number_selection');
});

test('a code is sent only once the number that was given with the identity is known', async () => {
  const steps = [
    'identity_id_validation*',
    'identity_msisdn_validation*',
    'registered_number_validation',
  ];
  // The server counts both identity steps as done, but the number isn't known here after a fresh
  // start. The identity is asked for first, and its payload brings the number.
  await answerSteps(...steps);
  const { submit, getStep } = await open('second');
  expect(getStep()).toBe('identity_id_validation');
  await answerSteps(...steps);
  const payload = { customerId: '2987654321', phoneNumber: '966512345678' };
  await submit(Step.IdentityIdValidation, { payload });
  expect(getStep()).toBe('registered_number_validation');
});

test('the choice of a number is where the second checkout is left', async () => {
  await answerSteps('number_validation*', 'number_selection');
  const { goBack } = await open('second');
  // `number_validation` comes earlier and is done, yet going back doesn't show it.
  await goBack();
  expect(callbacks.onLeaveCheckout).toHaveBeenCalledTimes(1);
});

test('the first checkout shows every step again to who went back, and the payment until it is made', async () => {
  await answerSteps('number_validation*', 'identity_id_validation*', 'otp');
  const { submit, goBack, getStep } = await open('first');
  await goBack();
  await goBack();
  await answerSteps('number_validation*', 'identity_id_validation*', 'otp', 'payment*');
  await submit(Step.ContactOtp);
  expect(getStep()).toBe('identity_id_validation');
  // The answers mark both the code and the payment as done. The journey still goes through the
  // code, and ends at the payment instead of taking it for made.
  for (const step of [Step.IdentityIdValidation, Step.Otp]) {
    await answerSteps('number_validation*', 'identity_id_validation*', 'otp*', 'payment*');
    await submit(step);
  }
  expect(getStep()).toBe('payment');
});

test('two calls of one press go back once in the first checkout', async () => {
  await answerSteps('number_validation*', 'identity_id_validation*', 'otp');
  const { checkout, getStep } = await open('first');
  // Both calls run before React renders again. Counted separately they would lead past the
  // identity to `number_validation`.
  await act(async () => {
    checkout().goBack();
    checkout().goBack();
  });
  expect(getStep()).toBe('identity_id_validation');
});
