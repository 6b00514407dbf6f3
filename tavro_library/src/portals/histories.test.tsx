/*
 * Checks the two histories that agents see, text messages and usage, through their hooks and a
 * sandbox back end, and then the mapping of usage records to rows on its own. The hook tests first
 * act for a customer, wait for the first page, and then change pages, dates or the selected line.
 * What the back end was asked is compared as well as what is shown, since a wrong page or date may
 * not be visible in the rows.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession, selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { mapCareUsageHistoryRows } from './careUsageHistory';
import { actForCustomer, signOutAgent } from './testing/agents';
import { useSmsHistoryCCPLogic } from './useSmsHistoryCCPLogic';
import { useUsageHistoryCCPLogic } from './useUsageHistoryCCPLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOutAgent);

const DANA = '966500000031';
/**
 * The flag is on for the hook tests; the mapping test at the end passes its own value instead.
 */
const Providers = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr8962Enabled: true }}>
    <SessionProvider>{children}</SessionProvider>
  </FeatureTogglesContext>
);

/**
 * Parses the recorded queries, in the order of the calls, so that single parameters can be
 * compared.
 */
const queries = async (path: string) =>
  (await backEnd.getCalls(path)).map(({ query }) => new URLSearchParams(query));

test('the text messages of a line come page by page, for the dates that were applied', async () => {
  await actForCustomer(backEnd, DANA);
  const { result, until } = await renderHook(useSmsHistoryCCPLogic, {}, Providers);
  await until(({ smsHistoryPageData }) => smsHistoryPageData !== undefined);
  const [first] = result().smsHistoryPageData ?? [];
  expect(first).toMatchObject({ sender: 'Tavro', receiver: DANA });
  // Seconds are always 00 and the hour may have one digit, as in "05/03/2020 9:07:00 AM".
  expect(first?.timeStamp).toMatch(/^\d\d\/\d\d\/\d{4} \d{1,2}:\d\d:00 [AP]M$/);
  expect(result().smsHistoryPageData).toHaveLength(10);
  expect(result().pagination?.length).toBeGreaterThan(2);

  const startDate = new Date(2020, 2, 5);
  // Choosing a date only stores it. The second page is still asked for with the old start date,
  // because mixing two ranges would break the paging.
  await act(async () => result().onChangeDateFilters({ startDate }));
  await act(() => result().onChangePageIndex(1));
  expect(result()).toMatchObject({ currentPageIndex: 1, selectedDateFilters: { startDate } });
  expect(result().smsHistoryPageData).not.toContainEqual(first);
  // Going back to the first page sends nothing: the third call recorded below is the one that
  // applies the dates.
  await act(() => result().onChangePageIndex(0));
  await act(() => result().onApplyDateFilters());
  const asked = await queries('communicationMessage');
  expect(asked.map((query) => query.get('page'))).toEqual(['1', '2', '1']);
  expect(asked[1]?.get('startDate')).toBe(asked[0]?.get('startDate'));
  // Applying starts again at page 1 with the chosen date; month 2 in Date is March, hence
  // 2020-03-05.
  expect(Object.fromEntries(asked[2] ?? [])).toEqual({
    type: 'SMS',
    page: '1',
    phoneNumber: DANA,
    limit: '10',
    startDate: '2020-03-05',
  });
});

test('messages belong to a line: the account has none, and those of another line take their place', async () => {
  await actForCustomer(backEnd, '966500000001');
  const { result, until } = await renderHook(useSmsHistoryCCPLogic, {}, Providers);
  await until(({ smsHistoryPageData }) => smsHistoryPageData !== undefined);
  const { accountId, accountSubscriptions } = getSession();
  // Selecting the account itself leaves no phone number to ask for. The old messages must vanish,
  // and no request goes out, as the two recorded queries show.
  await act(async () => selectAccountOrSubscription(accountId));
  expect(result()).toMatchObject({ smsHistoryPageData: undefined, hasError: true });
  const [, other] = accountSubscriptions;
  await act(async () => selectAccountOrSubscription(other?.id ?? ''));
  // Waiting for both conditions keeps the error of the account from passing for the answer of the
  // line.
  await until(({ hasError, smsHistoryPageData }) => !hasError && smsHistoryPageData !== undefined);
  expect((await queries('communicationMessage')).map((query) => query.get('phoneNumber'))).toEqual([
    '966500000001',
    other?.msisdn,
  ]);
});

