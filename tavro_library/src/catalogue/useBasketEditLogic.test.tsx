/*
 * Runs the basket screen's logic inside the shop's providers against a sandbox back end, and
 * checks where a customer ends up when requests are slow, refused or lost. `open` renders the hook
 * and adds one product, so each test starts from a quantity of 1. A test then sets faults through
 * `backEnd.tell`, presses buttons, and compares the basket with the calls of `onRefused` and
 * `onProceed`. A fault has to be set just before the request it is meant for, as it is used up
 * after one.
 */
import { act, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { BasketProductType } from '../foundation/values/basket';
import { useBasketEditLogic } from './useBasketEditLogic';
import { useShopBasket } from './useShopBasket';

const backEnd = startBackEnd(startSandbox);
const CARTS = 'shopping-carts';

async function open() {
  const [onRefused, onProceed] = [jest.fn(), jest.fn()];
  const screen = await renderHook(
    () => {
      const { basket } = useContext(ShopBasketContext);
      const { addNewProductToBasket } = useShopBasket('en');
      const logic = useBasketEditLogic({ basket, language: 'en', onRefused, onProceed });
      return { basket, addNewProductToBasket, ...logic };
    },
    undefined,
    ShopProviders,
  );
  await act(() =>
    screen.result().addNewProductToBasket({
      productId: 'SRV1110002005',
      type: BasketProductType.PRODUCT,
      productPriceType: 'MONTHLY',
      productContent: { renditions: [] },
    }),
  );
  // Doesn't wait for the answer: `changeQuantity` returns nothing to await, so the change can
  // still be under way when this ends. The result is read anew for each press, to get the line as
  // it was last drawn.
  const change = (quantity: number) =>
    act(async () => {
      const { basket, changeQuantity } = screen.result();
      const [line] = basket.basketItems;
      if (line) changeQuantity(line, quantity);
    });
  const proceed = () => act(() => screen.result().proceed());
  return { ...screen, change, proceed, onRefused, onProceed };
}

test('goes on to the checkout only with what the server has agreed to', async () => {
  const { result, change, proceed, onProceed, onRefused } = await open();
  await change(2);
  expect(result().isChanging).toBe(true);
  await proceed();
  expect([result().isChanging, onProceed.mock.calls.length]).toEqual([false, 1]);

  await backEnd.tell('faults', {
    path: CARTS,
    status: 409,
    body: { errorCode: 'SCM-011' },
    times: 1,
  });
  await change(3);
  await proceed();
  expect(onRefused.mock.calls).toEqual([['SCM-011']]);
  // The refused 3 falls back to the agreed 2, and the count stays at 1 because the refusal came
  // while `proceed` was waiting.
  expect([result().basket.totalQuantity, onProceed.mock.calls.length]).toEqual([2, 1]);
  // Nothing is under way any more and the refusal has been told, so this press goes on with the 2.
  await proceed();
  expect(onProceed).toHaveBeenCalledTimes(2);
});

test('goes on however long a change takes, unless the basket is closed meanwhile', async () => {
  const slow = { path: CARTS, delay: 300, times: 1 };
  const { result, change, onProceed, unmount } = await open();
  // The four named stay real, so that work which rests on them can still move while `setTimeout`
  // is driven by hand.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  await backEnd.tell('faults', slow);
  await change(2);
  // Not awaited, since `proceed` ends only after the slow change does.
  await act(async () => void result().proceed());
  // Far beyond the 5 seconds of `PATIENCE`, which limit the wait for the check but not the wait
  // for a change.
  await act(async () => jest.advanceTimersByTime(59_000));
  expect(result()).toMatchObject({ isProceeding: true, isChanging: true });
  jest.useRealTimers();
  await act(backEnd.settle);
  expect([result().isProceeding, onProceed.mock.calls.length]).toEqual([false, 1]);

  await backEnd.tell('faults', slow);
  await change(3);
  await act(async () => void result().proceed());
  await act(async () => unmount());
  await act(backEnd.settle);
  // Still the 1 from before: the screen was closed while `proceed` waited, and its `isWanted` then
  // stops it.
  expect(onProceed).toHaveBeenCalledTimes(1);
});

test('a code that was typed or could not be sent is sent before anybody goes on', async () => {
  const { result, proceed, onProceed } = await open();
  const getCode = () => result().promoCode.basketCouponPromo?.code;
  await act(async () => result().promoCode.handleChangeCouponCode('WELCOME10'));
  await backEnd.tell('faults', { path: CARTS, status: 500, times: 1 });
  // An unsent code makes `proceed` submit it and return, here into the 500.
  await proceed();
  expect([result().promoCode.status, getCode()]).toEqual(['error', undefined]);
  // After the failure the code still counts as unsent, so this press sends it again. It doesn't go
  // on yet, so that the customer sees the new total first; the third press does.
  await proceed();
  expect([getCode(), onProceed.mock.calls.length]).toEqual(['WELCOME10', 0]);
  await proceed();
  expect(onProceed).toHaveBeenCalledTimes(1);
});

test('a refusal that was told doesn’t hold up who then goes on', async () => {
  const { result, until, proceed, onProceed, onRefused } = await open();
  await act(() =>
    result().addNewProductToBasket({
      productId: 'SRV1110003001',
      type: BasketProductType.PRODUCT,
      productPriceType: 'ONETIME',
      productContent: { renditions: [] },
    }),
  );
  // One of the two changes is refused and the other delayed, which leaves a moment when the
  // refusal is told but a change is still under way.
  await backEnd.tell('faults', { path: CARTS, status: 409, body: {}, times: 1 });
  await backEnd.tell('faults', { path: CARTS, delay: 100, times: 1 });
  await act(async () => {
    const { basket, changeQuantity } = result();
    for (const line of basket.basketItems) changeQuantity(line, 2);
  });
  await until(() => onRefused.mock.calls.length === 1);
  expect(result().isChanging).toBe(true);
  // `proceed` notes 1 refusal at its start and finds 1 at the end, so none came while it waited
  // and it goes on.
  await proceed();
  expect(onProceed).toHaveBeenCalledTimes(1);
});

describe('quick presses end at what was counted', () => {
  const [MORE, LESS] = [1, -1];
  const SLOW = { path: CARTS, delay: 100, times: 1 };
  const REFUSED = { ...SLOW, status: 409, body: { errorCode: 'SCM-011' } };
  const LOST = { ...SLOW, status: 502, isCarriedOut: true };
  // Each row starts from a quantity of 2: two times more gives 4, and more, less, more gives 3. In
  // the refused rows both presses are undone and told, though the fault is for one request. In the
  // last row the back end carries out the change but answers 502, so 2 + 1 + 1 - 1 gives 3 with no
  // refusal.
  test.each([
    ['', [MORE, MORE], SLOW, 4, 0],
    ['', [MORE, LESS, MORE], SLOW, 3, 0],
    [' where the first is refused', [MORE, LESS], REFUSED, 2, 2],
    [' where one can’t be taken away', [LESS, MORE], REFUSED, 2, 2],
    [' where an answer is lost', [MORE, MORE, LESS], LOST, 3, 0],
  ])('also before they are drawn%s: %j', async (_when, steps, fault, quantity, refusals) => {
    const { result, change, onRefused } = await open();
    const price = () => Number(result().basket.pricing.taxIncludedAmount.value);
    // The price of a single unit, read while the quantity is still 1.
    const one = price();
    await change(2);
    await act(backEnd.settle);
    // Kept as it is for the whole loop: with two times more, both presses ask for 3, and the total
    // of 4 shows that each counts as a step from the line it was pressed on.
    const [line] = result().basket.basketItems;
    if (!line) throw new Error('The basket is empty');
    await backEnd.tell('faults', fault);
    // The buttons still show what was, though the basket knows more already.
    for (const step of steps)
      await act(async () => result().changeQuantity(line, line.quantity + step));
    await act(backEnd.settle);
    expect(result().basket.totalQuantity).toBe(quantity);
    // To one decimal, that is within 0.05, as multiplied prices needn't match exactly.
    expect(price()).toBeCloseTo(quantity * one, 1);
    expect(onRefused).toHaveBeenCalledTimes(refusals);
  });
});

test('more is offered only of what the basket can add', async () => {
  const { result } = await open();
  await act(() =>
    result().addNewProductToBasket({
      productId: 'SRV1110210010',
      productParentId: 'SRV1110210000',
      type: BasketProductType.BUNDLE,
      productContent: { renditions: [] },
    }),
  );
  const { basket, getMaxQuantity } = result();
  // `undefined` means no limit. The bundle's line can't get another unit here, so its limit is the
  // 1 it has.
  expect(basket.basketItems.map(getMaxQuantity)).toEqual([undefined, 1]);
});

test('a basket that can not be emptied is full again, with a word, unless its cart is gone', async () => {
  const { result, onRefused } = await open();
  await backEnd.tell('faults', { path: CARTS, status: 500, times: 1 });
  await act(async () => result().clear());
  await act(backEnd.settle);
  expect(result().basket.totalQuantity).toBe(1);
  // Told once and without a code, since the reason of a plain 500 is none of the basket's message
  // codes.
  expect(onRefused.mock.calls).toEqual([[undefined]]);
  await backEnd.tell('faults', { path: CARTS, status: 404, times: 1 });
  await act(async () => result().clear());
  await act(backEnd.settle);
  // A 404 means that there is no cart left to empty, so the basket ends up empty and without an id
  // instead of being filled again.
  expect(result()).toMatchObject({ canProceed: false, basket: { id: '' } });
});
