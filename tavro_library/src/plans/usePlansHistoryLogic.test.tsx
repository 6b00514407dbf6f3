/*
 * Runs the hooks for the history of plans and of SIM cards against a sandbox back end, and checks
 * two plain mapping functions beside them. Before a test one number is signed in and its account
 * selected, so tests start at the account and reach a line by changing the selection in the
 * session store. The hooks are drawn inside SessionProvider, and `result()` is read afresh after a
 * wait because loads change it.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { getPlanHistoryAllowanceType } from './plansHistory';
import { usePlansHistoryLogic } from './usePlansHistoryLogic';
import { mapSimHistory, useSimHistoryLogic } from './useSimHistoryLogic';

const backEnd = startBackEnd(startSandbox);
beforeEach(async () => {
  await signIn(backEnd, '966500000031');
  selectAccountOrSubscription('ACC-1031');
});
afterEach(signOut);

const translator = (key: string) => key;

test('tells what became of the plans of the account, and of one line', async () => {
  const { result, until } = await renderHook(
    usePlansHistoryLogic,
    { language: 'ar', translator },
    SessionProvider,
  );
  await until(({ data }) => data !== undefined);
  const list = () => result().data?.flatMap(({ items }) => items) ?? [];
  // A plan can occur in several events, so the statuses of all of them are gathered in list order;
  // an unknown name gives an empty list.
  const statusesOf = (name: string) =>
    list().flatMap((item) => (item.name === name ? item.status : []));
  expect(statusesOf('مكالمات بلا حدود')).toEqual(['deactivated', 'paused']);
  expect(statusesOf('السفر في الخليج')).toEqual(['preActive']);
  expect(list().find(({ name }) => name === 'سمارت 30')).toMatchObject({
    status: 'active',
    time: expect.stringMatching(/^\d\d:\d\d$/),
    allowances: [{ type: 'Data' }, { type: 'Voice' }, { type: 'Other' }],
  });

  // Counted before the selection changes, because `list()` reads whatever the hook holds at the
  // moment.
  const ofAccount = list().length;
  await act(async () => selectAccountOrSubscription('SUB-0032'));
  // Were the account's data still held here, this wait would end at once and the count below would
  // not be smaller.
  await until(({ data }) => data !== undefined);
  expect(list().length).toBeLessThan(ofAccount);
  expect(statusesOf('مكالمات بلا حدود')).toEqual([]);
});

test.each(['/offers', 'product-catalog'])(
  'fails without an answer of %s, and tries again',
  async (path) => {
    // The fault strikes one request, so the second load gets its answer.
    await backEnd.tell('faults', { path, status: 500, times: 1 });
    const { result, until } = await renderHook(
      usePlansHistoryLogic,
      { language: 'en', translator },
      SessionProvider,
    );
    // Waiting for either outcome lets an unexpected success fail at the expectation instead of in
    // the wait.
    await until(({ hasError, data }) => hasError || data !== undefined);
    expect(result()).toMatchObject({ hasError: true, data: undefined });
    // No date was changed, so the second load comes from the reload that onApplyFilters makes
    // itself.
    await act(async () => result().onApplyFilters(true));
    await until(({ hasError, data }) => hasError || data !== undefined);
    expect(result().hasError).toBe(false);
  },
);

// Upper and lower case are both accepted, and KB counts as 'Other' although MB is 'Data'.
test.each([
  ['mb', 'Data'],
  ['MIN', 'Voice'],
  ['KB', 'Other'],
])('an allowance in %s is of the type %s', (unit, type) =>
  expect(getPlanHistoryAllowanceType(unit)).toBe(type),
);

test('SIM cards are loaded once, and shown for the selected line', async () => {
  selectAccountOrSubscription('SUB-0032');
  const { result } = await renderHook(useSimHistoryLogic, { translator }, SessionProvider);
  await act(backEnd.settle);
  const getNumbers = () => result().data?.flatMap(({ items }) => items.map(({ msisdn }) => msisdn));
  expect(getNumbers()).toEqual(['966500000032']);
  await act(async () => selectAccountOrSubscription('SUB-0031'));
  expect(getNumbers()).toEqual(['966500000031']);
  // The count stays at two after the switch of lines, so the second line is picked from what was
  // already loaded.
  expect(await backEnd.getCalls('/products')).toHaveLength(2);
});

test('a SIM card has the status of its last event, and none without events', () => {
  // Dates are built from local parts, so '09:05' holds in any time zone. Months count from zero: 2
  // is March, hence '5.3.2024'. The latest event comes first in the list.
  const history = [
    { date: new Date(2024, 2, 5, 9, 5).toISOString(), type: 'Remove' },
    { date: new Date(2024, 1, 1).toISOString(), type: 'Add' },
  ];
  const products = [{ id: 'B' }, { id: 'A', history }];
  expect(mapSimHistory({ id: '', isAccount: true }, translator, products)).toEqual([
    { date: '5.3.2024', items: [expect.objectContaining({ status: 'removed', time: '09:05' })] },
    { date: '', items: [{ deviceId: 'B', time: '' }] },
  ]);
});
