/*
 * Wraps VekPayContent in the common frame and feeds it from the basket payment hook and the
 * summary.
 */
import { VekPayContent } from '../../../components/Payments/VekPayContent';
import { useBasketPayment } from '../../../components/Payments/usePaymentParams';
import { useTranslation } from '../../../texts';
import type { PaymentPageProps } from './paymentPageProps';
import { PaymentScreen } from './PaymentScreen';

type VekPayProps = Pick<PaymentPageProps, 'summary' | 'submitPaymentStep'>;

export function VekPay({ summary, submitPaymentStep }: VekPayProps) {
  const { t } = useTranslation();
  // Spread into the content, so each field the hook returns becomes a prop; invoiceDetails comes
  // last and would win over a field of that name.
  const payment = useBasketPayment(submitPaymentStep);
  return (
    <PaymentScreen title={t('checkout.steps.payment.title')} subtitle={t('vek.title')}>
      <VekPayContent {...payment} invoiceDetails={summary?.invoiceDetails} />
    </PaymentScreen>
  );
}
