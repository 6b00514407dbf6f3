/*
 * Runs useReVidadLogic, which gives the plans and add-ons of a selection, against a sandbox back
 * end, from the first load to the quiet refresh after a change. Faults make chosen requests slow,
 * empty or broken, which shows what part of the result waits for which request and what remains
 * when one fails. `loadHome` signs in, selects, draws and waits until all is there; tests of the
 * states in between use `openHome` or `drawHome` and do their own waiting. Refreshes hang on
 * timers, which those tests fake and advance by hand.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { TypePillEnum } from '../foundation/values/allowances';
import type { AccountPlan } from './accountPlans';
import { activateAccountProduct } from './activateAccountProduct';
import { notePlanChange, planChanges } from '../foundation/holders/planChanges';
import { preloadAccountPlans, preloadAccountProducts } from './preloadAccountPlans';
import { useReVidadLogic } from './useReVidadLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const ADMIN = '966500000001';
const ACCOUNT = 'ACC-1001';
const LINE = 'SUB-0002';

const onLoadingStart = jest.fn();
const onLoadingDone = jest.fn();
beforeEach(() => jest.clearAllMocks());

const drawHome = () =>
  renderHook(
    useReVidadLogic,
    { language: 'en', translator: (key: string) => key, onLoadingStart, onLoadingDone },
    SessionProvider,
  );

/**
 * The order matters: signed in and selected before drawing, the hook has its selection from the
 * first render.
 */
async function openHome(selection: string) {
  await signIn(backEnd, ADMIN);
  selectAccountOrSubscription(selection);
  return drawHome();
}

/**
 * Plans and their details finish separately, so both flags must be down.
 */
const isComplete = ({ isLoading, areDetailsLoading }: ReturnType<typeof useReVidadLogic>) =>
  !isLoading && !areDetailsLoading;

async function loadHome(selection: string) {
  const home = await openHome(selection);
  await home.until(isComplete);
  return home;
}

const namesOf = (products: { commercialName?: string }[]) =>
  products.map(({ commercialName }) => commercialName);

/**
 * Users are listed under the entry of the type 'used'. A plan without such an entry gives an empty
 * list, and a missing plan gives undefined.
 */
const getUsers = (plan?: AccountPlan) =>
  plan?.extras?.flatMap((entry) =>
    entry.type === TypePillEnum.used ? (entry.extras ?? []).map(({ alias }) => alias) : [],
  );

test('the account shows the plans that its lines share, and which line used how much', async () => {
  const { result } = await loadHome(ACCOUNT);
  const { plans, addons, productOffersArray } = result();
  expect(namesOf(plans)).toEqual(['Family', 'Weekend data', 'Gulf travel']);
  expect(namesOf(addons)).toEqual(['Gulf roaming data', 'Music for a month']);
  expect(productOffersArray[0]).toEqual({
    productOfferId: 'SRV1110002001',
    instanceId: 'PRD-1001',
  });

  const [family] = plans;
  expect(family?.pills).toMatchObject([
    { type: 'available', data: { maxValue: 100 }, voice: { maxValue: 500 } },
    { type: 'used', data: { maxValue: 100 }, voice: { maxValue: 500 } },
  ]);
  // What is left and what is used must add up to the 500 minutes of the plan. With 0 digits
  // toBeCloseTo allows a difference below 0.5, which leaves room for rounded amounts.
  const [left, used] = family?.pills ?? [];
  expect(Number(left?.voice?.amount) + Number(used?.voice?.amount)).toBeCloseTo(500, 0);
  expect(getUsers(family)).toEqual(['Noura', 'Faisal', 'Tablet']);
  expect(family?.details?.content?.title).toBe('Family');
  expect(family?.extras?.[0]?.extras).toMatchObject([
    { content: { title: 'Social media' } },
    { content: { title: 'Calls abroad' } },
    { content: { title: 'Text messages' } },
  ]);
});

test('a line shows its share of them, and its own plans', async () => {
  const { result } = await loadHome(LINE);
  const { plans, addons } = result();
  expect(namesOf(plans)).toEqual(['Family', 'Weekend data', 'Gulf travel', 'Student 20']);
  expect(namesOf(addons)).toContain('Extra minutes');
  // The line may use 30 of the family plan's data, where the account sees the full 100.
  expect(plans[0]?.pills?.[0]?.data).toMatchObject({ maxValue: 30 });
  expect(getUsers(plans[0])).toEqual([]);
});

