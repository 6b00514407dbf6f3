/*
 * Runs the number step of both checkouts, and the hooks behind it, against a sandbox back end.
 * Before each test a cart with three SIMs is created, and configs, flags and mocks are put back.
 * openSecondCheckout renders the newer hooks side by side and hands out the actions that the tests
 * share; useFirstCheckout joins the older ones. A test plants its faults in the back end before
 * the action that should meet them, lets the calls settle, and then calls result() again, since
 * values read earlier belong to an older render.
 */
import { act, type ReactNode, useEffect, useEffectEvent } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { useShopBasket } from '../../catalogue/useShopBasket';
import {
  CheckoutBasketProvider,
  CheckoutManagerProvider,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
} from '../../checkout/checkoutContexts';
import { useCheckoutManager } from '../../checkout/useCheckoutManager';
import { useNewCheckoutManager } from '../../checkout/useNewCheckoutManager';
import { createShoppingCart, fetchShoppingCart } from '../../foundation/calls/shoppingCart';
import { LanguageEnum } from '../../foundation/configuration/clientValues';
import { updateConfigs } from '../../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../../foundation/flags/FeatureToggles';
import { BasketProvider } from '../../foundation/holders/shopBasket';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import { BasketTypeEnum } from '../../foundation/values/basket';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import type { MsisdnItem } from './msisdnSelection';
import { useCheckoutSelectNumberStep } from './useCheckoutSelectNumberStep';
import { useCheckoutSelectNumberStepV2 } from './useCheckoutSelectNumberStepV2';
import { useExistingNumberLogic } from './useExistingNumberLogic';
import { useExistingNumberV2 } from './useExistingNumberV2';
import { useNewNumber } from './useNewNumber';
import { useNewNumberV2 } from './useNewNumberV2';

const backEnd = startBackEnd(startSandbox);

/**
 * Pages of numbers are read from the same path, so only POST calls are taken for reservations.
 */
const countReservations = async () =>
  (await backEnd.getCalls('/resource')).filter(({ method }) => method === 'POST').length;
const { EN } = LanguageEnum;
const SPECIAL = 'SRV1002722';
const NUMBER_PAGES = '/resource';

/**
 * Has to be set before anything is rendered, because Checkout loads the cart with this id when it
 * mounts.
 */
let cartId = '';
beforeEach(async () => {
  // Translating a key to itself lets the tests expect keys instead of texts. Setting the language
  // here also undoes the test that switches to Arabic.
  updateConfigs({
    translate: (key) => key,
    language: EN,
    otpTemplateIds: { mnp: 'MNP', mnpVek: 'VEK' },
  });
  const sim = {
    action: 'add' as const,
    product: { id: 'SRV1110010010', '@type': 'product' as const },
    cartItem: [{ action: 'add' as const, product: { id: 'BND1000001' } }],
  };
  // The same entry three times gives the three SIMs that the tests address as 0, 1 and 2.
  const postData = { type: BasketTypeEnum.BASKET, cartItem: [sim, sim, sim] };
  cartId = (await requireAnswer(createShoppingCart({ postData, context: {} }))).id ?? '';
});

/**
 * With isTvr4930Enabled the amount comes before the currency, which is why a price below reads
 * "575 currency.SAR " with a space at its end.
 */
const FLAGS = {
  ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
  isTvr2559Enabled: true,
  isTvr4930Enabled: true,
  isTvr5493Enabled: true,
};

/**
 * Flags reads this while rendering, so a test that needs other flags has to replace it before it
 * renders.
 */
let flags = FLAGS;
beforeEach(() => {
  flags = FLAGS;
});

const Flags = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={flags}>{children}</FeatureTogglesContext>
);

