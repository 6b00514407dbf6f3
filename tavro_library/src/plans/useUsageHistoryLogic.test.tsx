/*
 * Runs the usage history hook against a sandbox back end and follows its paging, filters, days and
 * recovery from failures. Each test starts signed in with one account selected; openHistory
 * renders the hook and asks for the first records as a list on the screen would. Since one load
 * can set off another, each step waits until no loading flag is left. Many tests note the number
 * of usage calls before a step and look only at those made after it.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { formatQueryDate } from '../foundation/helpers/dates';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { HistoryFilterOverlayTypeEnum } from '../foundation/values/history';
import { useUsageHistoryLogic } from './useUsageHistoryLogic';

const backEnd = startBackEnd(startSandbox);
beforeEach(async () => {
  await signIn(backEnd, '966500000001');
  selectAccountOrSubscription('ACC-1001');
});
afterEach(signOut);

const { FILTER, DATE } = HistoryFilterOverlayTypeEnum;

type History = ReturnType<typeof useUsageHistoryLogic>;

async function openHistory() {
  const screen = await renderHook(
    useUsageHistoryLogic,
    { language: 'en', translator: (key: string) => key },
    SessionProvider,
  );
  /** One load can lead to the next. */
  const rest = async () => {
    // Settles at least once, then goes on while a loading flag is set. A page with too few records
    // of the selected kind leads to another request, which a single wait would miss.
    do await act(backEnd.settle);
    while (Object.values(screen.result().isLoading).some(Boolean));
  };
  // An empty list is at its end at once, and asks for more.
  await act(async () => screen.result().onGetMore());
  await rest();
  const use = async (action: (history: History) => void) => {
    await act(async () => action(screen.result()));
    await rest();
  };
  return { history: screen.result, use };
}

/**
 * Takes in each usage call: records, totals and filters alike.
 */
const getQueries = async () =>
  (await backEnd.getCalls('/usage')).map(({ query }) => new URLSearchParams(query));
const countRecords = ({ detailed }: History) => detailed.flatMap(({ data }) => data).length;
const getTypes = ({ total }: History) => total.map(({ type }) => type);
/**
 * Collects the ids that are marked across the filter groups, in the order the groups show them and
 * not in the order of choosing.
 */
const getMarked = ({ filters }: History) =>
  filters.flatMap(({ value }) => value.filter(({ isSelected }) => isSelected)).map(({ id }) => id);

test('shows the totals of the last week and the newest records of the first kind', async () => {
  const { history, use } = await openHistory();
  expect(getTypes(history())).toEqual(['DATA', 'VOICE', 'SMS']);
  expect(history()).toMatchObject({
    totalSelected: 'DATA',
    filtersDatePills: [{ isSelected: false }, { isSelected: true }, { isSelected: false }],
  });
  // every also holds for an empty list, so the count is checked as well before the kind is.
  const isOnly = (kind: string) =>
    history().detailed.every(({ data }) => data.every(({ type }) => type === kind));
  expect(countRecords(history())).toBeGreaterThan(0);
  expect(isOnly('DATA')).toBe(true);
  await use(({ setTotalSelected }) => setTotalSelected('VOICE'));
  expect(isOnly('VOICE')).toBe(true);
});

// Records come in pages of ten with the kinds mixed, so one page seldom holds ten of the selected
// kind. Data has enough to stop early; text messages run out first, which sets the limit flag.
test('goes on loading until it has a screenful of the selected kind, or all there is', async () => {
  const { history, use } = await openHistory();
  expect(countRecords(history())).toBeGreaterThanOrEqual(10);
  expect(history().detailedLimitReached).toBe(false);
  await use(({ setTotalSelected }) => setTotalSelected('SMS'));
  expect(history().detailedLimitReached).toBe(true);
  // The total of text messages is their number, so it must equal the records once the list has
  // reached its end.
  expect(countRecords(history())).toBe(history().total.find(({ type }) => type === 'SMS')?.value);
});

test('a call from abroad names its country', async () => {
  const { history, use } = await openHistory();
  // The widest of the steps here: other days are chosen, applied, and only then is the kind
  // changed to calls.
  await use(({ filtersDatePills }) => filtersDatePills[2]?.onPress());
  await use(({ onApplyFilters }) => onApplyFilters(true));
  await use(({ setTotalSelected }) => setTotalSelected('VOICE'));
  const origins = history().detailed.flatMap(({ data }) => data.map((call) => call.originCountry));
  expect(origins).toContain('historyPage.usage.from Bahrain');
});

test('loads page after page to the end, and goes on after a failure', async () => {
  const { history, use } = await openHistory();
  const before = (await getQueries()).length;
  const firstPage = countRecords(history());
  // One failure only, so that the reload after it succeeds.
  await backEnd.tell('faults', { path: '/usage', status: 500, times: 1 });
  await use(({ onGetMore }) => onGetMore());
  expect(history().hasError.detailed).toBe(true);
  // A failed page leaves the records that were there before.
  expect(countRecords(history())).toBe(firstPage);

  await use(({ reload }) => reload());
  while (!history().detailedLimitReached) await use(({ onGetMore }) => onGetMore());
  const starts = (await getQueries()).map((query) => Number(query.get('start')));
  // The first call after the count is the one that failed. The retry has to begin at the same
  // record, and later pages ten further on: a failure at 20 is followed by 20, 30, 40.
  const [failed = 0, ...others] = starts.slice(before);
  expect(others).toEqual(others.map((_, page) => failed + page * 10));
  // At the end of the list, asking for more makes no call.
  await use(({ onGetMore }) => onGetMore());
  expect(await getQueries()).toHaveLength(starts.length);
});

