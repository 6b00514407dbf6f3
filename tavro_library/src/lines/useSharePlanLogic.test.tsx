/*
 * Runs the hook that divides a plan's allowances between the lines of an account, from reading the
 * buckets to the PATCH that stores the new parts. Two helpers sign in and mount the hook with
 * chosen feature flags; a step is then run on the latest state, and the back end is left to settle
 * before anything is checked. Faults and the sandbox clock bring about failures, lost answers and
 * orders that are still under way. Mounting the hook a second time stands for a later visit or for
 * somebody else who shares the same plan.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateAccountBuckets } from '../foundation/calls/account';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { AllowanceDataEnum } from '../foundation/values/allowances';
import { type AccountBucket, fetchAccountBuckets } from '../plans/accountBuckets';
import type { OfferSharingBody } from '../plans/sharePayload';
import { useSharePlanLogic } from './useSharePlanLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const FOUR_LINES = '966500000021';
const ONE_LINE = '966500000010';
const TURKI = FOUR_LINES;
const HESSA = '966500000022';
const BADR = '966500000023';
const LATIFA = '966500000024';
const FAMILY = { planId: 'SRV1110002001', planInstanceId: 'PRD-1021' };
/** 10 GB of it are reserved for nobody. */
const SMART = { planId: 'SRV1110002007', planInstanceId: 'PRD-1022' };
/**
 * Counted in kilobytes, the unit in which the back end holds data: 1,048,576 of them.
 */
const GIGABYTE = 1024 * 1024;

const NEWEST = { isTvr3685Enabled: true, isTvr3775Enabled: true, isTvr3824Enabled: true };

const onSubmitChangesCallback = jest.fn();
// One mock serves all the tests, so its calls have to be forgotten before each of them for the
// counts to hold.
beforeEach(() => onSubmitChangesCallback.mockClear());

async function open(
  plan: { planId: string; planInstanceId: string } = FAMILY,
  { flags = NEWEST, msisdn = FOUR_LINES }: { flags?: Partial<FeatureFlags>; msisdn?: string } = {},
) {
  await signIn(backEnd, msisdn);
  return openAgain(plan, flags);
}

/**
 * Mounts the hook without signing in, for tests that have prepared the session or the stored parts
 * themselves, or that need a second screen.
 */
async function openAgain(plan = FAMILY, flags: Partial<FeatureFlags> = NEWEST) {
  // Made once for each mounting. A component created anew on every render would be a new type to
  // React, which would throw away the state below it.
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, ...flags }}>
      <SessionProvider>{children}</SessionProvider>
    </FeatureTogglesContext>
  );
  const productOffersArray = [{ productOfferId: plan.planId, instanceId: plan.planInstanceId }];
  const options = {
    ...plan,
    productOffersArray,
    translator: (key: string) => key,
    onSubmitChangesCallback,
  };
  const { result, unmount } = await renderHook(useSharePlanLogic, options, Providers);
  // Mounting starts requests. Waiting for them inside act lets React take in the answers before a
  // test looks at the result.
  await act(backEnd.settle);
  // The step gets the logic of the latest render. Changes that build on one another therefore need
  // a run each, while two calls within one step see the same state.
  const run = async (step: (logic: ReturnType<typeof useSharePlanLogic>) => void) => {
    await act(async () => step(result()));
    await act(backEnd.settle);
  };
  // One row for each allowance, data first and then minutes, with the parts in the order of the
  // lines.
  const getParts = () =>
    result().allowances.map(({ subscriptions }) =>
      subscriptions.map(({ usage }) => usage.maxAmount),
    );
  return { result, unmount, run, getParts };
}

const getSent = async () => {
  // The buckets are read under the same path, so the method tells a change from a load.
  const calls = (await backEnd.getCalls('buckets')).filter(({ method }) => method === 'PATCH');
  return calls.map(({ body }) => body as OfferSharingBody);
};

test('minutes that were rounded for each line keep no plan from being divided', async () => {
  const plan = { planId: 'SRV1110002001', planInstanceId: 'PRD-1001' };
  const { result } = await open(plan, { flags: {}, msisdn: '966500000001' });
  const [, minutes] = result().allowances;
  const left = minutes?.subscriptions.map(({ usage }) => usage.availableAmount) ?? [];
  // Rounding each line has lost one minute against the whole. Such a gap must not be taken for
  // parts that do not fit.
  expect(left.reduce((sum, amount) => sum + amount, 0)).toBe(Number(minutes?.availableAmount) - 1);
  expect(result().hasInvalidAllowanceData).toBe(false);
});

