/*
 * Compares what the usage and payment history hooks show with the records of the sandbox's model,
 * at moments where a day, month or year has just turned or is about to. Before each test the clock
 * is faked, the back end is reset and a customer is signed in; afterwards the session and the real
 * clock are restored. Each test keeps one rendered hook and takes it through every range in turn:
 * choose the days, apply them, wait, then compare totals, graph bars and the number of detailed
 * records.
 */
import { act } from 'react';
import { createModel, personByNumber } from '../../../sandbox/model';
import { movementsFor } from '../../../sandbox/movements';
import { startSandbox } from '../../../sandbox/server';
import { startOfDay } from '../foundation/helpers/dates';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useTransactionHistoryLogic } from './useTransactionHistoryLogic';
import { useUsageHistoryLogic } from './useUsageHistoryLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);
afterEach(() => void jest.useRealTimers());

const LINES = ['SUB-0031', 'SUB-0032'];

/**
 * Local midnight of that day. The Date constructor rolls over month ends: on 1 March 2026, one day
 * ago is day 0 of March, which is 28 February. A negative count gives a coming day, which
 * `isWithin` uses for tomorrow.
 */
const daysAgo = (days: number) => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - days);
};

/** Each with its first and last day, counted back from today, and the button that chooses it. */
const RANGES: { from: number; to: number; pill?: number }[] = [
  { from: 0, to: 0, pill: 0 },
  { from: 6, to: 0, pill: 1 },
  { from: 29, to: 0, pill: 2 },
  { from: 2, to: 2 },
  { from: 60, to: 1 },
];

type History = ReturnType<typeof useUsageHistoryLogic | typeof useTransactionHistoryLogic>;

const choose = (
  { onSetDates, filtersDatePills }: History,
  { from, to, pill }: (typeof RANGES)[0],
) =>
  pill === undefined ? onSetDates(daysAgo(from), daysAgo(to)) : filtersDatePills[pill]?.onPress();

/** The days of a graph, oldest first, with what each of them adds up to. */
const sumByDay = (records: { at: string; amount: number }[]) => {
  // Keyed by the start of the local day, so days without records get no bar.
  const sums = new Map<number, number>();
  for (const { at, amount } of records) {
    const day = startOfDay(new Date(at)).getTime();
    sums.set(day, (sums.get(day) ?? 0) + amount);
  }
  // Sorted by timestamp because the label is only the day of the month, which repeats over a long
  // range. Rounding removes floating point residue: 0.1 + 0.2 becomes 0.3.
  return [...sums]
    .sort(([one], [other]) => one - other)
    .map(([day, sum]) => ({
      label: String(new Date(day).getDate()),
      value: Math.round(sum * 100) / 100,
    }));
};

const sumOf = (bars: { value: number }[]) => bars.reduce((sum, { value }) => sum + value, 0);

// Months count from zero, so the first two moments are 28 February and 1 March 2026, two minutes
// apart.
describe.each([
  ['a minute before midnight', new Date(2026, 1, 28, 23, 59)],
  ['a minute after midnight', new Date(2026, 2, 1, 0, 1)],
  ['a minute after new year', new Date(2027, 0, 1, 0, 1)],
  ['noon', new Date(2026, 6, 15, 12)],
])('at %s', (_, now) => {
  // The end is the midnight after the last day and is itself excluded. At noon on 15 July, the
  // range from 2 to 2 runs from 13 July 00:00 up to, but not including, 14 July 00:00.
  const isWithin = ({ from, to }: (typeof RANGES)[0], at: string) =>
    new Date(at) >= daysAgo(from) && new Date(at) < daysAgo(to - 1);

  beforeEach(async () => {
    // Only the time of day: everything else goes on.
    jest.useFakeTimers({
      now,
      doNotFake: [
        'setTimeout',
        'clearTimeout',
        'setInterval',
        'clearInterval',
        'setImmediate',
        'clearImmediate',
        'nextTick',
        'queueMicrotask',
        'performance',
        'hrtime',
      ],
    });
    // Comes after the clock is set, since the expected records are those of a model created for
    // the same moment.
    await backEnd.tell('reset');
    await signIn(backEnd, '966500000031');
    selectAccountOrSubscription('ACC-1031');
  });

  test('the usage of any days is that of the model, to the last record', async () => {
    const { usage } = createModel(now);
    const { result } = await renderHook(
      useUsageHistoryLogic,
      { language: 'en', translator: (key: string) => key },
      SessionProvider,
    );
    // Settles at least once before looking at the flags, and reads `result()` anew each round
    // because a render replaces the object.
    const rest = async () => {
      do await act(backEnd.settle);
      while (Object.values(result().isLoading).some(Boolean));
    };
    for (const range of RANGES) {
      await act(async () => choose(result(), range));
      // A separate act from the choice, so that the handler is taken from the render that already
      // knows the new dates.
      await act(async () => result().onApplyFilters(true));
      await rest();
      const messages = usage
        .filter(({ kind, lineId }) => kind === 'SMS' && LINES.includes(lineId))
        .filter(({ at }) => isWithin(range, at));
      const total = result().total.find(({ type }) => type === 'SMS');
      expect(total?.value ?? 0).toBe(messages.length);
      // A range without messages has no total, so there is no graph or detail list to compare.
      if (!total) continue;
      // The graph is expected to hold at most the last seven days that have messages, while the
      // total covers the whole range. For a single day the bars aren't compared.
      if (range.from !== range.to) expect(total.data.items).toEqual(sumByDay(messages).slice(-7));

      await act(async () => result().setTotalSelected('SMS'));
      await rest();
      // Details come in portions; the count is right only after the last one has been fetched.
      while (!result().detailedLimitReached) {
        await act(async () => result().onGetMore());
        await rest();
      }
      expect(result().detailed.flatMap(({ data }) => data)).toHaveLength(messages.length);
    }
  });

  test('the payments of any days are those of the model, to the last record', async () => {
    const model = createModel(now);
    const dana = personByNumber(model, '966500000031');
    const { result } = await renderHook(
      useTransactionHistoryLogic,
      { language: 'en', translator: (key: string) => key },
      SessionProvider,
    );
    for (const range of RANGES) {
      await act(async () => choose(result(), range));
      await act(async () => result().onApplyFilters(true));
      await act(backEnd.settle);
      const paid = (dana ? movementsFor(model, dana) : [])
        .filter(({ paidAt }) => isWithin(range, paidAt))
        .filter(({ method, cartId }) => {
          // A payment whose cart isn't found still counts; only the loyalty method and hidden
          // baskets are left out.
          const cart = model.carts.find(({ id }) => id === cartId);
          return method !== 'LOYAL' && cart?.type !== 'hidden_basket';
        });
      expect(result().detailed.flatMap(({ elements }) => elements)).toHaveLength(paid.length);
      for (const direction of ['IN', 'OUT']) {
        const bars = sumByDay(
          paid
            .filter((payment) => payment.direction === direction)
            .map((payment) => ({ at: payment.paidAt, amount: payment.counted })),
        );
        const total = result().total.find(({ type }) => type === direction);
        // Unlike the usage graph, this one is compared over all days of the range, single days
        // included.
        expect(total?.data.items ?? []).toEqual(bars);
        // Compared approximately, as adding rounded bars can bring back a floating point residue.
        expect(total?.value ?? 0).toBeCloseTo(sumOf(bars));
      }
    }
  });
});
