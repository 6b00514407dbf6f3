/*
 * Turns the payment totals into one entry for each direction that has a total, with its label, its
 * value and a chart of its days. The chart is built from that total's own items, so the two
 * directions are scaled apart from each other.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { CurrencyHelper } from '../foundation/helpers/money';
import { type Amount, readLeadingNumber } from '../foundation/helpers/numbers';
import { CurrencyEnum } from '../foundation/values/currency';
import { TransactionDirectionEnum } from './transactionValues';
import type { UsageChart } from './usageChart';
import type { UsageTotal } from './usageTotals';

/** All that was paid in one direction, as the history gives it. */
export interface ServerTransactionTotal {
  direction: `${TransactionDirectionEnum}`;
  totalAmount?: { amount?: Amount; unit?: string };
  /** One for each day with payments. */
  items?: { startDate: string; totalAmount?: { amount?: Amount } }[];
}

const getTransactionTotalLabel = (unit: string | undefined, type: string, translator: Translate) =>
  translator(`historyPage.transaction.total.button.${CurrencyEnum.parseCurrency(unit)}.${type}`);

/** By the calendar: a new month's days follow those of the old one. */
function buildTransactionChartData(
  items: NonNullable<ServerTransactionTotal['items']>,
): UsageChart {
  // Sorted by the full date before it is cut down to a day number: 1 February and 31 January come
  // out as 31, 1. An amount that can't be read counts as 0 and keeps its bar.
  const bars = items
    .map(({ startDate, totalAmount }) => ({
      day: new Date(startDate),
      value: readLeadingNumber(totalAmount?.amount) ?? 0,
    }))
    .sort((one, other) => one.day.getTime() - other.day.getTime());
  // Math.max without arguments gives -Infinity, so an empty list needs its own case.
  return {
    maxValue: bars.length > 0 ? Math.max(...bars.map(({ value }) => value)) : undefined,
    items: bars.map(({ day, value }) => ({ label: String(day.getDate()), value })),
  };
}

/** What came in, then what went out. */
export const mapTransactionTotals = (
  totals: readonly ServerTransactionTotal[],
  translator: Translate,
): UsageTotal[] =>
  [TransactionDirectionEnum.IN, TransactionDirectionEnum.OUT].flatMap((type) => {
    // The first total of a direction counts. A direction without one gets no entry, rather than an
    // entry of zero.
    const total = totals.find(({ direction }) => direction === type);
    if (!total) return [];
    const { totalAmount, items = [] } = total;
    return [
      {
        type,
        label: getTransactionTotalLabel(totalAmount?.unit, type, translator),
        value: Number(CurrencyHelper.formatAmountValue(totalAmount?.amount)),
        data: buildTransactionChartData(items),
        periodLabel: translator('historyPage.transaction.chart.period.label'),
      },
    ];
  });