test('divides 100 GB between four lines, to the kilobyte', async () => {
  const { result, run, getParts } = await open();
  expect(result()).toMatchObject({ hasInvalidAllowanceData: false, hasChanges: false });
  expect(getParts()).toEqual([
    [40, 30, 20, 10],
    [250, 150, 100, 0],
  ]);

  await run((logic) => logic.setSelectedSubscription(BADR));
  // The four parts still add up to 100, but none of them is a whole number of kilobytes.
  await run((logic) =>
    logic.handleAllowanceDataChange([40.1, 30.1, 20.1, 9.7], AllowanceDataEnum.DATA),
  );
  // Submits twice from the same render, as a quick double press would. Only one change may go out.
  await run((logic) => [1, 2].forEach(logic.submitChanges));
  const [sent, ...others] = await getSent();
  expect(others).toEqual([]);
  expect(sent).toMatchObject({
    partyAccount: { id: 'ACC-1021' },
    '@type': 'offer-sharing',
    relatedEntities: [{ id: 'PRD-1021', name: 'SRV1110002001', type: 'groupOffer' }],
  });
  // Only the data was divided anew, so the minutes are not sent along.
  expect(sent?.bucket).toHaveLength(1);
  expect(sent?.bucket[0]).toMatchObject({
    '@type': 'sharing-offer',
    sharingType: 'reserved',
    product: [{ id: 'ALW2001001', publicIdentifier: 'ALW2001001', '@type': 'allowance' }],
  });
  const amounts = sent?.bucket[0]?.sharingDetails.map(({ reservedValue }) => reservedValue.amount);
  // Each part rounded by itself would ask for a kilobyte more than there is.
  expect(amounts?.reduce((total, amount) => total + amount)).toBe(100 * GIGABYTE);
  // 30.1 GB are 31,562,137.6 KB and become 31,562,138. Rounding adds 0.4 to each of the first
  // three parts and takes 0.2 from the last, which makes one kilobyte too many. It has to come off
  // another line than this one.
  expect(amounts?.[1]).toBe(Math.round(30.1 * GIGABYTE));

  expect(result().actionFeedback).toMatchObject({ type: 'success' });
  await run((logic) => logic.closeFeedback(logic.actionFeedback?.dismissAction));
  expect(onSubmitChangesCallback).toHaveBeenCalledTimes(1);
});

test.each([NEWEST, {}])(
  'parts of a plan that has become smaller can be set anew',
  async (flags) => {
    await signIn(backEnd, FOUR_LINES);
    // Reads the true answer first, so that the fault below can repeat it with a single bucket
    // changed.
    const read = await fetchAccountBuckets({
      accountId: 'ACC-1021',
      bucketsIds: 'ALW2001001,ALW2001002',
    });
    const { id, buckets = [] } = (await requireAnswer(Promise.resolve(read))) ?? {};
    // The bucket of the whole allowance is the one that is tied to no subscription; the others
    // hold the parts of the lines.
    const isWhole = ({ relatedEntities, allowanceId }: AccountBucket) =>
      allowanceId === 'ALW2001001' && !relatedEntities.some(({ type }) => type === 'subscription');
    const smaller = {
      creditAmount: 50 * GIGABYTE,
      availableAmount: 50 * GIGABYTE,
      isVirtual: true,
    };
    await backEnd.tell('faults', {
      method: 'GET',
      path: 'buckets',
      body: {
        id,
        buckets: buckets.map((each) => (isWhole(each) ? { ...each, ...smaller } : each)),
      },
    });
    const { result, run, getParts } = await openAgain(FAMILY, flags);
    // The stored data parts still add up to 100 GB while the plan has 50, so each is halved: 40
    // becomes 20, and 10 becomes 5. The minutes still fit and stay as they are.
    expect(getParts()).toEqual([
      [20, 15, 10, 5],
      [250, 150, 100, 0],
    ]);
    expect(result()).toMatchObject({ hasInvalidAllowanceData: false, areSharesFitted: true });
    // Moves 3 GB from the second line to the third. The sum has to stay at the new total of 50.
    await run((logic) => logic.handleAllowanceDataChange([20, 12, 13, 5], AllowanceDataEnum.DATA));
    await run((logic) => logic.submitChanges());
    const [sent] = await getSent();
    const amounts = sent?.bucket[0]?.sharingDetails.map(
      ({ reservedValue }) => reservedValue.amount,
    );
    expect(amounts).toEqual([20, 12, 13, 5].map((gigabytes) => gigabytes * GIGABYTE));
  },
);

test('takes no change while the last one is under way, and shows it afterwards', async () => {
  const first = await open();
  await first.run((logic) => logic.handleUserShareSwitch(LATIFA));
  await first.run((logic) => logic.submitChanges());
  // The next hook starts without any memory of the change, so it can learn of the open order only
  // from the back end.
  await first.unmount();

  const pending = await openAgain();
  expect(pending.result()).toMatchObject({ hasPendingOrders: true, hasError: true });
  await pending.unmount();

  // Moves the sandbox on until the order is done; before that the new parts are not shown.
  await backEnd.tell('clock', { forward: 60 });
  const { getParts, result } = await openAgain();
  // The 10 GB of the fourth line have gone to the third.
  expect(getParts()[0]).toEqual([40, 30, 30, 0]);
  expect(result()).toMatchObject({ hasPendingOrders: false, hasInvalidAllowanceData: false });
});

