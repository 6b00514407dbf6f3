import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { isUnclearPayment, STILL_UNCLEAR_PAYMENT, type PaymentErrorCode } from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import { GenericError } from '../../../components/UI-V2/GenericError/GenericError';
import { useTranslation } from '../../../texts';

/** Says that nothing was paid only where that is known. */
export const getFailureTitle = (errorCode: PaymentErrorCode | undefined) =>
  isUnclearPayment(errorCode) ? 'error.generic.title' : 'checkout.v2.errors.toast.defaultTitle';

/** Stands in the place of a payment's page. The arrow above it still leads to the other ways to pay. */
export const LoadFailure = (props: ComponentProps<typeof GenericError>) => (
  <View style={{ flex: 1 }}>
    <GenericError {...props} />
  </View>
);

interface PaymentFailureProps {
  errorCode: PaymentErrorCode | undefined;
  /** Finds out first, where it isn't clear whether the payment went through. */
  onTryAgain: () => void;
}

/** The same for a payment that was tried: says what became of the money. */
export function PaymentFailure({ errorCode, onTryAgain }: PaymentFailureProps) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { goHome } = useWaysOut();
  return (
    <LoadFailure
      title={t(getFailureTitle(errorCode))}
      subtitle={getErrorText(errorCode, 'payOnDelivery.errorMessage')}
      onTryAgain={onTryAgain}
      onLeave={errorCode === STILL_UNCLEAR_PAYMENT ? goHome : undefined}
    />
  );
}
