import { View } from 'react-native';
import type { PaymentErrorCode } from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { GenericError } from '../../../components/UI-V2/GenericError/GenericError';

interface PaymentFailureProps {
  errorCode?: PaymentErrorCode | undefined;
  onTryAgain: () => void;
}

/** Stands in the place of a payment's page. The arrow above it still leads to the other ways to pay. */
export function PaymentFailure({ errorCode, onTryAgain }: PaymentFailureProps) {
  const getErrorText = usePaymentErrorText();
  return (
    <View style={{ flex: 1 }}>
      <GenericError
        subtitle={getErrorText(errorCode, 'error.generic.subtitle')}
        onTryAgain={onTryAgain}
      />
    </View>
  );
}
