/*
 * Tests useRecharge from the choice of an amount to the basket, and vouchers up to their payment,
 * against the sandbox back end. open signs in, mounts the hook and returns helpers that act on its
 * newest result and read what was sent to the back end. Faults are set just before the step they
 * are meant for, since they hit the next matching call. Many tests turn on two questions: whether
 * a basket is used again, and whether a payment was sent more than once.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { createCheckoutPayment } from '../foundation/calls/checkoutManagement';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { noteOrder } from '../foundation/holders/orderRecords';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { findEarlierOrder, placeOrder } from './placeOrder';
import { buildRechargeAmounts, isRechargeAmountValid } from './rechargeOffers';
import { useRecharge } from './useRecharge';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/**
 * The first number is the one that open signs in with, so a recharge for the second has to name
 * its target.
 */
const [OWN, OTHER] = ['966500000001', '966500000021'];
const [VOUCHER, USED_VOUCHER] = ['50005000500050', '90009000900090'];
const SUBMIT = 'checkout/submit';

const Providers = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr4557Enabled: true }}>
    <SessionProvider>{children}</SessionProvider>
  </FeatureTogglesContext>
);

async function open(defaultRechargeValue?: number) {
  await signIn(backEnd, OWN);
  // Gives back the key itself, so that the tests compare message keys and not texts.
  const translator = (key: string) => key;
  const screen = await renderHook(
    useRecharge,
    { language: 'en', translator, defaultRechargeValue },
    Providers,
  );
  await screen.until(({ isLoading }) => !isLoading);
  const { result, until } = screen;
  // Looks are left out, so the last entry is the newest change to a cart and a look in between
  // can't hide it.
  const listCarts = async () =>
    (await backEnd.getCalls('shopping-carts')).filter(({ method }) => method !== 'GET');
  return {
    ...screen,
    // Spreads the current variableAmount, so that only the value changes and the offer behind it
    // keeps its id.
    type: (value: string) =>
      act(async () => result().handleVariableAmountChange({ ...result().variableAmount, value })),
    submit: () => act(() => result().onSubmit()),
    // The code is entered in an act of its own, so that it is rendered before onSubmit is taken
    // from the result. The presses then follow each other without an await, so the second comes
    // while the first is still under way.
    payWithVoucher: async (code: string, presses = 1) => {
      await act(async () => result().handleVoucherCodeChange(code));
      await act(async () => {
        for (let press = 0; press < presses; press += 1) void result().onSubmit();
      });
      await until(({ isLoading }) => !isLoading);
    },
    // Reads the body that was sent last, not what the back end made of it. A target is there only
    // when the recharge is for another line.
    readCart: async () => {
      const [cart] = (await listCarts()).slice(-1);
      const { cartItem, target } = cart?.body as {
        cartItem: {
          product: { relatedEntity: { id: string }[]; productCharacteristic: object[] };
        }[];
        target?: { id: string }[];
      };
      return { ...cartItem[0]?.product, target };
    },
  };
}

test('the amounts on offer are sorted, without superfluous zeros', () => {
  // Without an amount the offer has no rechargeAmount at all, which makes it the one for a free
  // amount. The voucher offer lacks one too, but must not be taken for it.
  const offer = (id: string, amount?: string, type = 'Voucherless') => ({
    id,
    category: [{ id: 'RECHARGE' }],
    prodSpecCharValueUse: [
      { name: 'rechargeType', productSpecCharacteristicValue: [{ value: type }] },
      ...(amount
        ? [{ name: 'rechargeAmount', productSpecCharacteristicValue: [{ value: amount }] }]
        : []),
    ],
  });
  const offers = [
    offer('a', '100'),
    offer('b', '20'),
    offer('c', '50.00'),
    offer('any'),
    offer('voucher', undefined, 'VoucherBased'),
  ];
  // Three things are checked at once: 50.00 loses its zeros, the order is by number (as text, 100
  // would come before 20), and the wish for 4.5 is raised to the minimum of 10.
  const { fixedAmounts, variableAmount } = buildRechargeAmounts(offers, 4.5);
  expect(fixedAmounts.map(({ value }) => value)).toEqual(['20', '50', '100']);
  // Less than that can't be recharged.
  expect(variableAmount).toMatchObject({ id: 'any', value: '10' });
});

