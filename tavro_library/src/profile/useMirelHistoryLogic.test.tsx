/*
 * Tests the points history at two levels: the hook against a sandbox back end with a signed-in
 * user, and the grouping and naming functions on hand-made transactions. The hook tests go through
 * `open`, which signs in, renders and waits for the requests to settle; faults and invitations
 * have to be told to the back end before that. The tests of plain functions need no back end of
 * their own, but the grouping one fixes the clock.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import {
  getMirelTransactionReference,
  groupMirelTransactions,
  MirelHistoryFilterPeriod,
  mirelHistoryDefaulFilter,
  MirelHistoryFilterType,
} from './mirelTransactions';
import { useMirelHistoryLogic } from './useMirelHistoryLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);
// One test replaces the timers, and the real ones must be back for the tests that wait on the back
// end.
afterEach(() => jest.useRealTimers());

const MEMBER = '966500000001';
/**
 * Puts the values before the last part of the key: "a.b.label" with { day: "x" } becomes "x
 * label", so an expected text shows both.
 */
const translator = (key: string, values: object = {}) =>
  [...Object.values(values), key.split('.').at(-1)].join(' ');

const open = async (msisdn: string) => {
  await signIn(backEnd, msisdn);
  const screen = await renderHook(
    () => useMirelHistoryLogic({ translator, language: 'en' }),
    undefined,
    SessionProvider,
  );
  await act(backEnd.settle);
  // Reads the current result at each call, so it can be asked again after a filter changes. The
  // days are flattened into one list.
  const getPoints = () =>
    screen.result().transactions.flatMap((day) => day.transactions.map(({ points }) => points));
  return { ...screen, getPoints };
};

test('tells the points of a week with what brought them, and filters without asking again', async () => {
  const history = await open(MEMBER);
  expect(history.getPoints()).toEqual(['+120', '-200', '+50', '+80']);
  const [latest] = history.result().transactions[0]?.transactions ?? [];
  expect(latest?.reference).toMatch(/^mtt_001 - \w/);

  await act(async () =>
    history.result().updateFilters('period', MirelHistoryFilterPeriod.FOURTEEN_DAYS),
  );
  // The longer period reveals a gain that the default week leaves out.
  expect(history.getPoints()).toContain('+300');
  await act(async () =>
    history.result().updateFilters('type', MirelHistoryFilterType.SPENT_POINTS),
  );
  expect(history.getPoints()).toEqual(['-200', '-150']);
  // One call after two filter changes proves that filtering works on what was loaded.
  expect(await backEnd.getCalls('loyaltyAccount')).toHaveLength(1);
});

test('an accepted invitation brings its points', async () => {
  await backEnd.tell('invitations', { msisdn: MEMBER, friend: '966500000004' });
  expect((await open(MEMBER)).getPoints()[0]).toBe('+300');
});

test('does without the names of products, but not without the points', async () => {
  // This fault has no number of times and still holds for the second load; the one on the account
  // is used up by the first.
  await backEnd.tell('faults', { path: 'product-catalog', status: 500 });
  await backEnd.tell('faults', { path: 'loyaltyAccount', status: 500, times: 1 });
  const history = await open(MEMBER);
  expect(history.result()).toMatchObject({ hasLoadError: true, transactions: [] });
  await act(async () => history.result().onTryAgain());
  await act(backEnd.settle);
  expect(history.result().hasLoadError).toBe(false);
  expect(history.result().transactions[0]?.transactions[0]?.reference).toBe('mtt_001');
});

/**
 * Months count from 0, so this is 5 March at noon, in local time like the days that are grouped.
 */
const NOON = new Date(2024, 2, 5, 12);
/**
 * Negative hours lie ahead: -2 gives 2 pm on the same day.
 */
const gain = (id: string, hoursAgo: number, type = 'accrual') => ({
  id,
  type,
  transactionCode: 'MTT_009',
  orderDate: new Date(NOON.getTime() - hoursAgo * 3_600_000).toISOString(),
  loyaltyProgramProduct: { quantity: { value: 10 } },
});

// 22 hours ago is within a day, yet falls on 4 March. 7 × 24 + 23 = 191 hours ago is still in the
// period, 8 × 24 = 192 is not. The input is unordered, and the result runs from newest to oldest.
test('groups by the days of the calendar, and counts the period in spans of 24 hours', () => {
  jest.useFakeTimers({ now: NOON });
  const transactions = [
    gain('early', 3),
    gain('too old', 8 * 24),
    gain('yesterday', 22),
    gain('late', 1, 'redemption'),
    gain('just in time', 7 * 24 + 23),
    gain('ahead of this phone', -2),
  ];
  const days = groupMirelTransactions(transactions, mirelHistoryDefaulFilter, translator);
  expect(
    days.map(({ formattedDate, transactions: items }) => [
      formattedDate,
      items.map((item) => `${item.transactionId} ${item.points} ${item.formattedTime}`),
    ]),
  ).toEqual([
    [
      '5 march 2024 long',
      ['ahead of this phone +10 2:00 pm', 'late -10 11:00 am', 'early +10 9:00 am'],
    ],
    ['4 march 2024 long', ['yesterday +10 2:00 pm']],
    ['26 february 2024 long', ['just in time +10 1:00 pm']],
  ]);
  // Today has just the label, yesterday the label and the date, and an older day only the date.
  const labels = days.map(({ transactions: [item] }) => item?.dayLabel);
  expect(labels).toEqual(['label', 'label, 4 march 2024 long', '26 february 2024 long']);
});

// A missing product name leaves the code's text alone, without a dash, and an empty list of
// parties gives an empty text.
test.each([
  ['MTT_001', { productName: 'Data 5' }, 'mtt_001 - Data 5'],
  ['MTT_001', {}, 'mtt_001'],
  ['MTT_002', {}, 'mtt_002'],
  ['MTT_003', { relatedParty: [{ name: 'Café', branchId: 'Olaya' }] }, 'Café - Olaya'],
  ['MTT_004', { relatedParty: [] }, ''],
])('refers to a %s with %j as "%s"', (transactionCode, fields, reference) => {
  expect(getMirelTransactionReference({ id: '1', transactionCode, ...fields }, translator)).toBe(
    reference,
  );
});
