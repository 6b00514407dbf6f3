import { limit } from '../foundation/helpers/allowances';
import { formatDecimals } from '../foundation/helpers/numbers';
import { AllowanceDataEnum } from '../foundation/values/allowances';
import type { SharedAllowance, SharedSubscriptionUsage } from '../plans/sharedAllowances';

type Usage = SharedSubscriptionUsage['usage'];

/** Takes away what adding binary fractions leaves behind. */
const clean = (amount: number) => Number(formatDecimals(amount, 9));

export const sum = (amounts: readonly number[]) =>
  clean(amounts.reduce((total, amount) => total + amount, 0));

const changeLines = (
  allowance: SharedAllowance,
  change: (line: SharedSubscriptionUsage) => Partial<Usage> | undefined,
): SharedAllowance => ({
  ...allowance,
  subscriptions: allowance.subscriptions.map((line) => {
    const usage = change(line);
    return usage ? { ...line, usage: { ...line.usage, ...usage } } : line;
  }),
});

/** Of a plan that is first come, first served. */
export const changeLimit = (allowance: SharedAllowance, msisdn: string, maxAmount: number) =>
  changeLines(allowance, ({ data, usage }) =>
    data.msisdn === msisdn && usage.maxAmount !== maxAmount
      ? {
          maxAmount,
          sharedPercentage: allowance.maxAmount && (100 * maxAmount) / allowance.maxAmount,
          availableAmount: Math.min(maxAmount, allowance.availableAmount),
        }
      : undefined,
  );

/**
 * Rounds parts without losing any of the whole. The smallest part that was changed makes up for it,
 * but none that was left empty: a line that gets nothing is to get nothing.
 */
function roundParts(parts: readonly number[], previous: readonly number[], decimals: number) {
  const rounded = parts.map((part) => Number(formatDecimals(part, decimals)));
  const missing = clean(sum(parts) - sum(rounded));
  if (missing === 0) return rounded;
  const canTake = (part: number, position: number) =>
    part > 0 && part + missing >= 0 && part !== previous[position];
  const smallest = Math.min(...rounded.filter(canTake));
  const taker = rounded.findIndex((part, position) => part === smallest && canTake(part, position));
  const position = taker < 0 ? rounded.indexOf(Math.max(...rounded)) : taker;
  return rounded.map((part, index) => (index === position ? clean(part + missing) : part));
}

/** Of a reserved plan: one part for each line that shares, in their order. */
export function changeParts(
  allowance: SharedAllowance,
  loaded: SharedAllowance,
  values: readonly number[],
  type: AllowanceDataEnum,
) {
  const sharing = allowance.subscriptions.filter(({ usage }) => usage.isShareActive);
  if (values.length !== sharing.length) return allowance;
  const parts = roundParts(
    values,
    sharing.map(({ usage }) => usage.maxAmount),
    type === AllowanceDataEnum.VOICE ? 0 : 1,
  );
  return changeLines(allowance, (line) => {
    const maxAmount = parts[sharing.indexOf(line)];
    if (maxAmount === undefined || maxAmount === line.usage.maxAmount) return undefined;
    const before = loaded.subscriptions.find(({ data }) => data.id === line.data.id)?.usage;
    const used = before ? before.maxAmount - before.availableAmount : 0;
    return {
      maxAmount,
      availableAmount: limit(clean(maxAmount - used), 0, allowance.availableAmount),
    };
  });
}

/** A plan that has become smaller may hold less than is reserved of it: then all get less alike. */
export function fitParts(allowance: SharedAllowance) {
  const { subscriptions, maxAmount, type } = allowance;
  const parts = subscriptions
    .filter(({ usage }) => usage.isShareActive)
    .map(({ usage }) => usage.maxAmount);
  const reserved = sum(parts);
  if (reserved <= maxAmount) return allowance;
  const fitting = parts.map((part) => (part * maxAmount) / reserved);
  return changeParts(allowance, allowance, fitting, type);
}

/** What a line gives up goes to the next one that shares, or to the one before when it is the last. */
export function switchShare(allowance: SharedAllowance, msisdn: string) {
  const line = allowance.subscriptions.find(({ data }) => data.msisdn === msisdn);
  if (!line) return allowance;
  if (!line.usage.isShareActive)
    return changeLines(allowance, (other) =>
      other === line ? { isShareActive: true } : undefined,
    );

  const sharing = allowance.subscriptions.filter(({ usage }) => usage.isShareActive);
  const position = sharing.indexOf(line);
  const neighbour = sharing[position + 1] ?? sharing[position - 1];
  if (!neighbour) return allowance;
  const given = line.usage;
  return changeLines(allowance, (other) => {
    if (other === line) return { isShareActive: false, maxAmount: 0, availableAmount: 0 };
    if (other !== neighbour) return undefined;
    return {
      maxAmount: clean(other.usage.maxAmount + given.maxAmount),
      availableAmount: clean(other.usage.availableAmount + given.availableAmount),
    };
  });
}
