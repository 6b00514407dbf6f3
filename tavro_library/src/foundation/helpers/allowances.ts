import { SharePlanUnitTypeEnum } from '../values/allowances';
import { isVoiceUnit } from './allowanceUnits';
import { type Amount, formatDecimals } from './numbers';

/** An empty text counts as 0, a missing amount as none. */
const readAmount = (amount: Amount) => Number(amount ?? NaN);

/** How full a bar is, in percent. It is full when the amounts aren't known, and may pass 100. */
export function calculatePercentage(part: Amount, total: Amount) {
  const [partAmount, totalAmount] = [readAmount(part), readAmount(total)];
  if (Number.isNaN(partAmount) || Number.isNaN(totalAmount)) return 100;
  return totalAmount === 0 ? 0 : Math.abs((partAmount / totalAmount) * 100);
}

export const limit = (value: number, lower: number, upper: number) =>
  Math.min(Math.max(lower, value), upper);

/** A line's share of an allowance, in percent or in the allowance's unit. */
export function formatShareValue(
  value: number,
  total: number,
  unit: string,
  mode: `${SharePlanUnitTypeEnum}`,
) {
  if (mode === SharePlanUnitTypeEnum.PERCENTAGE && total > 0) {
    return formatDecimals((100 * value) / total, 1);
  }
  return formatDecimals(value, isVoiceUnit(unit) ? 0 : 1);
}

/** The amount that a part of a pill stands for. */
export const resolveHeightToValue = (height: number, maximum: number, fullHeight: number) =>
  (height * maximum) / fullHeight;

/**
 * The amount of each line in a shared pill, from the positions of the dividers between their bands,
 * measured from the top; the first one is 0.
 */
export const resolveMultipleHeightsToValue = (
  heights: readonly number[],
  maximum: number,
  fullHeight: number,
) =>
  heights.map((top, index) => {
    const bottom = heights[index + 1] ?? fullHeight;
    return resolveHeightToValue(Math.max(bottom - top, 0), maximum, fullHeight);
  });
