/*
 * Connects the code validator to the checkout manager for the step whose id is STEP. The session
 * supplies the number, so there is no field to fill in; a confirmed code submits the step, and
 * closing the validator goes back.
 */
import {
  CheckoutStepIdentifierEnum,
  useCheckoutDefaultOtp,
  useCheckoutManagerContext,
  useFeedbackOperations,
  useSession,
} from 'tavro_library';
import { OtpValidatorOld } from '../../../components/UI-V2/OtpValidatorOld/OtpValidatorOld';
import { useTranslation } from '../../../texts';

/**
 * Used both to submit and to test the current step, so the two cannot drift apart.
 */
const STEP = CheckoutStepIdentifierEnum.Otp;

/** Has a signed-in buyer confirm by a code to their own number. */
export function DefaultOtp() {
  const { language } = useTranslation().i18n;
  const { currentStep, submitStep, goBack } = useCheckoutManagerContext();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { msisdn } = useSession().session;
  const { hasError, customErrorMessage, ...unit } = useCheckoutDefaultOtp({
    msisdn,
    language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onSuccessCallback: () => void submitStep({ id: STEP, payload: { otpTransactionId: '' } }),
  });

  // This test has to follow the hooks above, since React needs them to run in the same order on
  // every render, also when nothing is drawn.
  if (currentStep?.id !== STEP) return null;
  return (
    <OtpValidatorOld
      receiverIdentification={msisdn}
      isLoading={isLoading}
      hasExternalError={hasError}
      customErrorMessage={customErrorMessage}
      handleSubmit={(code) => void unit.onConfirmOtp(code)}
      handleResendCode={(onResent) => void unit.handleTryAgain(onResent)}
      handleClose={() => {
        unit.onCloseOtp();
        goBack();
      }}
    />
  );
}
