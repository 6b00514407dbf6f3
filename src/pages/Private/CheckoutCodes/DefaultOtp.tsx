/*
 * Confirms a purchase by a code to the session's number, on the shared number page with its field
 * locked. The code entry has no flag of its own: it is open whenever the page is focused, and
 * closing it means leaving the step. A confirmed code submits the Otp step.
 */
import { useIsFocused } from '@react-navigation/native';
import {
  CheckoutStepIdentifierEnum,
  useCheckoutDefaultOtp,
  useFeedbackOperations,
  useSession,
  type CheckoutManager,
} from 'tavro_library';
import { useTranslation } from '../../../texts';
import { CheckoutPhoneNumberOtp } from './CheckoutPhoneNumberOtp';

interface DefaultOtpProps extends Pick<CheckoutManager, 'submitStep'> {
  goBack: () => void;
}

/** Has a signed-in buyer confirm by a code to their own number. */
export function DefaultOtp({ submitStep, goBack }: DefaultOtpProps) {
  const { t, i18n } = useTranslation();
  // Stands in for a visibility state: another page above hides the entry, and the return shows it
  // again.
  const isFocused = useIsFocused();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { msisdn } = useSession().session;
  const { hasError, customErrorMessage, ...unit } = useCheckoutDefaultOtp({
    msisdn,
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onSuccessCallback: () =>
      void submitStep({ id: CheckoutStepIdentifierEnum.Otp, payload: { otpTransactionId: '' } }),
  });
  // The button and the resend both end in handleTryAgain; the number and callback they pass are
  // ignored.
  return (
    <CheckoutPhoneNumberOtp
      labels={{
        title: t('checkout.steps.otp.title'),
        subtitle: t('checkout.steps.otp.subtitle'),
        description: t('checkout.steps.otp.description'),
        confirmButton: t('checkout.buttons.validate'),
      }}
      sessionMsisdn={msisdn}
      // The code goes to this number, whatever else were typed.
      canEditMsisdn={false}
      handleSubmitMsisdn={() => void unit.handleTryAgain()}
      handleSubmitOtp={(code) => void unit.onConfirmOtp(code)}
      onCloseOtp={unit.onCloseOtp}
      otpHasError={hasError}
      customErrorMessage={customErrorMessage}
      // Whoever comes back is sent another code, and types that one.
      isModalVisible={isFocused}
      setModalVisible={(isVisible) => {
        // A request to open needs nothing, as focus already sees to that; only closing has an
        // effect.
        if (!isVisible) goBack();
      }}
    />
  );
}