test.each(['10', '45.5'])('SAR %s can be recharged', (text) =>
  expect(isRechargeAmountValid(text)).toBe(true),
);

// Number would accept 010 and 1e3, as 10 and 1000, so the check has to look at how the text is
// written as well as at its value.
test.each(['', '9.99', '010', 'ten', '1e3'])('"%s" can not be recharged', (text) =>
  expect(isRechargeAmountValid(text)).toBe(false),
);

test('recharges the own line with the smallest amount, or another one with what was typed', async () => {
  const { result, type, submit, readCart } = await open();
  expect(result().selectedFixedAmount.value).toBe('20');
  expect(result().sameAccountUser).toBe(true);
  await submit();
  expect(result().rechargeBasket).toMatchObject({ type: 'recharge', totalQuantity: 1 });
  const category = { name: 'productCategory', value: 'RECHARGE' };
  expect(await readCart()).toMatchObject({ productCharacteristic: [category] });
  expect((await readCart()).target).toBeUndefined();
  // Submitting again with nothing changed must lead to the same basket and not to a second one.
  const { id } = result().rechargeBasket;
  await submit();
  expect(result().rechargeBasket.id).toBe(id);

  await act(() => result().onSelectContact({ msisdn: OTHER }));
  await type('35');
  await submit();
  // A cart keeps whom it is for.
  expect(result().rechargeBasket.id).not.toBe(id);
  expect(await readCart()).toMatchObject({
    target: [{ id: OTHER }],
    relatedEntity: [{ id: OTHER }],
    productCharacteristic: [category, { name: 'rechargeAmount', value: '35', configValue: true }],
  });

  // Any press on an amount is meant, also on the one that was chosen before.
  await act(async () => result().handleSelectFixedAmount(result().selectedFixedAmount));
  expect(result().variableAmount.value).toBe('');
});

test('who clears what is missing for a purchase recharges the smallest amount', async () => {
  // An amount given from outside starts as the typed one. Once it is cleared, the smallest fixed
  // amount takes over again, here 20.
  const { result, type, submit } = await open(60);
  expect(result().variableAmount.value).toBe('60');
  await type('');
  await submit();
  expect(result()).toMatchObject({ hasError: false, selectedFixedAmount: { value: '20' } });
});

test('an amount that the server refuses is told, and can be changed', async () => {
  const { result, type, submit } = await open(25.5);
  expect(result().variableAmount.value).toBe('25.5');
  await type('5000');
  const message = [
    { code: 'SCM-022', type: 'error', data: { id: 'rechargeAmount' }, cartItemRelationship: [] },
  ];
  // The refusal comes with status 200 and lies in validationResults, so the hook has to read the
  // body of an answer that looks like a success.
  const refused = { id: 'CART', status: 'open', cartItem: [], validationResults: { message } };
  await backEnd.tell('faults', { path: 'shopping-carts', status: 200, body: refused, times: 1 });
  await submit();
  expect(result()).toMatchObject({ hasError: true, hasInvalidAmount: true });
  // With false the reset removes the error but keeps the 5000 that was typed, so that it can be
  // corrected.
  await act(async () => result().handleResetRecharge(false));
  expect(result()).toMatchObject({ hasError: false, variableAmount: { value: '5000' } });
});

test('what is left behind while the basket is made comes back neither as basket nor as error', async () => {
  const { result, until } = await open();
  await backEnd.tell('faults', { path: 'shopping-carts', delay: 50, status: 500, times: 1 });
  // The submit is started but not awaited until the reset is done. Waiting for the call first
  // makes sure that the reset meets a request under way, whose failure then comes 50 ms later and
  // must be dropped.
  await act(async () => {
    const submitted = result().onSubmit();
    await backEnd.waitForCall('shopping-carts');
    result().handleResetRecharge();
    await submitted;
  });
  await until(({ isLoading }) => !isLoading);
  expect(result()).toMatchObject({ hasError: false, rechargeBasket: { id: '' } });
});