const NO_ERRORS = {
  hasPlansError: false,
  hasUsageError: false,
  hasDetailsError: false,
  hasAddonsError: false,
  hasUsageBySubError: false,
};
/**
 * Missing usage marks the add-ons as failed too, though those that could be loaded are still
 * shown. The account and a line report it under different flags.
 */
const usageError = { hasUsageError: true, hasAddonsError: true };
const lineUsageError = { hasUsageBySubError: true, hasAddonsError: true };

// The columns are the label, the selection, the requests that fail, the flags expected beyond
// NO_ERRORS, and the numbers of plans and add-ons still shown. Failed orders raise no flag at all,
// and failed content costs only the details.
test.each([
  ['products', ACCOUNT, ['type=groupOffer'], { hasPlansError: true }, 0, 0],
  ['usage', ACCOUNT, ['buckets'], usageError, 0, 2],
  ['usage', LINE, ['buckets'], lineUsageError, 0, 3],
  ['content', ACCOUNT, ['product-catalog'], { hasDetailsError: true }, 3, 2],
  [
    'usage and content',
    ACCOUNT,
    ['buckets', 'product-catalog'],
    { ...usageError, hasDetailsError: true },
    0,
    2,
  ],
  ['orders', ACCOUNT, ['setRecurrence'], {}, 3, 2],
])(
  'without %s, %s says so, shows the rest, and is whole after a reload',
  async (_what, selection, paths, errors, plansCount, addonsCount) => {
    // A fault holds for one request per path, so the reload further down finds everything working.
    for (const path of paths) await backEnd.tell('faults', { path, status: 500, times: 1 });
    const home = await loadHome(selection);
    const { error, plans, addons } = home.result();
    expect(error).toEqual({ ...NO_ERRORS, ...errors });
    expect([plans.length, addons.length]).toEqual([plansCount, addonsCount]);

    await act(async () => home.result().reload());
    // The reload clears the errors and shows loading at once, before any new answer is in.
    expect(home.result()).toMatchObject({ isLoading: true, error: NO_ERRORS });
    await home.until(isComplete);
    expect(home.result().error).toEqual(NO_ERRORS);
    expect(home.result().plans.length).toBeGreaterThan(2);
    // Once for the first load and once for the reload.
    expect(onLoadingStart).toHaveBeenCalledTimes(2);
    expect(onLoadingDone).toHaveBeenCalledTimes(2);
  },
);

const AUTO_RENEW = { id: 'autoRenew', isPending: true };

test('plans wait neither for the catalogue nor for open orders', async () => {
  // An open order that names the plan's instance and carries `setRecurrence` marks its renewal as
  // pending.
  const order = {
    productOffering: { id: 'SRV1110002001' },
    product: {
      productCharacteristics: [
        { name: 'offerInstanceId', value: 'PRD-1001' },
        { name: 'setRecurrence', value: 'DISABLE' },
      ],
    },
  };
  const body = { orderItems: [{ item: order }] };
  // The delays put the answers in a known order: plans first, open orders after 200 ms, catalogue
  // content after 400 ms.
  await backEnd.tell('faults', { path: 'setRecurrence', delay: 200, status: 200, body });
  await backEnd.tell('faults', { path: 'product-catalog', delay: 400 });
  const home = await openHome(ACCOUNT);
  await home.until(({ isLoading }) => !isLoading);
  const getFamily = () => home.result().plans[0];
  // The plans already have their usage here, but neither content nor a pending mark.
  expect(home.result()).toMatchObject({ areDetailsLoading: true, error: NO_ERRORS });
  expect(getFamily()).toMatchObject({ pills: [{ type: 'available' }, { type: 'used' }] });
  expect(getFamily()?.actions).not.toContainEqual(expect.objectContaining(AUTO_RENEW));

  // The mark arrives while the slower catalogue is still out, which the missing details below
  // confirm.
  await home.until(({ plans }) => plans[0]?.actions.some(({ isPending }) => isPending) === true);
  expect(getFamily()?.details).toBeUndefined();
  await home.until(isComplete);
  expect(getFamily()?.details?.content?.title).toBe('Family');
  // Loading is reported as done when the plans are there; the parts that follow don't report it
  // again.
  expect(onLoadingDone).toHaveBeenCalledTimes(1);
});