test('narrows list and totals to the filters that were applied', async () => {
  const { history, use } = await openHistory();
  await use(({ setFiltersVisible }) => setFiltersVisible(FILTER, true));
  // Choosing an id again takes it back, so DATA drops out and SMS and VOICE remain.
  for (const id of ['SMS', 'DATA', 'VOICE', 'DATA'])
    await use(({ onSelectFilter }) => onSelectFilter('usageType', { id }));
  // The choice is not applied yet, so the totals still show each kind.
  expect(getTypes(history())).toHaveLength(3);
  await use(({ onApplyFilters }) => onApplyFilters(false));
  expect(getTypes(history())).toEqual(['VOICE', 'SMS']);
  expect(history().isFiltersVisible.filterModalVisible).toBe(false);
  // Several values of one group travel in a single parameter, joined by a comma, in the order of
  // the options and not of the choosing.
  expect((await getQueries()).map((query) => query.get('usageType'))).toContain('VOICE,SMS');

  await use(({ onSelectFilter }) => onSelectFilter('usageType', { id: 'DATA' }));
  // Closing without applying throws the draft away: DATA is gone, and the applied pair is marked
  // again.
  await use(({ setFiltersVisible }) => setFiltersVisible(FILTER, false));
  expect(getMarked(history())).toEqual(['VOICE', 'SMS']);

  // Cleaning takes effect at once, without a separate call to apply.
  await use(({ onCleanFilters }) => onCleanFilters(false));
  expect(getMarked(history())).toEqual([]);
  expect(getTypes(history())).toHaveLength(3);
});

test('loads other days once they are applied, without the filters of the days before', async () => {
  const { history, use } = await openHistory();
  // Both limits of the day pill must be this date, written as the requests write it.
  const today = formatQueryDate(new Date());
  await use(({ onSelectFilter }) => onSelectFilter('usageType', { id: 'SMS' }));
  await use(({ onApplyFilters }) => onApplyFilters(false));
  const before = (await getQueries()).length;

  await use(({ setFiltersVisible }) => setFiltersVisible(DATE, true));
  await use(({ filtersDatePills }) => filtersDatePills[0]?.onPress());
  expect(history().filtersDatePills[0]?.isSelected).toBe(true);
  // Choosing a day marks its pill but asks for nothing until it is applied.
  expect(await getQueries()).toHaveLength(before);
  await use(({ onApplyFilters }) => onApplyFilters(true));
  const queries = (await getQueries()).slice(before);
  // The list, the totals and the filters each ask anew. The list may need more than one page, so
  // three is the least.
  expect(queries.length).toBeGreaterThanOrEqual(3);
  for (const query of queries) {
    expect([query.get('startDate'), query.get('endDate')]).toEqual([today, today]);
    expect(query.has('usageType')).toBe(false);
  }

  // Months count from zero, so this range starts on the first of February. It is never applied,
  // and closing the overlay brings back the pill that was.
  await use(({ onSetDates }) => onSetDates(new Date(2020, 1, 1), new Date()));
  await use(({ setFiltersVisible }) => setFiltersVisible(DATE, false));
  expect(history().filtersDatePills[0]?.isSelected).toBe(true);
  // For days, cleaning means going back to the default pill, the second one.
  await use(({ onCleanFilters }) => onCleanFilters(true));
  expect(history().filtersDatePills[1]?.isSelected).toBe(true);
});

test('another line keeps the days and drops the filters', async () => {
  const { history, use } = await openHistory();
  // The days are applied before the filter, since applying days would drop it again.
  await use(({ filtersDatePills }) => filtersDatePills[2]?.onPress());
  await use(({ onApplyFilters }) => onApplyFilters(true));
  await use(({ onSelectFilter }) => onSelectFilter('usageType', { id: 'DATA' }));
  await use(({ onApplyFilters }) => onApplyFilters(false));
  const before = (await getQueries()).length;

  await use(() => selectAccountOrSubscription('SUB-0002'));
  expect(getMarked(history())).toEqual([]);
  expect(history().filtersDatePills[2]?.isSelected).toBe(true);
  const queries = (await getQueries()).slice(before);
  // A set folds the repeated numbers into one, so a single call for the former line would make it
  // differ.
  expect(new Set(queries.map((query) => query.get('phoneNumber')))).toEqual(
    new Set(['966500000002']),
  );
  expect(queries.some((query) => query.has('usageType'))).toBe(false);
});

test('applying the same days refreshes everything; reload only what has failed', async () => {
  const { history, use } = await openHistory();
  const before = (await getQueries()).length;
  // Three failures are enough for one round, one each for the totals, the list and the filters.
  // The reload that follows gets through.
  await backEnd.tell('faults', { path: '/usage', status: 500, times: 3 });
  await use(({ onApplyFilters }) => onApplyFilters(true));
  expect(history().hasError).toEqual({ total: true, detailed: true, filters: true });
  expect(await getQueries()).toHaveLength(before + 3);
  await use(({ reload }) => reload());
  expect(history().hasError).toEqual({ total: false, detailed: false, filters: false });
  const after = (await getQueries()).length;
  // With no error left, a second reload has nothing to do and makes no call.
  await use(({ reload }) => reload());
  expect(await getQueries()).toHaveLength(after);
});
