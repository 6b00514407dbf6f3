import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { UNCLEAR_PAYMENT, type FailedPayment } from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import { GenericError } from '../../../components/UI-V2/GenericError/GenericError';
import { useTranslation } from '../../../texts';

/** Says that nothing was paid only where that is known. */
export const getFailureTitle = ({ errorCode }: FailedPayment) =>
  errorCode === UNCLEAR_PAYMENT ? 'error.generic.title' : 'checkout.v2.errors.toast.defaultTitle';

/** Stands in the place of a payment's page. The arrow above it still leads to the other ways to pay. */
export const LoadFailure = (props: ComponentProps<typeof GenericError>) => (
  <View style={{ flex: 1 }}>
    <GenericError {...props} />
  </View>
);

interface PaymentFailureProps {
  failure: FailedPayment;
  /** Finds out first, where it isn't clear whether the payment went through. */
  onTryAgain: () => void;
}

/** The same for a payment that was tried: says what became of the money. */
export function PaymentFailure({ failure, onTryAgain }: PaymentFailureProps) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { goHome } = useWaysOut();
  return (
    <LoadFailure
      title={t(getFailureTitle(failure))}
      subtitle={getErrorText(failure, 'payOnDelivery.errorMessage')}
      onTryAgain={onTryAgain}
      onLeave={failure.isStillUnclear ? goHome : undefined}
    />
  );
}
