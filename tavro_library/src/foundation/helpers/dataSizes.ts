import type { Translate } from '../configuration/libraryConfig';
import { formatDecimals, readLeadingNumber } from './numbers';

/** From the largest to the smallest. */
export enum DataSizeUnitEnum {
  GB = 'GB',
  MB = 'MB',
  KILOBYTES = 'kilobytes',
  BYTES = 'bytes',
}

const STEP = 1024;
const UNITS_FROM_LARGEST: readonly string[] = Object.values(DataSizeUnitEnum);
const UNITS_FROM_BYTES = ['BYTES', 'KILOBYTES', 'MB', 'GB', 'TB'];

export const isDataUnit = (unit: string) => unit.toUpperCase() in DataSizeUnitEnum;

function convertDataToConvesionUnit(value: number, unit: string, toMegabytes = false) {
  const steps = UNITS_FROM_BYTES.indexOf(unit.toUpperCase());
  if (steps < 0) return 0;
  const stepsOfResult = UNITS_FROM_BYTES.indexOf(toMegabytes ? 'MB' : 'GB');
  return Number(formatDecimals(value * STEP ** (steps - stepsOfResult), 1));
}

function convertConvesionUnitToData(
  value: number,
  fromUnit: `${DataSizeUnitEnum}`,
  toUnit: `${DataSizeUnitEnum}`,
) {
  const steps = UNITS_FROM_LARGEST.indexOf(toUnit) - UNITS_FROM_LARGEST.indexOf(fromUnit);
  if (steps < 0) throw new Error('input unit has to be larger than the output unit');
  return Number(formatDecimals(value * STEP ** steps, 0));
}

const cutToTwoDecimals = (number: number) => Math.floor(100 * number) / 100;

function convertToMBorGB({ kbValue, translate }: { kbValue: string; translate: Translate }) {
  const megabytes = (readLeadingNumber(kbValue.replaceAll(',', '')) ?? 0) / STEP;
  const gigabytes = megabytes / STEP;
  return gigabytes >= 1
    ? `${cutToTwoDecimals(gigabytes)} ${translate('common.plans.data.unit')}`
    : `${cutToTwoDecimals(megabytes)} ${translate('common.plans.data.unit.mb')}`;
}

/** Data sizes, whose units are 1024 times the next smaller one. */
export const DataSizeConverter = {
  /** In gigabytes, or megabytes, with one decimal; 0 for a unit that doesn't exist. */
  convertDataToConvesionUnit,

  /** From a unit to a smaller one, as a whole number. */
  convertConvesionUnitToData,

  /** The text of a size in kilobytes. It is cut, not rounded, so that nobody is promised too much. */
  convertToMBorGB,
};
