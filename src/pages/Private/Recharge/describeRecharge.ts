import { CurrencyHelper, type Recharge, type Translate } from 'tavro_library';

/** How much is recharged, for the customer to read. */
export interface RechargeAmount {
  value: string;
  unit: string;
}

const describe = (value: number | string, unit: string, t: Translate): RechargeAmount => ({
  value: CurrencyHelper.formatAmountValue(value),
  unit: CurrencyHelper.getTranslatedUnit(unit, t),
});

/** What was typed or chosen, or what the card is worth. */
export function describeChoice(recharge: Recharge, t: Translate): RechargeAmount {
  const { doviVoucherPrice, selectedFixedAmount, variableAmount } = recharge;
  if (doviVoucherPrice.amount) return describe(doviVoucherPrice.amount, doviVoucherPrice.unit, t);
  return variableAmount.value
    ? describe(variableAmount.value, '', t)
    : describe(selectedFixedAmount.value, selectedFixedAmount.label, t);
}

/** What is paid for, whatever was typed since. */
export function describePurchase(recharge: Recharge, t: Translate): RechargeAmount {
  const [line] = recharge.rechargeBasket.basketItems;
  if (!line) return describeChoice(recharge, t);
  const { value, unit } = line.pricing.dutyFreeAmount;
  return describe(value, unit, t);
}