test('a plan that waits can only be started, and then does what others do', async () => {
  const home = await loadHome(ACCOUNT);
  // The third plan is 'Gulf travel', instance PRD-1003, which still waits to be started.
  const getActions = () => home.result().plans[2]?.actions.map(({ id }) => id);
  expect(getActions()).toContain('play');

  // Started by a direct call and not through the home, so the home learns of it by the reload
  // below.
  await activateAccountProduct({
    accountId: ACCOUNT,
    payload: { id: 'PRD-1003', name: 'SRV1110002003', type: 'groupOffer' },
    activationTarget: 'account',
  });
  await act(async () => home.result().reload());
  await home.until(({ isLoading }) => !isLoading);
  expect(getActions()).toEqual(['buyAgain']);
});

test('an account that never bought anything has no plans, and that is no error', async () => {
  // A 204 carries no content and is read as nothing bought; a 500 on the same path would set
  // hasPlansError.
  await backEnd.tell('faults', { path: 'type=groupOffer', status: 204 });
  const { result } = await loadHome(ACCOUNT);
  expect(result()).toMatchObject({ plans: [], addons: [], error: NO_ERRORS });
});

test('usage that names no plan is an error, and not an account without plans', async () => {
  // The answer arrives in good form, but its bucket can't be matched to a plan. Showing an empty
  // list without an error would look like a line that owns nothing.
  const body = { buckets: [{ id: '1', relatedEntities: [{ id: null, name: null }] }] };
  await backEnd.tell('faults', { path: 'buckets', body });
  const { result } = await loadHome(LINE);
  expect(result()).toMatchObject({ plans: [], error: lineUsageError });
});

test('the plans of one line never show under another', async () => {
  // Holds back an answer for the first line, so that it comes in after the switch to the other
  // one.
  await backEnd.tell('faults', { path: 'relatedEntitiesId=SUB-0003', delay: 200 });
  const home = await openHome('SUB-0003');
  // The switch must wait until this request is under way, or there would be no late answer to
  // ignore.
  await backEnd.waitForCall('buckets');
  await act(async () => selectAccountOrSubscription(LINE));
  // The old line's plans are gone at once, not when the new ones arrive.
  expect(home.result()).toMatchObject({ isLoading: true, plans: [] });
  await home.until(({ isLoading }) => !isLoading);
  // Lets the delayed answer come in before the last check, which would otherwise pass too early.
  await act(backEnd.settle);
  expect(namesOf(home.result().plans)).toContain('Student 20');
});

test('what was begun before the home was drawn is shown there, once', async () => {
  await signIn(backEnd, ADMIN);
  const flags = { isOutOfScope: false, isTvr3824Enabled: false };
  preloadAccountProducts('ACC-1001');
  preloadAccountPlans({ flags, language: 'en', translator: (key) => key });
  const home = await drawHome();
  await home.until(({ plans }) => plans.length > 0);
  // A load asks for the open renewal orders one time, so counting those requests counts the loads.
  const countLoads = async () =>
    (await backEnd.getCalls('/order')).filter(({ query }) => query.includes('setRecurrence'))
      .length;
  // The drawn home took over the load that was begun earlier instead of starting its own.
  expect(await countLoads()).toBe(1);
  await act(async () => home.result().reload());
  await home.until(({ isLoading }) => !isLoading);
  // A reload is a new load and isn't served from what was begun in advance.
  expect(await countLoads()).toBe(2);
});

test('there is nothing to load while nobody is signed in', async () => {
  const { result } = await drawHome();
  expect(result()).toMatchObject({ isLoading: false, plans: [], error: NO_ERRORS });
  expect(onLoadingStart).not.toHaveBeenCalled();
  expect(await backEnd.getCalls()).toEqual([]);
});

