import { CurrencyHelper, type Recharge, type Translate } from 'tavro_library';

/** How much is recharged, for the customer to read. */
export interface RechargeAmount {
  value: string;
  unit: string;
}

/** What the card was worth, what was typed, or what was chosen. */
export function describeAmount(recharge: Recharge, t: Translate): RechargeAmount {
  const { doviVoucherPrice, isDoviCompleted, selectedFixedAmount, variableAmount } = recharge;
  if (isDoviCompleted)
    return {
      value: CurrencyHelper.formatAmountValue(doviVoucherPrice.amount),
      unit: CurrencyHelper.getTranslatedUnit(doviVoucherPrice.unit, t),
    };
  const { value, label } = variableAmount.value
    ? { value: variableAmount.value, label: '' }
    : selectedFixedAmount;
  return {
    value: CurrencyHelper.formatAmountValue(value),
    unit: CurrencyHelper.getTranslatedUnit(label, t),
  };
}