test('says that the parts are saved also when the answer is lost', async () => {
  const { result, run } = await open();
  // The change is carried out although the answer is a 504, so the success can not have been read
  // from that answer.
  const lost = { method: 'PATCH', path: 'buckets', status: 504, isCarriedOut: true, times: 1 };
  await backEnd.tell('faults', lost);
  await run((logic) => logic.handleUserShareSwitch(LATIFA));
  await run((logic) => logic.submitChanges());
  expect(result()).toMatchObject({ hasSaveError: false, actionFeedback: { type: 'success' } });
});

test('what somebody else is changing is not the own change', async () => {
  const { result, run } = await open();
  await run((logic) => logic.handleAllowanceDataChange([40, 20, 30, 10], AllowanceDataEnum.DATA));
  // The first hook stays mounted with its unsent edit, while a second one changes the same plan.
  const other = await openAgain();
  await other.run((logic) => logic.handleUserShareSwitch(LATIFA));
  await other.run((logic) => logic.submitChanges());
  // Set only after the other change has gone out, so that the single failure strikes the own one.
  // An order is under way by then, but with other parts, and must not pass for the own change.
  await backEnd.tell('faults', { method: 'PATCH', path: 'buckets', status: 500, times: 1 });
  await run((logic) => logic.submitChanges());
  expect(result().hasSaveError).toBe(true);
});

test('says that nothing was saved when the back end fails, and leaves', async () => {
  const { result, run } = await open();
  // Without a limit on the times the fault lasts, so another attempt would fail as well.
  await backEnd.tell('faults', { method: 'PATCH', path: 'buckets', status: 500 });
  await run((logic) => logic.handleAllowanceDataChange([1, 69, 20, 10], AllowanceDataEnum.DATA));
  await run((logic) => logic.submitChanges());
  expect(result()).toMatchObject({ hasSaveError: true, actionFeedback: { type: 'error' } });
  // A general failure has no explanation to show, unlike the refusals in the next test.
  expect(result().actionFeedback?.description).toBeUndefined();
  await run((logic) => logic.closeFeedback(logic.actionFeedback?.dismissAction));
  expect(onSubmitChangesCallback).toHaveBeenCalledTimes(1);
});

// The columns are the reason, the parts that are asked for, the parts somebody else stores first,
// if any, and the parts shown in the end.
test.each([
  ['a line has used more than that', [1, 69, 20, 10], undefined, [40, 30, 20, 10]],
  ['somebody else has shared it meanwhile', [40, 20, 30, 10], [50, 20, 20, 10], [50, 20, 20, 10]],
])('says that %s, and shows the parts as they are', async (_reason, parts, others, shown) => {
  const { result, run, getParts } = await open();
  await run((logic) => logic.handleAllowanceDataChange(parts, AllowanceDataEnum.DATA));
  if (others) {
    const other = await openAgain();
    await other.run((logic) => logic.handleAllowanceDataChange(others, AllowanceDataEnum.DATA));
    await other.run((logic) => logic.submitChanges());
    await other.unmount();
    // The other change has to be finished, or the own one would meet an open order instead of
    // parts that differ from those it started with.
    await backEnd.tell('clock', { forward: 60 });
  }
  await run((logic) => logic.submitChanges());
  const description = 'reVidadPage.sharePlan.error.SUM-EO12';
  expect(result().actionFeedback).toMatchObject({ type: 'error', description });
  await run((logic) => logic.closeFeedback(logic.actionFeedback?.dismissAction));
  expect(result()).toMatchObject({ hasSaveError: false, hasChanges: false });
  // Closing this message loads the stored parts in place of the edit and stays on the screen.
  // After a general failure it would leave.
  expect(getParts()[0]).toEqual(shown);
  expect(onSubmitChangesCallback).not.toHaveBeenCalled();
});

test('by the older rules a failed change can be tried again, from what is stored', async () => {
  const { result, run, getParts } = await open(FAMILY, { flags: {} });
  await backEnd.tell('faults', { method: 'PATCH', path: 'buckets', status: 500, times: 1 });
  await run((logic) => logic.handleAllowanceDataChange([1, 69, 20, 10], AllowanceDataEnum.DATA));
  await run((logic) => logic.submitChanges());
  await run((logic) => logic.closeFeedback(logic.actionFeedback?.dismissAction));
  // Without the newer flags closing the message keeps both the edit and the error, so the same
  // parts can be submitted again. Only reload drops them.
  expect(result()).toMatchObject({ hasSaveError: true, hasChanges: true });
  expect(onSubmitChangesCallback).not.toHaveBeenCalled();

  await run((logic) => logic.reload());
  expect(result()).toMatchObject({ hasSaveError: false, hasChanges: false });
  expect(getParts()[0]).toEqual([40, 30, 20, 10]);
});

