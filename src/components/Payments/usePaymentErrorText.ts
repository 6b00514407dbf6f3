import type { PaymentErrorCode } from 'tavro_library';
import { useTranslation } from '../../texts';

/** What a failed payment tells the customer; `general` is the key for one without a code. */
export function usePaymentErrorText() {
  const { t } = useTranslation();
  return (errorCode: PaymentErrorCode | undefined, general: string) =>
    errorCode ? t(`checkout.payment.errors.${errorCode}`) : t(general);
}
