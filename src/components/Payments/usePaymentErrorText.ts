import { use } from 'react';
import { CheckoutBasketContext, type FailedPayment } from 'tavro_library';
import { useTranslation } from '../../texts';

/** What a failed payment tells the customer; `general` is the key for one without a code. */
export function usePaymentErrorText() {
  const { t } = useTranslation();
  const refusal = use(CheckoutBasketContext)?.basket.validationResult;
  return ({ errorCode, isStillUnclear, isEarlierUnclear }: FailedPayment, general: string) => {
    if (isStillUnclear) return t('checkout.payment.errors.stillUnclear');
    if (isEarlierUnclear) return t('checkout.payment.errors.earlierUnclear');
    if (errorCode) return t(`checkout.payment.errors.${errorCode}`);
    // No other way to pay would help where the basket itself can't be bought any more.
    return t(refusal ? `basket.validation.msg.${refusal.code}` : general);
  };
}
