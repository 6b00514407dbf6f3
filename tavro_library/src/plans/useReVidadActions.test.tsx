/*
 * Presses the buttons of useReVidadActions against a sandbox back end, and checks both what the
 * hook returns and which requests arrived. `plan` makes product data with one action, `draw`
 * renders the hook for it with mocked callbacks, and `run` presses a button inside act. Faults
 * decide whether a request that gets an error was carried out all the same. The renewal tests turn
 * on that difference: they press again and count the submits.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useShopBasket } from '../catalogue/useShopBasket';
import { fetchAccountProducts } from '../foundation/calls/account';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession, selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { ActionButtonIdEnum } from '../foundation/values/plans';
import type { AccountProduct } from './accountProducts';
import { loadAccountPlans } from './loadAccountPlans';
import { getProductInfoActionsData, type ProductInfoActionsData } from './productInfo';
import { useReVidadActions } from './useReVidadActions';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000001'));
afterEach(signOut);

const { AutoRenew, BuyAgain, Play } = ActionButtonIdEnum;

const handleReload = jest.fn();
const autoRenewSuccessCallback = jest.fn();
const buyAgainCallback = jest.fn();
// The mocks are shared by the whole file, and counts such as toHaveBeenCalledTimes(1) hold only
// when they start from zero.
beforeEach(() => jest.clearAllMocks());

/**
 * One action is offered, and it is active. `more` is spread last, so it can replace any default,
 * the list of actions included.
 */
const plan = (
  id: string,
  instanceId: string,
  action: ActionButtonIdEnum,
  more: Partial<ProductInfoActionsData> = {},
): ProductInfoActionsData => ({
  id,
  instanceId,
  isPlan: true,
  isSubscriptionLevel: false,
  recurringPeriodType: 'MONTHLY',
  actions: [{ id: action, label: '', isActive: true }],
  ...more,
});

const FAMILY = plan('SRV1110002001', 'PRD-1001', AutoRenew);
const GULF = plan('SRV1110002003', 'PRD-1003', Play);

async function draw(productInfo: ProductInfoActionsData) {
  const callbacks = { handleReload, autoRenewSuccessCallback, buyAgainCallback };
  const { result, rerender } = await renderHook(
    useReVidadActions,
    { language: 'en', productInfo, ...callbacks },
    SessionProvider,
  );
  // Reads `result()` at the press, so a later press uses the handler of the latest render.
  const run = (id: ActionButtonIdEnum) => act(() => result().handleReVidadAction(id));
  return {
    result,
    run,
    // Draws the same hook again with other product data, so the statuses it holds are kept.
    show: (plan: ProductInfoActionsData) =>
      rerender({ language: 'en', productInfo: plan, ...callbacks }),
  };
}

test('the renewal is switched, once, though the answer is lost until the second try', async () => {
  const { result, run } = await draw(FAMILY);
  // The back end switches the renewal, yet the app sees a 502.
  await backEnd.tell('faults', { path: 'checkout/submit', status: 502, isCarriedOut: true });
  // With a request for the cart failing as well, the first press can't learn that the submit went
  // through, and ends as an error.
  await backEnd.tell('faults', { path: 'shopping-carts/', status: 500, times: 1 });
  await run(AutoRenew);
  expect(result().actionsError[AutoRenew]).toBe(true);
  expect(handleReload).not.toHaveBeenCalled();

  await run(AutoRenew);
  expect(result().actionsError[AutoRenew]).toBe(false);
  expect(handleReload).toHaveBeenCalledTimes(1);
  expect(autoRenewSuccessCallback).toHaveBeenCalledTimes(1);
  // The second press reports success without submitting again: it finds that the change was
  // already made.
  expect(await backEnd.getCalls('checkout/submit')).toHaveLength(1);
});

test('a renewal is switched anew by who wants the same much later', async () => {
  const { run } = await draw(FAMILY);
  await backEnd.tell('faults', { path: 'checkout/submit', status: 502, isCarriedOut: true });
  await backEnd.tell('faults', { path: 'shopping-carts/', status: 500, times: 1 });
  await run(AutoRenew);
  // The argument is worked out when the spy is in place but still calls through, so the mocked
  // time is the real one plus 3,600,000 ms, an hour. After that long the same wish is a new change
  // and is submitted a second time.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await run(AutoRenew);
  now.mockRestore();
  expect(await backEnd.getCalls('checkout/submit')).toHaveLength(2);
});

test.each([
  ['was carried out', true],
  ['never arrived', false],
])('a plan that is switched on renews, after a switch to off that %s', async (_, isCarriedOut) => {
  // Asks the back end itself whether the plan renews, since the hook can't know what became of a
  // lost request.
  const renews = async () => {
    await backEnd.tell('clock', { forward: 5 });
    const { accountId } = getSession();
    const answer = await requireAnswer(
      fetchAccountProducts<AccountProduct>({ accountId, type: ['groupOffer'] }),
    );
    return answer?.products.find(({ id }) => id === FAMILY.instanceId)?.autoRenew;
  };
  await backEnd.tell('faults', { path: 'checkout/submit', status: 502, isCarriedOut, times: 1 });
  await backEnd.tell('faults', { path: 'shopping-carts/', status: 500, times: 1 });
  const { result, run, show } = await draw(FAMILY);
  await run(AutoRenew);
  expect(result().actionsError[AutoRenew]).toBe(true);
  // A switch to off that was carried out leaves the renewal off; one that never arrived leaves it
  // on.
  expect(await renews()).toBe(!isCarriedOut);

  // The home has loaded the plans again.
  await show({ ...FAMILY, actions: [{ id: AutoRenew, label: '', isActive: false }] });
  // The plan is now shown as not renewing, so this press wishes for 'on'. That is the opposite of
  // the failed press and not a repetition of it, and must hold whatever became of the first.
  await run(AutoRenew);
  expect(autoRenewSuccessCallback).toHaveBeenCalledTimes(1);
  expect(await renews()).toBe(true);
  // What never arrived can't arrive any more.
  const withdrawn = (await backEnd.getCalls()).find(({ method }) => method === 'DELETE');
  // A cart that was carried out can no longer be deleted and gives 409; one that wasn't is deleted
  // with 204.
  expect(withdrawn?.status).toBe(isCarriedOut ? 409 : 204);
});

