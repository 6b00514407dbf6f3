/*
 * Builds the Apple Pay page of the first checkout. The basket and the function that updates its
 * payment method come from the basket context, the summary and the function that ends the step
 * from the props, and ApplePayContent gets them all. Choosing another way to pay goes back one
 * screen.
 */
import { useCheckoutBasketContext } from 'tavro_library';
import { ApplePayContent } from '../../../components/Payments/ApplePayContent';
import { useTranslation } from '../../../texts';
import type { PaymentPageProps } from './paymentPageProps';
import { PaymentScreen } from './PaymentScreen';

type ApplePayProps = Pick<PaymentPageProps, 'navigation' | 'summary' | 'submitPaymentStep'>;

export function ApplePay({ navigation, summary, submitPaymentStep }: ApplePayProps) {
  const { t } = useTranslation();
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  return (
    <PaymentScreen title={t('applePay.title')} subtitle={t('applePay.subtitle')}>
      <ApplePayContent
        basket={basket}
        updatePaymentMethod={updateBasketPaymentMethod}
        submitPaymentStep={submitPaymentStep}
        buttonLabel={t('applePay.buttonLabel')}
        invoiceDetails={summary?.invoiceDetails}
        onChooseAnother={navigation.goBack}
      />
    </PaymentScreen>
  );
}
