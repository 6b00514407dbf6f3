import { View } from 'react-native';
import { UNCLEAR_PAYMENT, type PaymentErrorCode } from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { GenericError } from '../../../components/UI-V2/GenericError/GenericError';
import { useTranslation } from '../../../texts';

/** Says that nothing was paid only where that is known. */
export const getFailureTitle = (errorCode: PaymentErrorCode | undefined) =>
  errorCode === UNCLEAR_PAYMENT ? 'error.generic.title' : 'checkout.v2.errors.toast.defaultTitle';

interface PaymentFailureProps {
  errorCode?: PaymentErrorCode | undefined;
  onTryAgain: () => void;
}

/** Stands in the place of a payment's page. The arrow above it still leads to the other ways to pay. */
export function PaymentFailure({ errorCode, onTryAgain }: PaymentFailureProps) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  return (
    <View style={{ flex: 1 }}>
      <GenericError
        title={errorCode && t(getFailureTitle(errorCode))}
        subtitle={getErrorText(errorCode, 'error.generic.subtitle')}
        onTryAgain={onTryAgain}
      />
    </View>
  );
}
