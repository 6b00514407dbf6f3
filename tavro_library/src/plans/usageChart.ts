import { getConfigs } from '../foundation/configuration/configs';
import { formatDecimals, readLeadingNumber } from '../foundation/helpers/numbers';
import { parseDateTime } from '../foundation/helpers/serverDates';
import { SummaryUnitType } from '../foundation/values/history';

/** What was used in each day or hour. */
export interface ServerUsageSummary {
  summaryUnit?: string;
  details?: { summaryValue: string | number; value: number | string }[];
}

export interface UsageChart {
  /** Absent when there is nothing to draw. */
  maxValue?: number;
  /** Oldest first. */
  items: { label: string; value: number }[];
}

const MAX_BARS = 7;

const PERIOD_LABELS: Partial<Record<string, string>> = {
  [SummaryUnitType.DAYS]: 'historyPage.usage.chart.period.label.days',
  [SummaryUnitType.HOURS]: 'historyPage.usage.chart.period.label.hours',
};

export function getChartPeriodLabel(summaryUnit = '') {
  const label = PERIOD_LABELS[summaryUnit];
  return label && getConfigs().translate(label);
}

/** Where a bar stands and what is written under it; nothing for what can't be read. */
type ReadPeriod = (text: string) => { position: number; label: string } | undefined;

const READERS: Partial<Record<string, ReadPeriod>> = {
  [SummaryUnitType.DAYS]: (text) => {
    const time = parseDateTime(text);
    return time === undefined
      ? undefined
      : { position: time, label: String(new Date(time).getDate()) };
  },
  [SummaryUnitType.HOURS]: (text) => {
    const hour = readLeadingNumber(text);
    return hour === undefined ? undefined : { position: hour, label: text };
  },
};

/** The last bars; their height is compared with all of them. `convert` changes the unit. */
export function buildUsageChartData(
  { summaryUnit = '', details = [] }: ServerUsageSummary = {},
  convert = (value: number) => value,
): UsageChart {
  const bars = details
    .flatMap(({ summaryValue, value }) => {
      const period = READERS[summaryUnit]?.(String(summaryValue));
      const amount = convert(readLeadingNumber(value) ?? 0);
      return period ? [{ ...period, value: Number(formatDecimals(amount, 2)) }] : [];
    })
    .sort((one, other) => one.position - other.position);
  return {
    maxValue: Math.max(0, ...bars.map(({ value }) => value)) || undefined,
    items: bars.slice(-MAX_BARS).map(({ label, value }) => ({ label, value })),
  };
}
