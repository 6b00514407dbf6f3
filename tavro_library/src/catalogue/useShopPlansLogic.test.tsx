/*
 * Runs the plans hook against the sandbox back end and follows a plan from the list to the basket.
 * The tests cover the price of a chosen period, answers that come late, trying again after a
 * failure at each stage of loading, and the change from guest to customer. Faults and delays are
 * told to the back end for a single request, so that the one after it succeeds.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useShopPlansLogic } from './useShopPlansLogic';

const backEnd = startBackEnd(startSandbox);
const CALLS = 'SRV1110002004';
const STUDENT = 'SRV1110002005';
const SMART = 'SRV1110002007';
const TRAVEL = 'SRV1110002101';
/**
 * Another period of the travel plan, not a plan of its own: the list has the plan under the id of
 * its first period.
 */
const TRAVEL_30_DAYS = 'SRV1110002103';

const onBuyNowSelection = jest.fn();
const onAddToCartSelection = jest.fn();
beforeEach(() => jest.clearAllMocks());
// Keeps a customer who signed in during one test from being there in the next, which counts on a
// guest.
afterEach(signOut);

/**
 * The language is the argument of the hook, so a test can change it with rerender and keep the
 * state. It is widened to string because 'en' alone would allow no other.
 */
const open = () =>
  renderHook(
    (language: string) =>
      useShopPlansLogic({
        language,
        translator: (key) => key,
        onBuyNowSelection,
        onAddToCartSelection,
      }),
    'en' as string,
    ShopProviders,
  );
type Screen = Awaited<ReturnType<typeof open>>;

/**
 * Waits for the card itself, not just for the id: selectedPlan is undefined until the allowances
 * have come.
 */
const select = async ({ result, until }: Screen, id: string) => {
  await until(({ plans }) => plans.length > 0);
  await act(async () => result().selectPlan(id));
  await until(({ selectedPlan }) => selectedPlan?.id === id);
};

test('what is marked is what is priced and bought, for the chosen time and line', async () => {
  await signIn(backEnd, '966500000001');
  const screen = await open();
  const { result, until } = screen;
  await until(({ selectedPlan }) => selectedPlan !== undefined);
  // Nothing has been chosen yet, so this is the plan that the hook picks by itself.
  expect(result().selectedPlan?.id).toBe(result().plans[0]?.id);

  await select(screen, TRAVEL);
  expect(result().selectedPlan).toMatchObject({
    mainAllowances: [{ allowanceType: 'Data', planValue: { value: 5 } }],
    price: { value: 69, taxIncludedValue: 79.35 },
  });
  await act(async () => result().onValidityChange(TRAVEL_30_DAYS));
  const shown = result().plans.find(({ id }) => id === TRAVEL);
  // The card and its entry in the list must agree: both go from 69 to 119 with the longer period.
  expect([result().selectedPlan?.price.value, shown?.price.value]).toEqual([119, 119]);

  await act(() => result().addPlanToBasket(true, '966500000002'));
  // The fallback lets a missing call fail at the check of basketId rather than while taking the
  // arguments apart.
  const [{ basketId, basketUpdateResponse }] = onBuyNowSelection.mock.calls[0] ?? [{}];
  expect(basketId).toBeTruthy();
  // The amount with tax for the 30 days: 119 × 1.15 = 136.85, just as 69 × 1.15 = 79.35 above.
  expect(basketUpdateResponse.basket.pricing.taxIncludedAmount.value).toBe(136.85);
  // What is sent names the chosen period, not the plan in the list, and the line that was handed
  // over.
  const [created] = await backEnd.getCalls('shopping-carts');
  expect(created?.body).toMatchObject({
    type: 'buynow',
    cartItem: [{ product: { id: TRAVEL_30_DAYS, relatedEntity: [{ id: '966500000002' }] } }],
  });

  // Another plan starts with its own first period.
  await select(screen, SMART);
  // Leaving for another plan dropped the 30 days, so coming back starts at the first period again.
  await select(screen, TRAVEL);
  expect(result().selectedPlan?.selectedValidityId).toBe(TRAVEL);
});

test('a plan is there only with its own allowances, however late those of another come', async () => {
  const screen = await open();
  const { result, until } = screen;
  await until(({ selectedPlan }) => selectedPlan !== undefined);
  await backEnd.tell('faults', { path: STUDENT, delay: 150, times: 1 });
  await act(async () => result().selectPlan(STUDENT));
  // While the details are delayed there is no plan at all, rather than the one shown before.
  expect(result().selectedPlan).toBeUndefined();
  // Rejected before any request is made, which the empty list of calls at the end confirms.
  await expect(result().addPlanToBasket()).rejects.toThrow('An unexpected error');
  await select(screen, CALLS);
  // Lets the late answer for the student plan arrive before the check; otherwise the test could
  // pass merely because it was still on its way.
  await act(backEnd.settle);
  expect(result()).toMatchObject({
    selectedPlanId: CALLS,
    selectedPlan: { id: CALLS, mainAllowances: [{ isUnlimited: true }] },
  });
  expect(await backEnd.getCalls('shopping-carts')).toEqual([]);
});

// Each row breaks one stage, in the order in which they load. The path offers/SRV meets the
// request for a single plan, and offers/browse the one for the list.
test.each([
  ['the categories', 'products/categories', 'hasCategoriesError'],
  ['the plans', 'offers/browse', 'hasProductsError'],
  ['the plan', 'offers/SRV', 'hasProductError'],
  ['its allowances', 'product-catalog/product', 'hasAllowanceError'],
] as const)('when %s fail, trying again goes on from there', async (_what, path, flag) => {
  const screen = await open();
  const { result, until } = screen;
  await until(({ selectedPlan }) => selectedPlan !== undefined);
  // Told once everything has loaded, so the fault meets the next request and not the first.
  await backEnd.tell('faults', { path, status: 500, times: 1 });
  // Another language asks for everything again; another plan only for what is in it.
  if (flag === 'hasCategoriesError' || flag === 'hasProductsError') await screen.rerender('ar');
  else await act(async () => result().selectPlan(SMART));
  await until(({ error }) => error[flag]);
  expect(result().selectedPlan).toBeUndefined();
  await act(async () => result().reload());
  await until(({ selectedPlan }) => selectedPlan !== undefined);
  // No flag may be left over from any stage, not just the one that failed.
  expect(Object.values(result().error)).not.toContain(true);
});

test('who signs in is offered the plans of customers', async () => {
  const { result, until } = await open();
  const titles = () => result().plans.map(({ title }) => title);
  await until(({ plans }) => plans.length > 0);
  expect(titles()).toContain('Welcome 15');
  await act(() => signIn(backEnd, '966500000001'));
  // Both are needed: isLoading is also false before a request has started, when the list is still
  // empty.
  await until(({ isLoading, plans }) => !isLoading && plans.length > 0);
  expect(titles()).not.toContain('Welcome 15');
  expect(titles()).toContain('World travel');
});

test('plans are measured by the most that any of them gives', async () => {
  const { result, until } = await open();
  // Before there are plans the answer is undefined, not a maximum of 0.
  expect(result().calculateMaxAllowanceValue('data')).toBeUndefined();
  await until(({ plans }) => plans.length > 0);
  // Asked for in lower case and found as 'Data', since case is ignored.
  expect(result().calculateMaxAllowanceValue('data')).toMatchObject({ type: 'Data', maximum: 200 });
  expect(result().calculateMaxAllowanceValue('voice')?.maximum).toBe(1000);
});