/** A checkout of either generation, of a basket with three SIMs. */
const checkoutWith = (useManager: typeof useNewCheckoutManager | typeof useCheckoutManager) => {
  // The manager works on the basket of the same useShopBasket call that the children get through
  // the context. With a second call they could see different states.
  function Checkout({ children }: { children: ReactNode }) {
    const shopBasket = useShopBasket(EN);
    const checkout = useManager({ basket: shopBasket.basket, language: EN });
    // An effect event needs no place among the dependencies, so the cart is loaded on mount and
    // not once more whenever shopBasket changes.
    const load = useEffectEvent(() => void shopBasket.loadBasketToContext(cartId));
    useEffect(() => load(), []);
    return (
      <CheckoutManagerProvider value={checkout}>
        <CheckoutBasketProvider value={shopBasket}>{children}</CheckoutBasketProvider>
      </CheckoutManagerProvider>
    );
  }
  // Checkout calls its hooks below the flags and the basket holder, so both contexts are there for
  // them.
  return function Providers({ children }: { children: ReactNode }) {
    return (
      <Flags>
        <BasketProvider>
          <Checkout>{children}</Checkout>
        </BasketProvider>
      </Flags>
    );
  };
};

const startOtpCallback = jest.fn();
const handleSubmitError = jest.fn();
const showToastErrorCallback = jest.fn();
// The mocks are shared by the whole file. Without this, toHaveBeenCalledTimes would count calls of
// earlier tests too.
beforeEach(() => jest.clearAllMocks());

/**
 * Wires the hooks together as a page would: the SIM that the step has open decides which category
 * the stock is read for and which slot a number from another operator goes to.
 */
function useSecondCheckout() {
  const step = useCheckoutSelectNumberStepV2({ handleSubmitError });
  const { productToBeConfigured: numberInfo } = step;
  return {
    checkout: useCheckoutManagerContext(),
    step,
    stock: useNewNumberV2({ relatedCategoryId: numberInfo?.relatedCategoryId ?? '' }),
    portIn: useExistingNumberV2({
      numberInfo,
      updateBasketWithExistingNumber: step.updateBasketWithExistingNumber,
      startOtpCallback,
      showToastErrorCallback,
    }),
  };
}

/**
 * Resolves when both the list of numbers and the operators have arrived, so a test can choose
 * either at once.
 */
async function openSecondCheckout() {
  const { result, until } = await renderHook(
    useSecondCheckout,
    undefined,
    checkoutWith(useNewCheckoutManager),
  );
  const settle = () => act(backEnd.settle);
  await until(({ stock, portIn }) =>
    Boolean(stock.selectedMsisdnItemsCategory && portIn.operatorsList.length),
  );
  // Items can be loaded without being on show yet. The list is read at the moment of the call, so
  // a test that wants to compare has to keep the earlier result.
  const listShown = () =>
    (result().stock.selectedMsisdnItemsCategory?.msisdnItems ?? []).filter(
      ({ visible }) => visible,
    );
  return {
    result,
    until,
    settle,
    listShown,
    selectSim: (at: number) =>
      act(async () => result().step.selectSim(result().step.numbersToSelect[at]?.id)),
    // Selects a number in the list and reserves it for the SIM that is open. It also checks that
    // this took exactly one reservation, so every test that uses it proves that as well.
    take: async (item: MsisdnItem | undefined) => {
      await act(async () => item && result().stock.setSelectedNumber(item));
      // Read after the act above, because the step and stock from before it don't know the
      // selection yet.
      const { step, stock } = result();
      const { productToBeConfigured: slot } = step;
      if (!slot || !item) throw new Error('Nothing to choose');
      const { groupId = '', label = '' } = stock.selectedNumberCategory ?? {};
      // The group is the id of the offer the number belongs to. reserveNumber gives up before any
      // request when it is missing, and later hands it to the basket as the product of the number.
      const chosen = {
        ...slot,
        isNewNumber: true,
        phoneNumber: item.msisdn,
        group: groupId,
        categoryName: label,
        category: item.category,
        type: item.type,
      };
      const earlier = await countReservations();
      // Two calls in the same moment act like a double tap. With no reservation before, the count
      // has to be 1 afterwards, not 2. A refused request counts as well, so this also holds when
      // the back end answers with an error.
      await act(async () => {
        await Promise.all([step.onReserveNewNumber(chosen), step.onReserveNewNumber(chosen)]);
      });
      expect(await countReservations()).toBe(earlier + 1);
    },
    // The operator is chosen in an act of its own, so that the number is then handled by a render
    // that already knows the operator. What the handler returns is dropped; the tests look at the
    // state instead.
    bring: async (msisdn: string, key: string) => {
      const operator = result().portIn.operatorsList.find((each) => each.operator === key);
      await act(async () => operator && result().portIn.handleOperatorSelection(operator));
      await act(async () => void (await result().portIn.handleMsisdnSelection(msisdn)));
    },
    // Waits for the search to end, so it doesn't suit a test that has to act while one is still
    // under way.
    search: async (text: string) => {
      await act(async () => result().stock.handleNumberSearchChange(text));
      await until(({ stock }) => !stock.isSearchingValues);
    },
  };
}

