import { View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  PaymentMethodEnum,
  useCheckoutBasketContext,
} from 'tavro_library';
import { InvoiceSummary } from '../../../components/InvoiceSummary/InvoiceSummary';
import { PaymentErrorPage } from '../../../components/Payments/PaymentErrorPage';
import { useApplePaySheet } from '../../../components/Payments/useApplePaySheet';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import type { PaymentPageProps } from './paymentPageProps';
import { PaymentScreen } from './PaymentScreen';

type ApplePayProps = Pick<PaymentPageProps, 'navigation' | 'summary' | 'submitPaymentStep'>;

export function ApplePay({ navigation, summary, submitPaymentStep }: ApplePayProps) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  const { pay, failure, dismissFailure } = useApplePaySheet({
    basket,
    updatePaymentMethod: updateBasketPaymentMethod,
    onPaid: () =>
      void submitPaymentStep({
        id: CheckoutStepIdentifierEnum.Payment,
        payload: { paymentMethod: PaymentMethodEnum.ApplePay },
      }),
  });
  return (
    <PaymentScreen title={t('applePay.title')} subtitle={t('applePay.subtitle')}>
      <View style={{ width: '90%', alignSelf: 'center', alignItems: 'center', gap: scale(24) }}>
        {summary?.invoiceDetails && <InvoiceSummary {...summary.invoiceDetails} />}
        <Button title={t('applePay.buttonLabel')} onPress={() => void pay()} />
      </View>
      {failure && (
        <PaymentErrorPage
          message={getErrorText(failure.errorCode, 'applePay.errorMessage')}
          section={SectionName.ApplePay}
          onTryAgain={() => void pay()}
          onChooseAnother={() => {
            dismissFailure();
            navigation.goBack();
          }}
        />
      )}
    </PaymentScreen>
  );
}
