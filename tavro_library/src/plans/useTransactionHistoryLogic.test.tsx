/*
 * Runs the transaction history hook against a sandbox back end and checks what it shows as well as
 * what it asks for. Before each test a user is signed in and one account selected; openHistory
 * then renders the hook and waits for its first loads. Tests act through the returned use, which
 * lets the back end settle, and read the state through history, which must be called again after
 * each action. Faults told to the back end stand for failed or special answers, and the recorded
 * calls show how often something was asked.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { formatQueryDate, startOfDay } from '../foundation/helpers/dates';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { runTestsIn } from '../foundation/testing/timeZone';
import { DetailsIconTypeEnum, HistoryTypeElementEnum } from '../foundation/values/history';
import { useTransactionHistoryLogic } from './useTransactionHistoryLogic';

// The day limits below depend on the local clock, so the zone is fixed.
runTestsIn('Asia/Riyadh');
const backEnd = startBackEnd(startSandbox);
beforeEach(async () => {
  await signIn(backEnd, '966500000031');
  selectAccountOrSubscription('ACC-1031');
});
afterEach(signOut);

type History = ReturnType<typeof useTransactionHistoryLogic>;

/**
 * Returns history as a function and not as a snapshot, since each render makes a new object with
 * new callbacks.
 */
async function openHistory() {
  const screen = await renderHook(
    useTransactionHistoryLogic,
    { language: 'en', translator: (key: string) => key },
    SessionProvider,
  );
  await act(backEnd.settle);
  const use = async (action: (history: History) => unknown) => {
    // The promise of the action is not awaited; settling the back end does the waiting. Tests that
    // expect a rejection call the method directly, where they can catch it.
    await act(async () => void action(screen.result()));
    await act(backEnd.settle);
  };
  return { history: screen.result, use };
}

const listElements = ({ detailed }: History) => detailed.flatMap(({ elements }) => elements);
/**
 * Compares in whole hundredths, since sums of decimals drift: 0.1 and 0.2 add up to
 * 0.30000000000000004, which becomes 30 here.
 */
const sumOf = (values: number[]) => Math.round(values.reduce((sum, each) => sum + each, 0) * 100);

/**
 * Takes the first match and throws when there is none, so that a missing payment is reported by
 * its type.
 */
const find = (history: History, type: HistoryTypeElementEnum) => {
  const found = listElements(history).find((element) => element.type === type);
  if (!found) throw new Error(`No payment of the type ${type}`);
  return found;
};

const getQueries = async (path: string) =>
  (await backEnd.getCalls(path)).map(({ query }) => new URLSearchParams(query));

// Three sources have to agree for each choice of days: a total, the bars beneath it and the rows
// of the list.
test('rows, bars and totals tell of the same payments', async () => {
  const { history, use } = await openHistory();
  for (const pill of [1, 2, 0]) {
    await use(({ filtersDatePills }) => filtersDatePills[pill]?.onPress());
    // Pressing a pill only chooses the days; the lists follow once they are applied.
    await use(({ onApplyFilters }) => onApplyFilters(true));
    const { total } = history();
    for (const { value, data } of total)
      expect(sumOf(data.items.map((bar) => bar.value))).toBe(sumOf([value]));
    const out = total.find(({ type }) => type === 'OUT');
    const { RECHARGE, WALLET_ADJUSTMENT, MANAGE_ACCOUNT_BALANCE } = HistoryTypeElementEnum;
    // With her recharge card she has recharged a friend, with others herself.
    const paid = listElements(history()).filter(
      ({ type, firstLine }) =>
        (type !== RECHARGE || firstLine?.iconType === DetailsIconTypeEnum.DOVI) &&
        type !== WALLET_ADJUSTMENT,
    );
    // Each transfer counts as 25, the amount its details show in a test below, so two of them add
    // 50. Its first line has to add nothing to the amounts, or it would be counted twice.
    const transfers = paid.filter(({ type }) => type === MANAGE_ACCOUNT_BALANCE).length * 25;
    const amounts = paid.map(({ firstLine }) => Number(firstLine?.data.value ?? 0));
    expect(sumOf([...amounts, transfers])).toBe(sumOf([out?.value ?? 0]));
  }
});

// The two limits are written differently. Local midnight in Riyadh, at UTC+3, reads 21:00Z of the
// day before, while the end carries the local calendar day with the last millisecond before
// midnight.
test('whole days are asked for to their last moment, as the clock on the wall shows it', async () => {
  const { use } = await openHistory();
  const day = startOfDay(new Date());
  // Date rolls over into the month before when the day number drops below one.
  day.setDate(day.getDate() - 3);
  await use(({ onSetDates }) => onSetDates(day, day));
  await use(({ onApplyFilters }) => onApplyFilters(true));
  // Opening the history has asked for payments too, so only the newest call tells of the chosen
  // day.
  const query = (await getQueries('/payments')).at(-1);
  expect(query?.get('startDate')).toBe(day.toISOString());
  expect(query?.get('endDate')).toBe(`${formatQueryDate(day)}T23:59:59.999Z`);
});

