import { type CodeStepCallbacks, useCodeStep } from './useCodeStep';

/** The step that proves a number which the buyer types. */
export function useCheckoutContactOtp({
  proceedCallback,
  ...options
}: CodeStepCallbacks & { language: string; proceedCallback: (msisdn: string) => void }) {
  const { sendCode, submitCode, error, ...step } = useCodeStep(options);
  return {
    onSubmitMsisdn: (msisdn: string, onCreated?: () => void) => sendCode({ msisdn }, onCreated),
    onSubmitOtp: (otp: string) =>
      submitCode({ otp, successCallback: proceedCallback, shouldAuthenticateUser: true }),
    onResetState: step.onResetState,
    onCloseOtp: step.onCloseOtp,
    customErrorMessage: step.customErrorMessage,
    error,
    otpHasError: error !== undefined,
    otpError: step.otpError,
  };
}
