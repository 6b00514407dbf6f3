import type { FailedPayment } from 'tavro_library';
import { useTranslation } from '../../texts';

/** What a failed payment tells the customer; `general` is the key for one without a code. */
export function usePaymentErrorText() {
  const { t } = useTranslation();
  return ({ errorCode, isStillUnclear }: FailedPayment, general: string) => {
    if (isStillUnclear) return t('checkout.payment.errors.stillUnclear');
    return errorCode ? t(`checkout.payment.errors.${errorCode}`) : t(general);
  };
}