// Goes through all three SIMs: a regular number for the first, one of another class for the
// second, and one from another operator for the third. The numbers given earlier must survive each
// later choice.
test('second checkout: each SIM gets its number, and keeps it when another one changes', async () => {
  const { result, settle, listShown, selectSim, take, bring } = await openSecondCheckout();
  const getNumbers = () => result().step.numbersToSelect.map(({ phoneNumber }) => phoneNumber);
  const [regular] = listShown().map(({ msisdn }) => msisdn);
  await take(listShown()[0]);
  expect(getNumbers()).toEqual([regular, '', '']);

  await selectSim(1);
  await act(async () => result().stock.onSelectNewCategory(SPECIAL));
  await settle();
  const [special] = listShown();
  expect(special?.price).toBe('575 currency.SAR ');
  await take(special);

  await selectSim(2);
  await bring('966541234567', 'RABT');
  expect(startOtpCallback).toHaveBeenCalledWith(120);
  const code = await backEnd.getCode('966541234567');
  // The confirmation runs as the callback of a right code. It calls result() only then, to use the
  // render of that moment and not the one from before the code was sent.
  await act(() => result().portIn.onSubmitOtp(code, () => result().portIn.onConfirmCheckout()));
  await settle();
  // The test never submits the step itself: once the last SIM has its number, the checkout has
  // moved on.
  expect(result().checkout.currentStep?.id).toBe('identity_id_validation');
  // The array must have these three entries in the order of the SIMs, while each entry may carry
  // more fields than are named here.
  expect(result().checkout.summary?.numberSelectionDetails?.selectedNumbers).toMatchObject([
    { phoneNumber: regular, isNewNumber: true },
    { phoneNumber: special?.msisdn, isNewNumber: true, group: SPECIAL },
    { phoneNumber: '966541234567', isNewNumber: false, operator: 'RABT', categoryName: 'Rabt' },
  ]);
  expect(handleSubmitError).not.toHaveBeenCalled();
});

test('a number can be brought along in Arabic too', async () => {
  // Only the configs turn Arabic; the providers above still pass EN to their hooks. The operator
  // is expected under the same name as in English.
  updateConfigs({ language: LanguageEnum.AR });
  const { result } = await openSecondCheckout();
  expect(result().portIn.operatorsList).toContainEqual(expect.objectContaining({ name: 'Rabt' }));
});

test('second checkout: a number that somebody else has taken is told of, and another one can be had', async () => {
  const { result, listShown, take } = await openSecondCheckout();
  // One refusal only, so the second number goes through. The double call inside take must still
  // lead to a single report of the error.
  await backEnd.tell('faults', { method: 'POST', path: NUMBER_PAGES, status: 409, times: 1 });
  await take(listShown()[0]);
  expect(handleSubmitError).toHaveBeenCalledTimes(1);
  await take(listShown()[1]);
  expect(result().step.numbersToSelect[0]?.phoneNumber).toBe(listShown()[1]?.msisdn);
});

// Two SIMs are still without a number when the first one is opened again. The new reservation is
// checked inside take, which expects one more POST the second time too.
test('second checkout: while numbers are missing, one that was chosen before is reserved anew', async () => {
  const { listShown, selectSim, take } = await openSecondCheckout();
  await take(listShown()[0]);
  await selectSim(0);
  await take(listShown()[0]);
  expect(handleSubmitError).not.toHaveBeenCalled();
});

