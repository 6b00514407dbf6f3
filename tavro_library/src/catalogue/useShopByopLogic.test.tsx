/*
 * These tests run the plan builder hook against a sandbox server, from loading the product to
 * buying it. `open` fetches the bundle as a guest, renders the hook with the eSIM variant and
 * returns helpers that step a size, wait for the price and read what is shown. A step changes the
 * marked size first and the price follows by a cart call, so a test settles before it reads
 * totals. The callbacks are mocks shared by the whole module and are cleared before each test.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import type { ModeUpdatePillEnum } from '../foundation/values/allowances';
import { fetchProduct } from './fetchProduct';
import { useShopByopLogic } from './useShopByopLogic';

const backEnd = startBackEnd(startSandbox);
const CARTS = 'shopping-carts';
const [OWN_MIX, SIM, ESIM] = ['SRV1110010012', 'BND1000001', 'BND1000003'];

const onBuyNowSelection = jest.fn();
const onAddToCartSelection = jest.fn();
// The two callbacks outlive a test, so without this `not.toHaveBeenCalled` and `lastCall` would
// see calls from an earlier one.
beforeEach(() => jest.clearAllMocks());

async function open() {
  const productCatalog = await fetchProduct(
    { productId: OWN_MIX, language: 'en' },
    { isUserAuthenticated: false, isStockManaged: false, hasGameRewards: false },
  );
  // The argument of the rendered function is the variant, so `rerender(SIM)` later changes the
  // kind of SIM and nothing else.
  const screen = await renderHook(
    (variantIdSelected: string) =>
      useShopByopLogic({
        productCatalog,
        variantIdSelected,
        language: 'en',
        translator: (key) => key,
        onBuyNowSelection,
        onAddToCartSelection,
      }),
    ESIM,
    ShopProviders,
  );
  // Both flags have to be down: after a change of size or validity the product is no longer
  // loading while its price is still on the way.
  const settle = () => screen.until((shown) => !shown.isLoading && !shown.isUpdatingBasket);
  // Gives what `updatePill` answers: true when the size moved, false when there is no further size
  // that way. Before the plan has loaded there is no pill, and the step gives undefined.
  const step = (kind: 'data' | 'voice', mode: `${ModeUpdatePillEnum}`) =>
    act(async () => {
      const pill = screen.result().selectedPills[kind];
      return pill && screen.result().updatePill(pill, mode, kind === 'data' ? 'DATA' : 'VOICE');
    });
  /** The sizes that are marked, and the total. */
  const getShown = () => {
    // Reads the latest render at each call, so values kept from an earlier `getShown` can be
    // compared with later ones.
    const { selectedPills, totalBasket } = screen.result();
    const { data, voice } = selectedPills;
    return [data?.selected.allowance.value, voice?.selected.allowance.value, totalBasket.value];
  };
  return { ...screen, settle, step, getShown };
}

/**
 * Adds 15 percent and rounds to two decimals: 75 becomes 8625 / 100 = 86.25.
 */
const withVat = (price: number) => Math.round(price * 115) / 100;

