import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useUsageHistoryTotalQuery } from './useUsageHistoryTotalQuery';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000001'));
afterEach(async () => {
  jest.restoreAllMocks();
  signOut();
});

const openSummary = () =>
  renderHook(useUsageHistoryTotalQuery, { language: 'en' }, SessionProvider);
const getQueries = async () =>
  (await backEnd.getCalls('/usage')).map(({ query }) => new URLSearchParams(query));

test('follows the selected line, and asks once when asked twice', async () => {
  const { result } = await openSummary();
  await act(async () => result().getTotalData());
  await act(backEnd.settle);
  const { total } = result();
  expect(total[0]?.value).toBeGreaterThan(0);

  await act(async () => selectAccountOrSubscription('SUB-0003'));
  expect(result()).toMatchObject({ total: [], totalStatus: 'inprogress' });
  await act(backEnd.settle);
  expect(result().total[0]?.value).not.toBe(total[0]?.value);
  expect((await getQueries()).map((query) => query.get('phoneNumber'))).toEqual([
    '966500000001',
    '966500000003',
  ]);
});

test('in an app left open, the last week still ends today', async () => {
  const { result } = await openSummary();
  await act(backEnd.settle);
  const tomorrow = Date.now() + 24 * 60 * 60 * 1000;
  jest.useFakeTimers({ now: tomorrow, doNotFake: ['setImmediate', 'setTimeout', 'nextTick'] });
  await act(async () => result().getTotalData());
  await act(backEnd.settle);
  jest.useRealTimers();
  const [first, second] = (await getQueries()).map((query) => query.get('endDate') ?? '');
  expect(Date.parse(second ?? '') - Date.parse(first ?? '')).toBe(24 * 60 * 60 * 1000);
});

test('nothing used is no error, and a failure is not nothing used', async () => {
  await backEnd.tell('faults', { path: '/usage', status: 204, times: 1 });
  const { result } = await openSummary();
  await act(backEnd.settle);
  expect(result()).toMatchObject({ total: [], totalStatus: 'success' });
  await backEnd.tell('faults', { path: '/usage', status: 500, times: 1 });
  await act(async () => result().getTotalData());
  await act(backEnd.settle);
  expect(result().totalStatus).toBe('error');
});