test('a failed page leaves the one that is shown, and another try begins anew', async () => {
  await actForCustomer(backEnd, DANA);
  const props = { language: 'en' };
  const { result, until } = await renderHook(useUsageHistoryCCPLogic, props, Providers);
  await until(({ usageHistoryPageData }) => usageHistoryPageData !== undefined);
  const { usageHistoryPageData: rows, pagination = [] } = result();
  expect(pagination.length).toBeGreaterThan(1);
  expect(rows?.some(({ subscription, id }) => subscription && id)).toBe(true);

  // Only the next usage request fails, so the new try further down gets a real answer.
  await backEnd.tell('faults', { path: 'usage', status: 500, times: 1 });
  await act(() => result().onChangePageIndex(1));
  expect(result()).toMatchObject({ hasError: true, currentPageIndex: 0 });
  // toBe compares the reference: the failed page must leave the very same rows in place, along
  // with index 0.
  expect(result().usageHistoryPageData).toBe(rows);
  // Starting anew clears the error and asks for page 1, not for the page that failed.
  await act(() => result().resetOrders());
  expect(result().hasError).toBe(false);
  expect((await queries('usage')).at(-1)?.toString()).toMatch(
    /^language=en&type=detail&phoneNumber=966500000031&startDate=[-\d]+&endDate=[-\d]+&page=1&sourceSystem=CustomerCare$/,
  );
});

// The number of pages is the total divided by the returned count, rounded up: 25 / 10 gives 3.
// Without the headers there is one page.
test.each([
  [{ 'x-total-records': '25', 'x-returned-count': '10' }, 3],
  [{}, 1],
])('with the headers %j a history has %i pages', async (headers, pages) => {
  await actForCustomer(backEnd, DANA);
  const body = [{ '@subType': 'SMS' }];
  await backEnd.tell('faults', { path: 'usage', body, headers });
  const { result, until } = await renderHook(
    useUsageHistoryCCPLogic,
    { language: 'en' },
    Providers,
  );
  await until(({ usageHistoryPageData }) => usageHistoryPageData !== undefined);
  expect(result().pagination).toHaveLength(pages);
});

test.each([
  [
    { '@subType': 'VOICE', duration: 90 },
    true,
    { usage: '1.5 historyPage.usage.duration.minutes.complete (100)' },
  ],
  [
    { '@subType': 'SMS', usedAmount: { amount: 3 }, initialAllowance: 100 },
    true,
    { usage: '3 common.plans.text.unit (3)', quotaBefore: '100 common.plans.text.unit (100)' },
  ],
  [{ '@subType': 'VOICE', duration: 0 }, true, { usage: '', quotaBefore: undefined }],
  [
    { '@subType': 'DATA', usedAmount: { amount: '1,536' }, destinationDataUsage: '5G' },
    true,
    {
      usage: '1.5 common.plans.data.unit.mb',
      quotaAfter: '0 common.plans.data.unit.mb',
      destination: 'historyPage.usage.channel.5G',
    },
  ],
  [
    { '@subType': 'DATA', usedAmount: { amount: 2 * 1024 * 1024 } },
    true,
    { usage: '2 common.plans.data.unit', destination: undefined },
  ],
  [
    {
      '@subType': 'data',
      usedAmount: { amount: 0, unit: 'KB' },
      relatedEntity: [{ id: 'A' }, { id: 'B', usedAmount: 7 }],
      initialAllowance: 9,
      remainderAllowance: 0,
      destinationPhoneNumber: '9665',
      originCountry: 'FR',
    },
    false,
    {
      usage: '7 common.plans.data.unit.kb',
      quotaBefore: '9 common.plans.data.unit.kb',
      quotaAfter: undefined,
      destination: '9665',
      originCountry: 'historyPage.usage.from FR',
      subscription: 'Plan B',
    },
  ],
])('agents read %j (converted: %s) as %j', (record, isTvr8962Enabled, row) => {
  const contents = [{ productId: 'B', content: { en: { title: 'Plan B' } } }];
  // Puts the count behind the key to make it visible. A count of 0 or none leaves the bare key.
  const translate: Translate = (key, { count } = {}) => (count ? `${key} (${count})` : key);
  const context = { translate, language: 'en', contents, isTvr8962Enabled };
  expect(mapCareUsageHistoryRows([record], context)).toEqual([expect.objectContaining(row)]);
});