test('the price follows each step, and what was priced is what is bought', async () => {
  const { result, settle, step, getShown, rerender, until } = await open();
  // Before anything has loaded no size is marked and the total is the text '0'; a priced total is
  // a number.
  expect(getShown()).toEqual([undefined, undefined, '0']);
  // The function itself is handed to `expect`, which calls it. Nothing is priced yet, so it
  // refuses instead of describing a gift without a price.
  expect(result().getProductInfoForGift).toThrow('Mandatory');
  await settle();
  expect(getShown()).toEqual([10, 100, withVat(35 + 15)]);
  await until(({ extras }) => extras !== undefined);
  expect(result().extras).toMatchObject([{ content: { title: expect.any(String) } }]);

  // The plan opens on its smallest data size, so a step down is refused and the next step up goes
  // from 10 to 30.
  expect(await step('data', 'DECREMENT')).toBe(false);
  expect(await step('data', 'INCREMENT')).toBe(true);
  await settle();
  expect(getShown()).toEqual([30, 100, withVat(60 + 15)]);

  // The second validity is the week. It has sizes and prices of its own, which is why 30 for 60
  // turns into 3 for 15.
  const [, week] = result().validities ?? [];
  await act(async () => week && result().updateValidity(week));
  expect(result()).toMatchObject({ isUpdatingBasket: true, isLoading: false });
  await settle();
  await step('voice', 'INCREMENT');
  await settle();
  expect(getShown()).toEqual([3, 100, withVat(15 + 10)]);
  expect(result().selectedValidity?.value.value).toBe('7');

  // A card has to be delivered.
  await rerender(SIM);
  // Another variant changes the cart, so a new price is asked for although no size moved. The card
  // adds 15, and 25 becomes 40 before tax.
  expect(result().isUpdatingBasket).toBe(true);
  await settle();
  expect(getShown()).toEqual([3, 100, withVat(15 + 10 + 15)]);

  expect(result().getProductInfoForGift()).toMatchObject({
    productId: SIM,
    productParentId: OWN_MIX,
    totalPrice: { unitType: 'SAR', value: withVat(40) },
  });
  await act(() => result().addByopToBasket(true));
  // Buying now answers with a basket of its own, whose total has to equal the one shown before the
  // purchase.
  const [{ basketId, basketUpdateResponse }] = onBuyNowSelection.mock.lastCall;
  expect(basketId).toBeTruthy();
  expect(basketUpdateResponse.basket.pricing.taxIncludedAmount.value).toBe(withVat(40));
  const [bought] = basketUpdateResponse.basketFromServer.cartItem;
  expect(bought).toMatchObject({
    product: { id: OWN_MIX },
    cartItem: [
      { product: { id: SIM } },
      { cartItem: [{ product: { id: 'SRV1110010121' } }, { product: { id: 'SRV1110010132' } }] },
    ],
  });
});

test('quick steps with slow answers end in one truth, without a call for each of them', async () => {
  const { result, settle, step, getShown } = await open();
  await settle();
  const before = (await backEnd.getCalls(CARTS)).length;
  // Holds back one cart answer, so that the three steps below happen while the first one is still
  // being priced.
  await backEnd.tell('faults', { path: CARTS, delay: 100, times: 1 });
  await step('data', 'INCREMENT');
  await backEnd.waitForCall(CARTS);
  await step('voice', 'INCREMENT');
  await step('data', 'INCREMENT');
  await step('voice', 'INCREMENT');
  expect(result()).toMatchObject({ isUpdatingBasket: true });
  // What is shown has no price yet, so nothing may be sold at this point.
  await act(() => result().addByopToBasket());
  expect(onAddToCartSelection).not.toHaveBeenCalled();
  await settle();
  expect(getShown()).toEqual([60, 600, withVat(90 + 45)]);
  // One call for the first step and one for where the steps ended, 60 and 600. The sizes in
  // between are not priced.
  expect(await backEnd.getCalls(CARTS)).toHaveLength(before + 2);
});

test('a step that can not be priced is taken back, and can be tried again', async () => {
  const { result, settle, step, getShown } = await open();
  await settle();
  await step('voice', 'INCREMENT');
  await settle();
  // The last state with a price, data 10 and voice 300, to which the refused step has to return.
  const priced = getShown();
  // The refused round comes first and its fault counts for one call, so the second round repeats
  // the same step and gets its price.
  for (const isRefused of [true, false]) {
    if (isRefused) await backEnd.tell('faults', { path: CARTS, status: 500, times: 1 });
    await step('data', 'INCREMENT');
    await settle();
    expect(result().hasBasketError).toBe(isRefused);
    expect(getShown()).toEqual(isRefused ? priced : [30, 300, withVat(60 + 30)]);
  }
  await act(() => result().addByopToBasket());
  expect(onAddToCartSelection).toHaveBeenCalledWith(expect.any(String));
});

test.each([['offers/SRV1110010002'], ['offers/browse']])(
  'a plan whose %s can not be had says so, until it can',
  async (path) => {
    // Set before `open`, because the hook asks for the plan as soon as it is rendered.
    await backEnd.tell('faults', { path, status: 500, times: 1 });
    const { result, settle, getShown } = await open();
    await settle();
    expect(result()).toMatchObject({ hasProductError: true, hasBasketError: false });
    await act(async () => result().reload());
    await settle();
    expect(result().hasProductError).toBe(false);
    expect(getShown()).toEqual([10, 100, withVat(50)]);
  },
);