// Each row has a number, the operator it is said to come from, and the reason within the
// translation key. Codes without an entry in the reasons end up as "generic". The last number is
// accepted from RABT in other tests, so there it is the operator that doesn't fit.
test.each([
  ['966540000001', 'RABT', 'msisdnBAU'],
  ['966540000002', 'RABT', 'openOrder'],
  ['966540000005', 'RABT', 'openOrder'],
  ['966540000009', 'RABT', 'generic'],
  ['966500000001', 'NAJD', 'customerActive'],
  ['966541234567', 'NAJD', 'selectedOperator'],
])('%s can’t come from %s: %s', async (msisdn, operator, reason) => {
  const { result, bring } = await openSecondCheckout();
  await bring(msisdn, operator);
  const key = `checkout.steps.newNumber.errorMessage.${reason}`;
  // toEqual fails on additional fields that have a value, so the other five rows also prove that
  // no button is offered. For "selectedOperator" there is one, since another operator can help.
  expect(result().portIn.numberValidation).toEqual({
    isValid: false,
    errorMessage: {
      title: `${key}.title`,
      description: `${key}.description`,
      ...(reason === 'selectedOperator' && { buttonText: `${key}.buttonText` }),
    },
  });
  expect(startOtpCallback).not.toHaveBeenCalled();
});

test('before numbers were checked with their operator, any of them would do', async () => {
  flags = { ...FLAGS, isTvr2559Enabled: false };
  const { result, bring } = await openSecondCheckout();
  expect(result().portIn.operatorsList[0]).toMatchObject({ operator: 'VEK Number', isVEK: true });
  await bring('966541234567', 'NAJD');
  // The query names the number and no operator. That is why NAJD passes here, although the table
  // above refuses the same pair.
  expect((await backEnd.getCalls('customer/validate'))[0]?.query).toBe(
    'msisdn=966541234567&type=mnp',
  );
  expect(startOtpCallback).toHaveBeenCalledTimes(1);
});

test('a wrong code is told of, and proves nothing', async () => {
  const { result, bring } = await openSecondCheckout();
  await bring('966571234567', 'ALCORVEL');
  // An ALCORVEL number gets the code with the mnpVek template from the configs, not with the mnp
  // one.
  expect((await backEnd.getCalls('otp'))[0]?.body).toMatchObject({ templateId: 'VEK' });
  const code = await backEnd.getCode('966571234567');
  const onValid = jest.fn();
  // Picks a code that is sure to be wrong: "1111" if the right one happens to be "0000", otherwise
  // "0000".
  await act(() => result().portIn.onSubmitOtp(code === '0000' ? '1111' : '0000', onValid));
  expect(result().portIn.otpError).toMatchObject({ status: 'attempts' });
  expect(showToastErrorCallback).toHaveBeenCalledTimes(1);
  expect(onValid).not.toHaveBeenCalled();
});

test('after too many wrong codes it says why there is no other, in both checkouts', async () => {
  const { result, bring } = await openSecondCheckout();
  await bring('966541234567', 'RABT');
  // The first code has been sent by now, so this fault meets the resend. It strikes once and
  // leaves later requests for codes alone.
  await backEnd.tell('faults', { path: 'otp', method: 'POST', status: 500, times: 1 });
  await act(async () => result().portIn.onResendOtp('966541234567'));
  expect(result().portIn.otpError).toMatchObject({ title: 'checkout.v2.toast.error.title' });
  const code = await backEnd.getCode('966541234567');
  // Three wrong codes in a row lock the number. Bringing it again then ends in the notice about
  // the lock instead of a new code.
  for (let times = 0; times < 3; times += 1)
    await act(() => result().portIn.onSubmitOtp(code === '0000' ? '1111' : '0000'));

  const locked = 'otp.v2.errors.loggedOut';
  await bring('966541234567', 'RABT');
  expect(result().portIn.numberValidation).toEqual({
    isValid: false,
    errorMessage: { title: `${locked}.title`, description: `${locked}.description` },
  });
  // A separate render of the older hook, which has seen no wrong code, reports the lock as well:
  // it comes from the back end and not from the state of a hook. PORT_IN_SLOT may stand further
  // down, as it is read only when the test runs.
  const { result: first } = await renderHook(
    useExistingNumberLogic,
    { numberInfo: PORT_IN_SLOT, updateBasketWithExistingNumber: () => {}, language: EN },
    Flags,
  );
  await act(() => first().handleMsisdnSelection('966541234567'));
  // The first checkout shows a single text, so only the description of the notice appears.
  expect(first().numberValidation.errorMessage).toBe(`${locked}.description`);
});

