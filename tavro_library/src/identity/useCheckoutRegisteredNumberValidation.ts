/*
 * Sends a code to the number that was validated before, or to one that is submitted by hand, and
 * passes the proven number to proceedCallback.
 */
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { type CodeStepCallbacks, useCodeStep } from './useCodeStep';

/** The step that proves the number which the identity check has accepted. */
export function useCheckoutRegisteredNumberValidation({
  proceedCallback,
  validatedNumber,
  ...callbacks
}: CodeStepCallbacks & { proceedCallback: (msisdn: string) => void; validatedNumber: string }) {
  // An empty number has to become undefined, because useCodeStep sends a code by itself for any
  // other value, even ''.
  const { sendCode, submitCode, ...step } = useCodeStep({
    ...callbacks,
    automaticMsisdn: validatedNumber || undefined,
    stepId: CheckoutStepIdentifierEnum.RegisteredNumberValidation,
  });
  return {
    onSubmitMsisdn: (msisdn: string, onCreated?: () => void) => sendCode({ msisdn }, onCreated),
    // A buyer without a session is signed in with the same code before proceedCallback runs.
    onSubmitOtp: (otp: string) =>
      submitCode({ otp, successCallback: proceedCallback, shouldAuthenticateUser: true }),
    onResetState: step.onResetState,
    onCloseOtp: step.onCloseOtp,
    customErrorMessage: step.customErrorMessage,
    error: step.error,
    otpError: step.otpError,
  };
}
