import { calculatePercentage, limit, type AllowanceGauge } from 'tavro_library';

/** How far the bar or the pill of an allowance is filled: never beyond its end, even when more was used. */
export const getFilledPercentage = ({
  amount,
  maxValue,
}: Pick<AllowanceGauge, 'amount' | 'maxValue'>): number =>
  limit(calculatePercentage(amount, maxValue), 0, 100);
