/*
 * Checks when the eSIMs of a paid cart count as ready to install. Each test sets what the cart and
 * the order answer, opens the hook through `openCheck`, and runs one or more checks in a row. The
 * returned flags tell a check that may be repeated from a refusal that is final, and the
 * `setOrderDetails` mock shows which eSIMs were announced.
 */
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import { useCheckoutEsimValidation } from './useCheckoutEsimValidation';

const backEnd = startBackEnd(startSandbox);

const profile = { imsi: '420', iccid: '8996', activationCode: 'LPA:1$esim$CODE' };
/**
 * Turns `{ imsi: '420' }` into `[{ name: 'imsi', value: '420' }]`, the form in which both cart
 * items and orders carry their values.
 */
const named = (values: Record<string, string>) =>
  Object.entries(values).map(([name, value]) => ({ name, value }));
/**
 * The second item is a chosen number that names no line, so it counts for the eSIM and wins over
 * the `966511111111` of the product itself.
 */
const cart = {
  id: 'CART',
  status: 'submitted',
  productOrder: { id: 'ORD-1' },
  cartItem: [
    {
      product: { name: 'Smart 30', relatedEntity: [{ id: '966511111111', type: 'msisdn' }] },
      cartItem: [{ product: { productCharacteristic: named(profile) } }],
    },
    {
      product: {
        productCharacteristic: named({
          productCategory: 'MSISDN_NUMBER',
          msisdnNumber: '966512345678',
        }),
      },
    },
  ],
};

/**
 * Without `times` an answer stays in force. One that is limited to a single use can be set before
 * it, to make the first call differ from the later ones.
 */
const answer = (path: string, body: object, times?: number) =>
  backEnd.tell('faults', { path, body, times });

const openCheck = async () => {
  const setOrderDetails = jest.fn();
  const { result } = await renderHook(useCheckoutEsimValidation, {
    shoppingCartId: 'CART',
    language: 'en',
    setOrderDetails,
  });
  return {
    setOrderDetails,
    result,
    check: async () => {
      await act(() => result().validateOrders());
      return result();
    },
  };
};

test('the eSIM can be installed once its order says so, for which the cart is read only once', async () => {
  await answer('shopping-carts/CART', { ...cart, productOrder: undefined }, 1);
  await answer('shopping-carts/CART', cart);
  await answer('order/ORD-1', { attrs: named({ authenticationStatus: 'PENDING' }) }, 1);
  await answer('order/ORD-1', { attrs: named({ authenticationStatus: 'SUCCESS' }) });
  const { check, setOrderDetails, result } = await openCheck();

  // The first cart has no order, so it isn't kept and the second check reads the cart again. That
  // check finds the order pending, which is a failure but not a final one.
  expect(await check()).toMatchObject({ hasError: true, purchaseOrderId: undefined });
  expect(await check()).toMatchObject({ hasError: true, nonFixableErrorInfo: { hasError: false } });
  const onSuccess = jest.fn();
  await act(() => result().validateOrders(onSuccess));
  expect(result()).toMatchObject({ isOrderProcessed: true, hasError: false });
  const order = { ...profile, msisdn: '966512345678', name: 'Smart 30', orderId: 'ORD-1' };
  expect(onSuccess).toHaveBeenCalledWith([expect.objectContaining(order)]);
  expect(setOrderDetails).toHaveBeenCalledWith([expect.objectContaining(order)]);
  // Three checks, two reads: the third check uses the cart that the second one kept.
  expect(await backEnd.getCalls('shopping-carts')).toHaveLength(2);
});

test('each eSIM is found among what was bought with it, with its own number and code', async () => {
  const eSim = (id: string, name: string, activationCode: string, ownNumber?: string) => ({
    id,
    product: { name, relatedEntity: ownNumber && [{ id: ownNumber, type: 'msisdn' }] },
    cartItem: [{ product: { productCharacteristic: named({ ...profile, activationCode }) } }],
  });
  const numberOf = (id: string, msisdnNumber: string) => ({
    product: {
      productCharacteristic: named({ productCategory: 'MSISDN_NUMBER', msisdnNumber }),
    },
    cartItemRelationship: [{ id }],
  });
  // The numbers are listed in another order than the eSIMs, and the first belongs to the tablet's
  // card, so only matching by id gives the expected result. `OLD` has no number item and keeps the
  // `966500000001` of its own product.
  await answer('shopping-carts/CART', {
    ...cart,
    cartItem: [
      { id: 'CARD', product: { name: 'Tablet 50' }, cartItem: [] },
      eSim('MINE', 'Smart 30', 'LPA:1$esim$MINE'),
      eSim('YOURS', 'Student 20', 'LPA:1$esim$YOURS'),
      eSim('OLD', 'From SIM card to eSIM', 'LPA:1$esim$OLD', '966500000001'),
      numberOf('CARD', '966599999999'),
      numberOf('YOURS', '966512345679'),
      numberOf('MINE', '966512345678'),
    ],
  });
  await answer('order/ORD-1', { attrs: named({ authenticationStatus: 'SUCCESS' }) });
  const { check, setOrderDetails } = await openCheck();
  await check();
  expect(setOrderDetails).toHaveBeenCalledWith([
    expect.objectContaining({
      name: 'Smart 30',
      msisdn: '966512345678',
      activationCode: 'LPA:1$esim$MINE',
    }),
    expect.objectContaining({
      name: 'Student 20',
      msisdn: '966512345679',
      activationCode: 'LPA:1$esim$YOURS',
    }),
    expect.objectContaining({
      name: 'From SIM card to eSIM',
      msisdn: '966500000001',
      activationCode: 'LPA:1$esim$OLD',
    }),
  ]);
});

// A known code is passed on and an unknown one becomes undefined, yet both refusals are final. The
// order's state decides `isOrderOpen` separately: an aborted order gives false, one in processing
// gives true.
test.each([
  ['PersonUnderAge', 'PersonUnderAge', 'CLOSED.ABORTED.ABORTED_BYSERVER', false],
  ['somethingElse', undefined, 'OPEN.PROCESSING', true],
])('an identity that was refused for %s needs no other try', async (...row) => {
  const [code, errorCode, state, isOrderOpen] = row;
  await answer('shopping-carts/CART', cart);
  const attrs = named({ authenticationStatus: 'ERROR', authenticationErrorCode: code });
  await answer('order/ORD-1', { attrs, state });
  const { check, result } = await openCheck();
  expect(await check()).toMatchObject({
    hasError: true,
    isOrderProcessed: false,
    nonFixableErrorInfo: { hasError: true, errorCode, isOrderOpen },
    purchaseOrderId: 'ORD-1',
  });
  // A reset clears even a final refusal.
  await act(async () => result().resetHookStatus());
  expect(result()).toMatchObject({ hasError: false, nonFixableErrorInfo: { hasError: false } });
});

// The failed status has to be noticed before the missing order is, as that alone would look like
// something worth another try.
test('a purchase that has failed is final, and tells of no eSIM', async () => {
  await answer('shopping-carts/CART', { ...cart, productOrder: undefined, status: 'failed' });
  const { check, setOrderDetails } = await openCheck();
  expect(await check()).toMatchObject({ nonFixableErrorInfo: { hasError: true } });
  expect(setOrderDetails).not.toHaveBeenCalled();
});