test('two presses switch the renewal once', async () => {
  const { result } = await draw(FAMILY);
  const press = () => result().handleReVidadAction(AutoRenew);
  // Both presses start before the hook renders again, so a guard that read rendered state would
  // let the second one through.
  await act(() => Promise.all([press(), press()]));
  expect(autoRenewSuccessCallback).toHaveBeenCalledTimes(1);
  expect(await backEnd.getCalls('checkout/submit')).toHaveLength(1);
});

test('each purchase gets a basket of its own, for the number that is signed in', async () => {
  // A line is selected, but the cart below must name the number that signed in, which ends in
  // 0001.
  selectAccountOrSubscription('SUB-0002');
  const student = plan('SRV1110002005', 'PRD-1005', BuyAgain, { isSubscriptionLevel: true });
  const { run } = await draw(student);
  await run(BuyAgain);
  await run(BuyAgain);
  const ids = buyAgainCallback.mock.calls.map(([{ basketId }]) => basketId);
  expect(new Set(ids).size).toBe(2);
  const [cart] = await backEnd.getCalls('shopping-carts');
  expect(cart?.body).toMatchObject({
    type: 'buynow',
    cartItem: [{ product: { relatedEntity: [{ id: '966500000001', type: 'msisdn' }] } }],
  });
});

test('what is bought again can be paid for though its cart can not be read', async () => {
  const { run } = await draw(plan('SRV1110002005', 'PRD-1005', BuyAgain));
  await run(BuyAgain);
  const [{ basketId, basketData }] = buyAgainCallback.mock.lastCall;
  // Set after the purchase and for GET alone, so the cart can still be changed but not read. The
  // checkout has to live on the `basketData` that the callback handed over.
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500 });
  const checkout = await renderHook(
    () => useShopBasket('en', { basketBuyNowId: basketId, basketData }),
    undefined,
    ShopProviders,
  );
  await act(() => checkout.result().updateBasketPaymentMethod('CC'));
  expect(checkout.result().basket.payment?.paymentMethod).toBe('CC');
});

test('a plan that was put together is bought again in its sizes, at its price', async () => {
  const flags = { isOutOfScope: false, isTvr3824Enabled: false };
  const context = { session: getSession(), flags, language: 'en', translator: String };
  const { plans } = await loadAccountPlans(context, () => {});
  // The `name` of a loaded plan holds the id of its offer, here 'SRV1110002001'.
  const plan = plans.find(({ name }) => name === FAMILY.id);
  if (!plan) throw new Error('There is no such plan');
  // Uses the real mapping instead of `plan`, because sizes and price come from the loaded plan.
  const { run } = await draw(getProductInfoActionsData(plan, true));
  await run(BuyAgain);
  const [{ basketData }] = buyAgainCallback.mock.lastCall ?? [];
  expect(basketData.basket.pricing.taxIncludedAmount.value).toBe(plan.purchasePrice);
});

test('a plan is started, also when the answer is lost', async () => {
  // The start happens although its answer is a 502. Unlike the first press of a renewal above,
  // this ends as a success within one press.
  await backEnd.tell('faults', { path: 'activate', status: 502, isCarriedOut: true });
  const { result, run } = await draw(GULF);
  await run(Play);
  expect(result().actionsError[Play]).toBe(false);
  expect(handleReload).toHaveBeenCalledTimes(1);
  expect((await backEnd.getCalls('activate'))[0]?.body).toEqual({
    id: 'PRD-1003',
    name: 'SRV1110002003',
    type: 'groupOffer',
  });
});

test("a line's plan is started for the number of that line", async () => {
  selectAccountOrSubscription('SUB-0002');
  const { run } = await draw({ ...GULF, isSubscriptionLevel: true });
  await run(Play);
  const [call] = await backEnd.getCalls('activate');
  // At the level of a line, the query, the offer type and the number all differ from a start for
  // the account.
  expect(call?.query).toContain('type=subscription');
  expect(call?.body).toMatchObject({
    type: 'subscriptionOffer',
    relatedEntity: { publicIdentifier: '966500000002' },
  });
});

// In turn: no instance id, no recurring period, a plan that doesn't offer Play, and a Play without
// instance id. The last column says whether the error outlives resetActions, which holds for Play
// alone.
test.each([
  [AutoRenew, { ...FAMILY, instanceId: '' }, false],
  [BuyAgain, { ...FAMILY, recurringPeriodType: undefined }, false],
  [Play, FAMILY, true],
  [Play, { ...GULF, instanceId: '' }, true],
])('%s without what it needs fails unasked', async (id, productInfo, staysFailed) => {
  const { result, run } = await draw(productInfo as ProductInfoActionsData);
  // Counted after drawing, so an equal count below proves that the press sent nothing.
  const before = (await backEnd.getCalls()).length;
  await run(id);
  expect(result().actionsError[id]).toBe(true);
  expect(await backEnd.getCalls()).toHaveLength(before);
  await act(async () => result().resetActions());
  expect(result().actionsError[id]).toBe(staysFailed);
});
