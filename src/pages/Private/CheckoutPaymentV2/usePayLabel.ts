/*
 * Builds the label from the basket's price with tax included, so it changes with the basket;
 * number and unit are formatted apart.
 */
import { CurrencyHelper, useCheckoutBasketContext } from 'tavro_library';
import { useTranslation } from '../../../texts';

/** Says what the button that pays will cost. */
export function usePayLabel() {
  const { t } = useTranslation();
  const { value, unit } = useCheckoutBasketContext().basket.pricing.taxIncludedAmount;
  return t('checkout.v2.steps.payment.buttons.pay', {
    context: 'amount',
    amount: CurrencyHelper.formatPriceValue(value),
    unit: CurrencyHelper.getTranslatedUnit(unit, t),
  });
}