test('numbers appear a few at a time, and those that are there stay where they are', async () => {
  const { result, settle, listShown } = await openSecondCheckout();
  const before = listShown();
  expect(before).toHaveLength(5);
  // The count is checked after the last round only, so the test doesn't fix how many numbers a
  // single refresh adds.
  for (let times = 0; times < 6; times += 1) {
    await act(async () => result().stock.refreshNumbers());
    await settle();
  }
  // Of regular numbers nobody sees more.
  expect(listShown()).toHaveLength(25);
  // Compares whole items in their order, so it would fail if a refresh reshuffled or replaced the
  // first five.
  expect(listShown().slice(0, 5)).toEqual(before);

  await act(async () => result().stock.onSelectNewCategory(SPECIAL));
  await settle();
  for (let times = 0; times < 6; times += 1) {
    await act(async () => result().stock.refreshNumbers());
    await settle();
  }
  // More than the 25 at which the regular numbers stop, so that limit doesn't hold for this class.
  expect(listShown()).toHaveLength(27);
});

test('only the newest search counts, and never under another class', async () => {
  const { result, until, settle, listShown, search } = await openSecondCheckout();
  await search('19');
  expect(listShown().every(({ msisdn }) => msisdn.includes('19'))).toBe(true);
  // A late answer with a number that contains neither "20" nor "77". If it were still taken in
  // after the class has changed, it would show up in the checks at the end.
  await backEnd.tell('faults', {
    path: NUMBER_PAGES,
    delay: 200,
    times: 1,
    body: { content: [{ id: '966530000000' }] },
  });
  // Goes past the search helper, which would wait for the answer. The class has to change while
  // this request is still on its way.
  await act(async () => result().stock.handleNumberSearchChange('20'));
  await until(({ stock }) => stock.isLoadingMsisdnList);
  await act(async () => result().stock.onSelectNewCategory(SPECIAL));
  await settle();
  await search('77');
  await settle();
  expect(result().stock.activeCategory?.groupId).toBe(SPECIAL);
  // every() is true for an empty list, so the check below would prove nothing without this one.
  expect(listShown().length).toBeGreaterThan(0);
  expect(listShown().every(({ msisdn }) => msisdn.includes('77'))).toBe(true);
});

test('a search that failed shows no numbers of another one, and can be made again', async () => {
  const { result, settle, listShown, search } = await openSecondCheckout();
  await backEnd.tell('faults', { path: NUMBER_PAGES, status: 500, times: 1 });
  await search('12');
  expect(result().stock.hasMsisdnError).toBe(true);
  // Numbers from before the search have to go, or they would pass for matches of "12".
  expect(listShown()).toEqual([]);
  // Takes no text, so the hook itself has to remember what was searched for. The check at the end
  // shows that "12" was asked for again.
  await act(async () => result().stock.onTryAgain());
  await settle();
  expect(result().stock.hasMsisdnError).toBe(false);
  expect(listShown()[0]?.msisdn).toContain('12');
});

/**
 * The older step hook gets its basket operations, the SIMs without a number and the earlier
 * choices as arguments, so they are collected from the contexts here.
 */
function useFirstCheckout() {
  const { summary, currentStep, submitStep } = useCheckoutManagerContext();
  const basket = useCheckoutBasketContext();
  const step = useCheckoutSelectNumberStep({
    ...basket,
    missingConfigurationProducts: currentStep?.items,
    initialNumbersToSelect: summary?.numberSelectionDetails?.selectedNumbers,
  });
  return { currentStep, submitStep, step, stock: useNewNumber({}) };
}

