import { DataSizeConverter } from '../foundation/helpers/dataSizes';
import { roundToDecimals } from '../foundation/helpers/numbers';
import { HistoryFilterValueEnum, HistoryUsageDataEnum } from '../foundation/values/history';
import type { HistoryFilterGroup } from './historyFilters';
import {
  buildUsageChartData,
  getChartPeriodLabel,
  type ServerUsageSummary,
  type UsageChart,
} from './usageChart';
import { getUsageUnitLabel, toDataSizeUnit } from './usageLabels';

/** All that was used of one kind, as the history gives it. */
export interface ServerUsageTotal {
  /** What it was, in any case. */
  '@subType': string;
  totalAmount?: { amount?: number | string; unit?: string };
  usedAmount?: ServerUsageSummary;
}

/** A total as the screens show it. */
export interface UsageTotal {
  /** In capitals. */
  type: string;
  /** The unit of the value. */
  label: string;
  value: number;
  data: UsageChart;
  /** What the bars of the chart stand for. */
  periodLabel?: string;
}

const { DATA, VOICE, SMS, TRANS_IN, TRANS_OUT, VAS, MMS } = HistoryFilterValueEnum;

/** Also of the totals of payments. */
export const HISTORY_TOTALS_ORDER: readonly string[] = [
  DATA,
  VOICE,
  SMS,
  TRANS_IN,
  TRANS_OUT,
  HistoryFilterValueEnum.WALLET,
  HistoryFilterValueEnum.APPLE_PAY,
  HistoryFilterValueEnum.CART,
  HistoryFilterValueEnum.CC,
  HistoryFilterValueEnum.DC,
  HistoryFilterValueEnum.DELIVERY,
  HistoryFilterValueEnum.GIFT,
  HistoryFilterValueEnum.RECHARGE,
  HistoryFilterValueEnum.RENEWAL,
  HistoryFilterValueEnum.VKE_PAY,
  HistoryFilterValueEnum.SIM_ADDED,
  HistoryFilterValueEnum.SIM_REMOVED,
  VAS,
  MMS,
];

/** What isn't listed comes last. */
const getPosition = ({ type }: UsageTotal) =>
  HISTORY_TOTALS_ORDER.includes(type)
    ? HISTORY_TOTALS_ORDER.indexOf(type)
    : HISTORY_TOTALS_ORDER.length;

const SECONDS_PER_MINUTE = 60;
/** From here on megabytes are hard to read. */
const MAX_MEGABYTES = 1000;

const toMinutes = (seconds: number) => roundToDecimals(seconds / SECONDS_PER_MINUTE, 1);

/** How a total and its chart are counted for the customer. */
function getDisplayUnit(type: string, unit: string, amount: number) {
  if (type === VOICE) return { unit, convert: toMinutes };
  if (type !== DATA) return { unit, convert: (value: number) => value };
  const convertData = (value: number, toMegabytes: boolean) =>
    DataSizeConverter.convertDataToConvesionUnit(value, toDataSizeUnit(unit), toMegabytes);
  const inMegabytes = convertData(amount, true) < MAX_MEGABYTES;
  return {
    unit: inMegabytes ? HistoryUsageDataEnum.MB : HistoryUsageDataEnum.GB,
    convert: (value: number) => convertData(value, inMegabytes),
  };
}

/** With filter groups, only what is marked in the first of them. */
export const selectUsageTotals = (
  totals: readonly UsageTotal[],
  [typeGroup]: readonly HistoryFilterGroup[] = [],
) =>
  totals.filter(
    ({ type }) =>
      !typeGroup ||
      typeGroup.value.some(({ id, isSelected }) => isSelected && id.toUpperCase() === type),
  );

export const mapUsageTotals = (totals: readonly ServerUsageTotal[]): UsageTotal[] =>
  totals
    .flatMap(({ '@subType': subType, totalAmount, usedAmount }) => {
      const amount = Number(totalAmount?.amount);
      if (Number.isNaN(amount)) return [];
      const type = subType.toUpperCase();
      const { unit, convert } = getDisplayUnit(type, totalAmount?.unit ?? '', amount);
      return [
        {
          type,
          label: getUsageUnitLabel(unit, type, convert(amount)),
          value: convert(amount),
          data: buildUsageChartData(usedAmount, convert),
          periodLabel: getChartPeriodLabel(usedAmount?.summaryUnit),
        },
      ];
    })
    .sort((one, other) => getPosition(one) - getPosition(other));
