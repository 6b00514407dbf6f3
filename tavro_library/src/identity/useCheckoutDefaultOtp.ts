/*
 * Has a one-time code sent to the given number and checks what the buyer types, while useCodeStep
 * holds the state of both requests.
 */
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { useCodeStep } from './useCodeStep';

/** The step that has a signed-in buyer confirm by a code to their own number. */
export function useCheckoutDefaultOtp({
  msisdn,
  onSuccessCallback,
  ...options
}: LoadingCallbacks & { msisdn: string; language: string; onSuccessCallback: () => void }) {
  const { sendCode, submitCode, onCloseOtp, error, customErrorMessage } = useCodeStep({
    ...options,
    automaticMsisdn: msisdn,
    stepId: CheckoutStepIdentifierEnum.Otp,
  });
  return {
    // shouldAuthenticateUser stays at its default of false, so a buyer without a session isn't
    // signed in on that ground.
    onConfirmOtp: (otp: string) => submitCode({ otp, successCallback: onSuccessCallback }),
    handleTryAgain: (onCreated?: () => void) => sendCode({ msisdn }, onCreated),
    onCloseOtp,
    hasError: error !== undefined,
    customErrorMessage,
  };
}