test('what was paid for is asked once, and stands at every payment of that basket', async () => {
  const { history, use } = await openHistory();
  // Rows share an id when one basket was paid by two means, so an id that occurs exactly twice
  // marks such a pair.
  const bought = listElements(history()).filter(
    ({ id }, _, all) => all.filter((other) => other.id === id).length === 2,
  );
  expect(bought.map(({ firstLine }) => firstLine?.subLabel)).toEqual(['', 'Visa •••• 4242']);

  const id = bought[0]?.id ?? '';
  await use(({ fetchPaymentDetail }) => fetchPaymentDetail(id));
  // Asked in a step of its own, after the first answer has been stored; the hook then finds the
  // contents and makes no second call.
  await use(({ fetchPaymentDetail }) => fetchPaymentDetail(id));
  expect(await backEnd.getCalls(`shopping-carts/${id}`)).toHaveLength(1);
  const contents = listElements(history()).filter((element) => element.id === id);
  // Contents are kept by basket, so both rows show them although the details were fetched once.
  expect(contents.map(({ content }) => content?.map(({ mainLabel }) => mainLabel))).toEqual(
    Array(2).fill(['Music for a month', 'Extra minutes', 'VAT 15%']),
  );
});

// Each entry pairs a payment type with the rows its details must have. toMatchObject compares just
// the fields named here, but the number of rows must be the same.
test.each([
  [
    HistoryTypeElementEnum.RECHARGE,
    [
      { data: { value: '100' }, related: { mainLabel: '966500000031' } },
      { mainLabel: 'VAT 15%', data: { value: '15' } },
    ],
  ],
  [HistoryTypeElementEnum.WALLET_ADJUSTMENT, [{ data: { value: '10' } }]],
  [
    HistoryTypeElementEnum.MANAGE_ACCOUNT_BALANCE,
    [{ data: { value: '25' } }, { mainLabel: '966500000098' }],
  ],
])('tells what a payment of the type %s was for', async (type, rows) => {
  const { history, use } = await openHistory();
  await use(({ fetchPaymentDetail }) => fetchPaymentDetail(find(history(), type).id));
  expect(find(history(), type).content).toMatchObject(rows);
});

test('what was paid back stands among the payments as a minus, and says so', async () => {
  const body = [{ paymentDate: new Date(), totalAmount: { amount: -109.25, units: 'SAR' } }];
  // Has to be told before the history opens, because opening it loads the list.
  await backEnd.tell('faults', { path: 'payments\\?', body });
  const { history } = await openHistory();
  expect(listElements(history())[0]?.firstLine?.data).toMatchObject({
    value: '-109.25',
    label: 'historyPage.transaction.detail.refund',
  });
});

test('a payment without a basket, or with one that fails, keeps its details to itself', async () => {
  const { history } = await openHistory();
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // An empty id is turned down before the back end is asked, which the empty list of calls
  // confirms.
  await expect(history().fetchPaymentDetail('')).rejects.toThrow();
  expect(warn).toHaveBeenCalledWith('Id invalid');
  expect(await backEnd.getCalls('shopping-carts')).toEqual([]);

  const { id } = find(history(), HistoryTypeElementEnum.GIFT);
  // Fails once only. The failure leaves nothing stored for the basket, so the second attempt asks
  // again and fills in the contents.
  await backEnd.tell('faults', { path: 'shopping-carts/', status: 500, times: 1 });
  await expect(history().fetchPaymentDetail(id)).rejects.toThrow();
  await act(() => history().fetchPaymentDetail(id));
  expect(find(history(), HistoryTypeElementEnum.GIFT).content).toBeDefined();
});

// Rows are narrowed in the hook and totals by the back end, so their agreement is worth a test.
test('filters narrow the rows and the totals alike', async () => {
  const { history, use } = await openHistory();
  const { GIFT } = HistoryTypeElementEnum;
  const groups = history().filters.map(({ value }) => value.map(({ id }) => id));
  expect(groups[0]).toEqual(expect.arrayContaining(['cart', 'gift', 'recharge', 'renewal']));
  // Filters of two groups are chosen in turn and applied together; a payment has to meet both to
  // remain.
  await use(({ onSelectFilter }) => onSelectFilter('transactionType', { id: 'gift' }));
  await use(({ onSelectFilter }) => onSelectFilter('paymentMethods', { id: 'applepay' }));
  await use(({ onApplyFilters }) => onApplyFilters(false));
  expect(listElements(history()).map(({ type }) => type)).toEqual([GIFT]);
  expect(history().total.map(({ type, value }) => [type, value])).toEqual([
    ['OUT', Number(find(history(), GIFT).firstLine?.data.value)],
  ]);
});

// The fault hits the summary request alone, so the list and the filters load well beside it.
test('reloads only what has failed', async () => {
  const { history, use } = await openHistory();
  await backEnd.tell('faults', { path: 'type=summary', status: 500, times: 1 });
  await use(({ onApplyFilters }) => onApplyFilters(true));
  expect(history().hasError).toEqual({ total: true, detailed: false, filters: false });
  // Counted after the failure: exactly one more call means that the reload left the healthy list
  // alone.
  const before = (await backEnd.getCalls('/payments')).length;
  await use(({ reloadData }) => reloadData());
  expect(history().total).toHaveLength(2);
  expect(await backEnd.getCalls('/payments')).toHaveLength(before + 1);
});