test.each([
  ['the line that is looked at', 'SUB-0022', [10, 20, 0, 0]],
  ['the own line while that is the whole account', 'ACC-1021', [20, 10, 0, 0]],
])('what nobody holds goes to %s, once the admin wants it', async (_who, selected, parts) => {
  await signIn(backEnd, FOUR_LINES);
  // Nothing is mounted yet, so the selection needs no act around it.
  selectAccountOrSubscription(selected);
  const { result, run, getParts } = await openAgain(SMART);
  expect(result()).toMatchObject({ hasUnallocatedAmount: true, hasChanges: false });
  // The first two lines hold 10 GB each and 10 are free. The free ones are shown with the selected
  // line, which then has 20, but count as a change only once the question is closed.
  expect(getParts()[0]).toEqual(parts);

  await run((logic) => logic.closeUnallocatedAmountModal());
  expect(result()).toMatchObject({ hasUnallocatedAmount: false, hasChanges: true });
  await run((logic) => logic.submitChanges());
  const [sent] = await getSent();
  expect(sent?.bucket).toHaveLength(2);
  expect(result()).toMatchObject({ actionFeedback: { type: 'success' }, hasChanges: false });
});

test('a line is selected while it shares, and any further press ends that', async () => {
  const { result, run } = await open();
  await run((logic) => logic.handleUserShareSwitch(HESSA));
  // The rows build on one another. HESSA has just stopped sharing and can not be selected, TURKI
  // can, and the press on BADR only ends that selection.
  for (const [msisdn, selected] of [
    [HESSA, ''],
    [TURKI, TURKI],
    [BADR, ''],
  ] as const) {
    await run((logic) => logic.setSelectedSubscription(msisdn));
    expect(result().selectedSubscription).toBe(selected);
  }
});

test('a single line takes back at once what nobody holds, and is asked only once', async () => {
  const plan = { ...SMART, planInstanceId: 'PRD-1010' };
  await signIn(backEnd, ONE_LINE);
  const reservedValue = { amount: 29 * GIGABYTE };
  // Stores 29 of the 30 GB for the only line without using the hook, which leaves 1 GB that nobody
  // holds.
  await updateAccountBuckets('ACC-1010', {
    '@type': 'offer-sharing',
    relatedEntities: [{ id: plan.planInstanceId }],
    bucket: [
      {
        product: [{ id: 'ALW2007001' }],
        sharingDetails: [{ product: [{ id: 'SUB-0010' }], reservedValue }],
      },
    ],
  });
  await backEnd.tell('clock', { forward: 60 });

  const { result, run } = await openAgain(plan, { isTvr3824Enabled: true });
  // A single line is normally blocked here, but not while there is something it can take back.
  expect(result()).toMatchObject({ hasUnallocatedAmount: true, shouldBlockSingleSub: false });
  await run((logic) => logic.closeUnallocatedAmountModal());
  // The first PATCH is the preparation above. The second was sent by closing the question, with no
  // submit in between.
  const [, sent] = await getSent();
  expect(sent?.bucket[0]?.sharingDetails[0]?.reservedValue.amount).toBe(30 * GIGABYTE);
  // The order is still under way while the plan is loaded again.
  await run((logic) => logic.closeFeedback(logic.actionFeedback?.dismissAction));
  expect(result()).toMatchObject({ hasUnallocatedAmount: false, hasChanges: false });
});

test('a single line has nobody to share with', async () => {
  const plan = { ...SMART, planInstanceId: 'PRD-1010' };
  const { result, run } = await open(plan, { msisdn: ONE_LINE });
  // Blocked is not the same as failed: the plan has loaded, there is just no other line.
  expect(result()).toMatchObject({ shouldBlockSingleSub: true, hasError: false });
  await run((logic) => logic.submitChanges());
  expect(await getSent()).toEqual([]);
});

test('without its plan or its usage there is an error, and the way back from it', async () => {
  expect((await open({ ...FAMILY, planInstanceId: '' })).result().hasError).toBe(true);
  // Only one request for the buckets fails, so the reload further down can succeed.
  await backEnd.tell('faults', { path: 'buckets', status: 500, times: 1 });
  const { result, run } = await openAgain();
  expect(result()).toMatchObject({ hasError: true, hasPendingOrders: false });
  await run((logic) => logic.reload());
  expect(result()).toMatchObject({ hasError: false, selectedAllowanceId: 'ALW2001001' });
});