test('first checkout: the numbers are chosen in any order, taken out again, and handed over together', async () => {
  const { result, until } = await renderHook(
    useFirstCheckout,
    undefined,
    checkoutWith(useCheckoutManager),
  );
  const settle = () => act(backEnd.settle);
  await until(({ step }) => step.numbersToSelect.length > 0);
  const getSlots = () => result().step.numbersToSelect;
  const getNumbers = () => getSlots().map(({ phoneNumber }) => phoneNumber);
  // The older stock hook starts with an explicit call that names the category. The numbers are
  // read from its active category only after that has settled.
  await act(async () => result().stock.initNewNumberComp(getSlots()[0]?.relatedCategoryId));
  await settle();

  // One index serves both the SIM and the list, so different SIMs get different numbers. As in the
  // second checkout, a double call may cost only one reservation.
  const choose = async (at: number) => {
    const list = result().stock.getMsisdnCategoryActive();
    const [slot, item] = [getSlots()[at], list?.msisdnItems[at]];
    if (!slot || !item) throw new Error('Nothing to choose');
    const chosen = {
      ...slot,
      isNewNumber: true,
      phoneNumber: item.msisdn,
      group: list?.groupId,
    };
    const earlier = await countReservations();
    await act(async () => [chosen, chosen].forEach(result().step.manageReservation));
    await settle();
    expect(await countReservations()).toBe(earlier + 1);
    return item.msisdn;
  };
  // The third SIM comes before the first, so a step that filled the slots in the order of choice
  // would be found out by the empty middle one.
  const last = await choose(2);
  const first = await choose(0);
  expect(getNumbers()).toEqual([first, '', last]);
  const [operator] = [{ id: 'SRV1002767', operator: 'NAJD', name: 'Najd', isVEK: false }];
  const [, second] = getSlots();
  // Hands the number straight to the basket, without the check by code, which has tests of its
  // own.
  await act(
    async () =>
      second &&
      result().step.updateBasketWithExistingNumber(
        { ...second, phoneNumber: '966561234567' },
        operator,
      ),
  );
  await settle();
  expect(result().step.isReadyToSubmit).toBe(true);

  const takeOut = async () => {
    const [slot] = getSlots();
    await act(async () => slot && result().step.removeMsisdnProductFromBasket(slot));
    await settle();
  };
  // The first removal fails and must leave the number where it was, with an error shown. The fault
  // is then used up, so the same removal works the second time.
  await backEnd.tell('faults', { method: 'PATCH', path: 'shopping-carts', status: 500, times: 1 });
  await takeOut();
  expect([result().step.hasError, getNumbers()[0]]).toEqual([true, first]);
  await takeOut();
  expect(getNumbers()).toEqual(['', '966561234567', last]);
  expect(result().step.isReadyToSubmit).toBe(false);

  // A number that was taken out can be chosen again, and choose expects a new reservation for it.
  await choose(0);
  // In this checkout the step is submitted by hand, with all the slots at once.
  await act(() =>
    result().submitStep({
      id: CheckoutStepIdentifierEnum.NumberSelection,
      payload: { selectedNumbers: getSlots() },
    }),
  );
  expect(result().currentStep?.id).toBe('identity_id_validation');
});

test('first checkout: a SIM gets the number chosen last, however late an earlier one is kept', async () => {
  const { result, until } = await renderHook(
    useFirstCheckout,
    undefined,
    checkoutWith(useCheckoutManager),
  );
  await until(({ step }) => step.numbersToSelect.length > 0);
  const [slot] = result().step.numbersToSelect;
  await act(async () => result().stock.initNewNumberComp(slot?.relatedCategoryId));
  await act(backEnd.settle);
  const list = result().stock.getMsisdnCategoryActive();
  const [first, second] = list?.msisdnItems ?? [];
  // Returns without waiting for the reservation, so that a second choice can be made while the
  // first is still being kept.
  const choose = (item?: MsisdnItem) =>
    slot &&
    result().step.manageReservation({
      ...slot,
      phoneNumber: item?.msisdn ?? '',
      group: list?.groupId,
    });
  await backEnd.tell('faults', { method: 'POST', path: NUMBER_PAGES, delay: 300, times: 1 });
  await act(async () => {
    choose(first);
    // Holds the second choice back until the first reservation has reached the back end. Otherwise
    // the delay, which is good for one request, could fall on the wrong one.
    while ((await countReservations()) < 1) await backEnd.getCalls();
    choose(second);
  });
  await act(backEnd.settle);
  expect(result().step.numbersToSelect[0]?.phoneNumber).toBe(second?.msisdn);
  // The cart is fetched anew, because a number attached too late would be in the back end even if
  // the hook showed the right one.
  const cart = await requireAnswer(fetchShoppingCart({ basketId: cartId }));
  expect(JSON.stringify(cart.cartItem)).toContain(second?.msisdn);
  expect(JSON.stringify(cart.cartItem)).not.toContain(first?.msisdn);
});