test('a basket that may be paid is handed over again, unchanged', async () => {
  const { result, submit, type } = await open();
  await submit();
  const { id: shoppingCartId } = result().rechargeBasket;
  await act(() => result().updateRechargePaymentMethod('APPLEPAY'));
  await createCheckoutPayment({ shoppingCartId }, { language: 'en' });
  // The payment goes through, but its answer and the look after it are both lost, so placeOrder
  // can't tell and the basket may be paid.
  await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/.+', status: 502, times: 1 });
  const details = [{ key: 'appleTransactionId', value: '1' }];
  expect((await placeOrder(shoppingCartId, 'en', details)).outcome).toBe('unknown');

  // The new amount must not change a cart that may be paid. The same cart is handed over a second
  // time instead, which handOvers counts.
  await type('50');
  await submit();
  expect(result()).toMatchObject({
    handOvers: 2,
    hasError: false,
    rechargeBasket: { id: shoppingCartId },
  });
  // Its checkout asks again.
  expect(await findEarlierOrder(shoppingCartId, 'en')).toMatchObject({ outcome: 'done' });
});

// A row gives the method, the refusal that the submit gets, if one, and how many looks fail before
// each further submit. Keeping its amount means that the old cart stays at 200 and the 30 go into
// a new one.
test.each([
  ["whose bank's page was closed takes the next amount", 'CC', undefined, 0],
  ['of which nobody can tell now keeps its amount', 'CC', undefined, 1],
  [
    'whose wallet still asks for it keeps its amount',
    'VEKPAY',
    { errorCode: '4013', errorMessage: 'Waiting customer to accept the payment' },
    0,
  ],
] as const)('a basket %s', async (_what, method, body, lostLooks) => {
  const loseLook = () =>
    backEnd.tell('faults', {
      method: 'GET',
      path: 'shopping-carts/.+',
      status: 502,
      times: lostLooks,
    });
  const { result, submit, type, readCart } = await open();
  await type('200');
  await submit();
  const { id: shoppingCartId } = result().rechargeBasket;
  await act(() => result().updateRechargePaymentMethod(method));
  await createCheckoutPayment({ shoppingCartId }, { language: 'en' });
  if (body) await backEnd.tell('faults', { path: SUBMIT, status: 400, body, times: 1 });
  const details = [{ key: 'tokenName', value: 'CARD' }];
  // The rows without a body are paid by card and end at the bank's page; the one with a body
  // leaves the wallet asking.
  await placeOrder(shoppingCartId, 'en', details, { isByCard: !body });

  // The same once more can't be paid twice, in the same cart.
  if (lostLooks) await loseLook();
  await submit();
  expect(result().rechargeBasket.id).toBe(shoppingCartId);
  await type('30');
  if (lostLooks) await loseLook();
  await submit();
  // True for the first row alone: its closed page leaves nothing that could still be paid, so its
  // cart may take the new amount.
  expect(result().rechargeBasket.id === shoppingCartId).toBe(!body && !lostLooks);
  // The typed 30 come to 34.5 with tax, whether the cart is the old one or a new one.
  expect(result().rechargeBasket.pricing.taxIncludedAmount.value).toBe(34.5);
  expect(await readCart()).toMatchObject({
    productCharacteristic: [{}, { name: 'rechargeAmount', value: '30' }],
  });
});

test('what was paid is over: the next recharge is one of its own', async () => {
  const { result, submit, type, readCart } = await open();
  await submit();
  const { id } = result().rechargeBasket;
  // Records the cart as ordered without any payment, which is enough for the hook to count it as
  // finished.
  await act(async () => noteOrder(id));
  await type('100');
  await submit();
  expect(result().rechargeBasket.id).not.toBe(id);
  expect(await readCart()).toMatchObject({
    productCharacteristic: [{}, { name: 'rechargeAmount', value: '100' }],
  });
});

