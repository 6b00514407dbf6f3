import { isUnlimitedValue, type PlanValue } from 'tavro_library';
import { useTranslation } from '../../../../texts';

/** How an amount is written: in a pill its unit has a line of its own. */
export function usePlanValueText({ value, unitType: unit }: PlanValue) {
  const { t } = useTranslation();
  if (!isUnlimitedValue(value)) return { amount: value || 0, unit, spoken: `${value} ${unit}` };
  const amount = t('reVidadPage.pills.unlimited');
  return { amount, unit, spoken: amount };
}