test.each([
  ['while they are in sight', false],
  ['just before they were opened', true],
])('what was ordered %s shows by itself, and the plans stay meanwhile', async (_when, isBefore) => {
  // Faked before the home loads, so the timers it sets can be advanced by hand. Date and the
  // queueing functions stay real, since promises and requests need them to go on.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  if (isBefore) notePlanChange();
  const home = await loadHome(ACCOUNT);
  const { result } = home;
  if (!isBefore) await act(async () => notePlanChange());
  // Forgets the first load, so the last check on it speaks of the refresh alone.
  onLoadingStart.mockClear();
  const before = result().plans;
  await act(async () => jest.advanceTimersByTime(10_000));
  jest.useRealTimers();
  // A refresh gives a new array, so comparing by identity shows that it took place, while toEqual
  // then shows that the content is the same.
  await home.until(({ plans }) => plans !== before);
  expect(result().plans).toEqual(before);
  expect(onLoadingStart).not.toHaveBeenCalled();

  // The plans of another line come as they would without all this.
  await backEnd.tell('faults', { path: 'product-catalog', delay: 400 });
  // Staying quiet is for refreshes of the same selection. Another line goes through its loading
  // states again, with details that follow later.
  await act(async () => selectAccountOrSubscription(LINE));
  await home.until(({ isLoading }) => !isLoading);
  expect(result().areDetailsLoading).toBe(true);
});

test('plans in sight stay when their usage can not be had anew', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  const { result } = await loadHome(ACCOUNT);
  const before = result().plans;
  // Set after the first load, so the refresh is what fails. The plans in sight are kept and no
  // error is shown.
  await backEnd.tell('faults', { path: 'buckets', status: 500 });
  await act(async () => notePlanChange());
  await act(async () => jest.advanceTimersByTime(10_000));
  jest.useRealTimers();
  await act(backEnd.settle);
  expect(result()).toMatchObject({ plans: before, error: NO_ERRORS });
});

test('a change that the back end is at is followed until it is made, whoever has asked for it', async () => {
  // Answers requests for one kind of open order, `times` times, with an order for PRD-1001; after
  // that the sandbox answers by itself.
  const order = (name: string, times: number) => {
    const productCharacteristics = [{ name: 'offerInstanceId', value: 'PRD-1001' }, { name }];
    const item = { productOffering: { id: 'SRV1110002001' }, product: { productCharacteristics } };
    return { path: name, status: 200, body: { orderItems: [{ item }] }, times };
  };
  // Keeps a change noted by an earlier test from causing looks here, so those below stem from the
  // pending orders.
  planChanges.set(0);
  await backEnd.tell('faults', order('setRecurrence', 1));
  await backEnd.tell('faults', order('applyChangeNextCycle', 2));
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  const { result } = await loadHome(ACCOUNT);
  const getPending = () =>
    result().plans[0]?.actions.flatMap(({ id, isPending }) => (isPending ? id : []));
  // Moves the timers on by 6 seconds, lets the answers come in and gives the actions that are
  // still pending.
  const look = async () => {
    await act(async () => jest.advanceTimersByTime(6000));
    await act(backEnd.settle);
    return getPending();
  };
  // `applyChangeNextCycle` shows as a pending upgradeDowngrade and `setRecurrence` as a pending
  // autoRenew. The first load has used the one renewal answer and one of the two for the other
  // change.
  expect(getPending()).toEqual(['upgradeDowngrade', 'autoRenew']);
  // Not knowing isn't an answer.
  await backEnd.tell('faults', { path: 'setRecurrence', status: 500, times: 1 });
  // The failed request for the renewal leaves its mark standing, while the other order is reported
  // for the second time.
  expect(await look()).toEqual(['upgradeDowngrade', 'autoRenew']);
  // One more answer for this change, while the renewal's faults are used up: the next look finds
  // the renewal made and the other still open.
  await backEnd.tell('faults', order('applyChangeNextCycle', 1));
  expect(await look()).toEqual(['upgradeDowngrade']);
  await act(async () => jest.advanceTimersByTime(6000));
  // With no order open any more, both marks are gone.
  expect(await look()).toEqual([]);

  // Once nothing is pending the following ends: another 6 seconds add no request for orders.
  const { length: looks } = await backEnd.getCalls('order');
  await look();
  expect(await backEnd.getCalls('order')).toHaveLength(looks);
});