test('first checkout: a search begins with the second digit, and ends with it', async () => {
  const { result } = await renderHook(useNewNumber, {}, Flags);
  await act(async () => result().initNewNumberComp('c41d7e08-95ab-4f26-8c3e-7b1f0a9d6e52'));
  await act(backEnd.settle);
  for (const text of ['1', '19', '20', '1']) {
    await act(async () => result().setNumberSearch(text));
    await act(backEnd.settle);
  }
  // Without "pattern=" in the query the split gives a single piece, so undefined stands for a
  // request for the unfiltered list.
  const queries = (await backEnd.getCalls('resource')).map(
    ({ query }) => query.split('pattern=')[1],
  );
  // Three requests for the first list and four texts: "19" is searched for, and the list without a
  // pattern returns at the end. Neither "1" nor "20" goes out as a pattern.
  expect(queries).toEqual([undefined, '19', undefined]);
});

/**
 * A SIM that belongs to no cart. It is enough for tests that render the older hook under the flags
 * alone and pass their own function for updating the basket.
 */
const PORT_IN_SLOT = {
  id: 'ITEM',
  name: 'SIM',
  relatedCategoryId: 'c41d7e08-95ab-4f26-8c3e-7b1f0a9d6e52',
  isNewNumber: false,
  phoneNumber: '',
  categoryName: '',
};

test('first checkout: a code that was right vouches for no other number', async () => {
  const updateBasketWithExistingNumber = jest.fn();
  const { result } = await renderHook(
    useExistingNumberLogic,
    { numberInfo: PORT_IN_SLOT, updateBasketWithExistingNumber, language: EN },
    Flags,
  );
  await act(backEnd.settle);
  const [vek, rabt] = result().operatorsList;
  expect([vek?.name, rabt?.name]).toEqual(['VEK Number', 'Rabt']);
  await act(async () => rabt && result().handleOperatorSelection(rabt));
  await act(() => result().handleMsisdnSelection('966540000005'));
  // An open order gives one plain text here, where the second checkout has a title and a
  // description.
  expect(result().numberValidation).toEqual({
    isValid: false,
    errorMessage: 'checkout.steps.newNumber.errorMessage.APIM-40003',
  });

  await act(async () => void (await result().handleMsisdnSelection('966541234567')));
  const code = await backEnd.getCode('966541234567');
  await act(async () => void (await result().onSubmitOtp(code)));
  expect(result().otpStatus.isValid).toBe(true);
  await act(async () => result().onConfirmCheckout());
  // The slot carries the name "Rabt" as its operator, while the second checkout stores the key
  // "RABT".
  expect(updateBasketWithExistingNumber).toHaveBeenCalledWith(
    { ...PORT_IN_SLOT, phoneNumber: '966541234567', operator: 'Rabt', isVEK: false },
    rabt,
  );
  // Another number takes back what the code has proved, before any code for the new number is
  // entered.
  await act(async () => void (await result().handleMsisdnSelection('966547654321')));
  expect(result().otpStatus.isValid).toBe(false);
});

test('without the offer for numbers of other operators there is an error, and a way to try again', async () => {
  // The empty answer comes once, so the reload below gets the real offers and the operators with
  // them.
  await backEnd.tell('faults', { path: 'offers/browse', body: [], times: 1 });
  const { result } = await renderHook(
    useExistingNumberLogic,
    { numberInfo: PORT_IN_SLOT, updateBasketWithExistingNumber: () => {}, language: EN },
    Flags,
  );
  await act(backEnd.settle);
  expect(result().hasError).toBe(true);
  await act(async () => result().reload());
  await act(backEnd.settle);
  expect(result().operatorsList).toHaveLength(7);
});
