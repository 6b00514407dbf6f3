import { getAllowanceDisplayValue } from '../foundation/helpers/allowanceUnits';
import type { SharedAllowance } from '../plans/sharedAllowances';
import { sum } from './changeShares';

const addUpTotals = ({ subscriptions, maxAmount }: SharedAllowance) =>
  sum(subscriptions.map(({ usage }) => usage.maxAmount)) === maxAmount;

const addUpRemainders = ({ subscriptions, availableAmount, payloadUnit }: SharedAllowance) => {
  const left = sum(subscriptions.map(({ usage }) => usage.unconvertedSubAllowanceAmount));
  return getAllowanceDisplayValue(payloadUnit, left) === availableAmount;
};

/** Reserved parts that don't add up can't be changed without losing some of the whole. */
export function areSharesValid(
  allowances: readonly SharedAllowance[],
  { isReserved, isTvr3775Enabled }: { isReserved: boolean; isTvr3775Enabled: boolean },
) {
  const [first] = allowances;
  if (!first) return false;
  if (!isReserved) return true;
  return isTvr3775Enabled
    ? addUpTotals(first)
    : allowances.every((allowance) => addUpTotals(allowance) && addUpRemainders(allowance));
}
