import { getAllowanceDisplayValue, isVoiceUnit } from '../foundation/helpers/allowanceUnits';
import type { SharedAllowance } from '../plans/sharedAllowances';
import { sum } from './changeShares';

const sumParts = ({ subscriptions }: SharedAllowance) =>
  sum(subscriptions.map(({ usage }) => usage.maxAmount));

const addUpRemainders = ({ subscriptions, availableAmount, payloadUnit }: SharedAllowance) => {
  const left = sum(subscriptions.map(({ usage }) => usage.unconvertedSubAllowanceAmount));
  const difference = Number(getAllowanceDisplayValue(payloadUnit, left)) - availableAmount;
  // Each line's minutes are rounded by themselves.
  return isVoiceUnit(payloadUnit) ? Math.abs(difference) < subscriptions.length : difference === 0;
};

/**
 * Reserved parts that don't add up can't be changed without losing some of the whole. Those that are
 * more than it can be fitted.
 */
export function areSharesValid(
  allowances: readonly SharedAllowance[],
  { isReserved, isTvr3775Enabled }: { isReserved: boolean; isTvr3775Enabled: boolean },
) {
  const [first] = allowances;
  if (!first) return false;
  if (!isReserved) return true;
  if (isTvr3775Enabled) return sumParts(first) >= first.maxAmount;
  return allowances.every((allowance) => {
    const parts = sumParts(allowance);
    return (
      parts > allowance.maxAmount || (parts === allowance.maxAmount && addUpRemainders(allowance))
    );
  });
}
