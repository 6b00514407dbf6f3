/*
 * Runs the plans hook and the hook for plans that customers put together in one component, against
 * the sandbox back end. The tests follow a plan from its first price through a larger size to the
 * basket, and check that the price shown is the one charged. They also check that a failed price
 * blocks the sale until it has been asked for again.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { useShopPlansByop } from './useShopPlansByop';
import { useShopPlansLogic } from './useShopPlansLogic';

const backEnd = startBackEnd(startSandbox);
const CARTS = 'shopping-carts';
/**
 * The first is put together by the customer; the second is fixed, and so has no pills.
 */
const [FAMILY, SMART] = ['SRV1110002001', 'SRV1110002007'];

const onBuyNowSelection = jest.fn();
// Forgets the calls of the test before, which the check that nothing was sold relies on.
beforeEach(() => jest.clearAllMocks());

/** As the plans page uses both. */
async function open() {
  const options = { language: 'en', translator: (key: string) => key, onBuyNowSelection };
  const screen = await renderHook(
    () => {
      // Only these three come from the plans hook. The loading and error flags that the tests read
      // are those of the other one.
      const { selectedPlan, selectPlan, plans } = useShopPlansLogic(options);
      const byop = useShopPlansByop({
        ...options,
        plan: selectedPlan,
        selectedVarietyId: selectedPlan?.selectedValidityId ?? '',
      });
      return { ...byop, selectedPlan, selectPlan, plans };
    },
    undefined,
    ShopProviders,
  );
  const { result, until } = screen;
  const select = async (id: string) => {
    await until(({ plans }) => plans.length > 0);
    await act(async () => result().selectPlan(id));
    await until((shown) => shown.selectedPlan?.id === id && !shown.isUpdatingBasket);
  };
  // Raises the data by one step and leaves the voice as it is. Without a data pill nothing
  // happens, and the total stays the same.
  const stepUp = () =>
    act(async () => {
      const { selectedPills, updatePill } = result();
      if (selectedPills.data) updatePill(selectedPills.data, 'INCREMENT', 'DATA');
    });
  const settle = () => until(({ isLoading, isUpdatingBasket }) => !isLoading && !isUpdatingBasket);
  return { ...screen, select, stepUp, settle };
}

test('a plan is put together beside those that are fixed, and bought as it was priced', async () => {
  const { result, select, settle, stepUp } = await open();
  await select(FAMILY);
  await settle();
  const smallest = Number(result().totalBasket.value);
  await stepUp();
  await settle();
  // Made a number because toBe compares it strictly with the amount in the basket.
  const total = Number(result().totalBasket.value);
  expect(total).toBeGreaterThan(smallest);

  await act(() => result().addByopPlanToBasket(true, '966500000002'));
  const [{ basketUpdateResponse }] = onBuyNowSelection.mock.lastCall;
  expect(basketUpdateResponse.basket.pricing.taxIncludedAmount.value).toBe(total);
  // Another mix of the same plan is another line of a basket.
  expect(basketUpdateResponse.basket.basketItems[0].description).toMatch(/^\d+ \S+ \+ \d+ \S+$/);
  // The basket is expected to hold the voice first and the data second; toMatchObject minds the
  // order of an array and its length.
  const { selectedPills } = result();
  expect(basketUpdateResponse.basketFromServer.cartItem[0]).toMatchObject({
    product: { id: FAMILY },
    cartItem: [
      { product: { id: selectedPills.voice?.selected.allowance.id } },
      { product: { id: selectedPills.data?.selected.allowance.id } },
    ],
  });

  await select(SMART);
  expect(result()).toMatchObject({ selectedPills: {}, hasBasketError: false });
  // The promise doesn't reject here: a sale that can't be made shows up in hasBasketError alone.
  await act(() => result().addByopPlanToBasket());
  expect(result().hasBasketError).toBe(true);
});

test('what could not be priced is not sold, and can be priced again', async () => {
  const { result, select, settle, stepUp } = await open();
  await select(FAMILY);
  await settle();
  // Told after the first price has come, so the one fault meets the pricing of the next step.
  await backEnd.tell('faults', { path: CARTS, status: 500, times: 1 });
  await stepUp();
  await settle();
  expect(result().hasBasketError).toBe(true);
  await act(() => result().addByopPlanToBasket(true));
  expect(onBuyNowSelection).not.toHaveBeenCalled();
  // Clearing the error also has the mix priced again. The fault is used up by then, so the same
  // sale now goes through.
  await act(async () => result().clearBasketError());
  await settle();
  expect(result().hasBasketError).toBe(false);
  await act(() => result().addByopPlanToBasket(true));
  expect(onBuyNowSelection).toHaveBeenCalledTimes(1);
});