test.each([true, false])(
  'offers that could not be read are read again (voucher: %s)',
  async (isForVoucher) => {
    const { result, until } = await open();
    await backEnd.tell('faults', { path: 'offers/browse', status: 500, times: 1 });
    await act(() => result().onReload());
    await until(({ hasError }) => hasError);
    // The first reload failed on the fault, which was good for one call. Either kind of reload
    // must bring the amounts back and clear the error.
    await act(() => result().onReload(isForVoucher));
    await until(({ areOffersLoading }) => !areOffersLoading);
    expect(result()).toMatchObject({ hasError: false, selectedFixedAmount: { value: '20' } });
  },
);

test('a voucher pays once, however often it is sent', async () => {
  const { result, payWithVoucher } = await open();
  // Two presses on the same code may lead to one submit only, or the voucher would be sent twice.
  await payWithVoucher(VOUCHER, 2);
  expect(result()).toMatchObject({ isDoviCompleted: true, doviVoucherPrice: { amount: 50 } });
  expect(await backEnd.getCalls(SUBMIT)).toHaveLength(1);
});

test('a voucher whose answer was lost is found to have paid', async () => {
  const { result, payWithVoucher } = await open();
  // The voucher is used, yet neither the answer nor the look after it arrives, so the customer
  // first sees the message for an unclear payment.
  await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/.+', status: 502, times: 1 });
  await payWithVoucher(VOUCHER);
  expect(result()).toMatchObject({
    hasError: true,
    doviRechargeErrorMessage: 'checkout.payment.errors.unclear',
  });
  // Resetting clears the code and the error on screen. What is known of the unclear payment has to
  // outlast it, as the next step relies on that.
  await act(async () => {
    result().handleResetRecharge(false);
    result().onReload(true);
  });
  expect(result()).toMatchObject({
    hasError: false,
    doviVoucherCode: '',
    isDoviCompleted: false,
  });
  // The same code again finds the earlier payment instead of sending a new one, so the count of
  // submits stays at one.
  await payWithVoucher(VOUCHER);
  expect(result()).toMatchObject({ isDoviCompleted: true, doviVoucherPrice: { amount: 50 } });
  expect(await backEnd.getCalls(SUBMIT)).toHaveLength(1);
});

test.each([
  [true, { isDoviCompleted: true, doviVoucherPrice: { amount: 50 } }],
  // It may be on its way yet, so that nothing is said against sending it again.
  [false, { hasError: false, isDoviCompleted: false, doviVoucherCode: VOUCHER }],
])('another look at a lost answer pays nothing (paid: %s)', async (isCarriedOut, found) => {
  const { result, payWithVoucher } = await open();
  await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut, times: 1 });
  // Two looks fail: the one right after the submit, and the first that findOutVoucherPayment
  // makes, which leaves isStillUnclear set. The third gets an answer and ends the doubt, with the
  // payment found or the code ready to be sent again.
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/.+', status: 502, times: 2 });
  await payWithVoucher(VOUCHER);
  expect(result().lostVoucherPayment).toEqual({ errorCode: 'unclear' });
  await act(() => result().findOutVoucherPayment());
  expect(result().lostVoucherPayment?.isStillUnclear).toBe(true);
  await act(() => result().findOutVoucherPayment());
  expect(result()).toMatchObject({ ...found, lostVoucherPayment: undefined });
  expect(await backEnd.getCalls(SUBMIT)).toHaveLength(1);
});

test('a voucher that nobody could read is not called a wrong one', async () => {
  const { result, payWithVoucher } = await open();
  // The voucher can't be checked because the service fails, which says nothing about the code, so
  // the message must differ from the one for a used voucher.
  await backEnd.tell('faults', { path: 'paymentMean', status: 503, times: 1 });
  await payWithVoucher(VOUCHER);
  expect(result().doviRechargeErrorMessage).toBe('recharge.error.voucher.unused');
});

// A used voucher has a message of its own, while a code that is no voucher has none beyond
// hasError. In both cases no basket is made.
test.each([
  [USED_VOUCHER, 'recharge.error.voucher.used'],
  ['123', undefined],
])('the voucher %s is refused', async (code, message) => {
  const { result, payWithVoucher } = await open();
  await payWithVoucher(code);
  expect(result()).toMatchObject({ hasError: true, doviRechargeErrorMessage: message });
  expect(result().rechargeBasket.id).toBe('');
});
