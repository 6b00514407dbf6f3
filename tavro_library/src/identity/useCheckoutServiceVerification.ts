import { useState } from 'react';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { getJWTMsisdn } from '../foundation/session/jwtMsisdn';
import { useSession } from '../foundation/session/sessionContext';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { type CodeStepCallbacks, useCodeStep } from './useCodeStep';

export interface ServiceVerificationOptions {
  proceedCallback: (msisdn: string) => void;
  /** The number that an earlier step has checked. */
  validatedNumber?: string;
}

/** A buyer whose number the requests carry needs no sign-in. */
const isSignInWanted = () => !getJWTMsisdn();

/**
 * The step that proves the number which a purchase is for, first generation. A known number gets its
 * code at once, and can't be changed any more.
 */
export function useCheckoutServiceVerification({
  proceedCallback,
  validatedNumber,
  language,
  disableAutoOtp = false,
  openOtpModal,
  ...callbacks
}: ServiceVerificationOptions &
  LoadingCallbacks & { language: string; disableAutoOtp?: boolean; openOtpModal?: () => void }) {
  const { session } = useSession();
  const [hasSentAutomatically, setHasSentAutomatically] = useState(false);
  const sessionMsisdnValue = validatedNumber || session.msisdn || getJWTMsisdn();
  const isAutomatic = !disableAutoOtp && !hasSentAutomatically && sessionMsisdnValue !== '';
  const { sendCode, submitCode, ...step } = useCodeStep({
    ...callbacks,
    language,
    automaticMsisdn: isAutomatic ? sessionMsisdnValue : undefined,
    onAutomaticCode: (event) => {
      if (event === 'sending') setHasSentAutomatically(true);
      else openOtpModal?.();
    },
  });
  return {
    onSubmitMsisdn: (msisdn: string, onCreated?: () => void) => sendCode({ msisdn }, onCreated),
    onSubmitOtp: (otp: string) =>
      submitCode({
        otp,
        successCallback: proceedCallback,
        shouldAuthenticateUser: isSignInWanted(),
      }),
    onResetState: step.onResetState,
    onCloseOtp: step.onCloseOtp,
    onSubmitOTPWithoutMsisdn: step.onSubmitOTPWithoutMsisdn,
    customErrorMessage: step.customErrorMessage,
    error: step.error,
    sessionMsisdnValue,
    canEditMsisdn: !hasSentAutomatically,
  };
}

/** The same step in the second generation, which sends a code whenever there is none. */
export function useCheckoutServiceVerificationV2({
  proceedCallback,
  validatedNumber,
  ...callbacks
}: ServiceVerificationOptions & CodeStepCallbacks) {
  const { sessionMsisdn } = useSession();
  const sessionMsisdnValue = validatedNumber || sessionMsisdn;
  const { sendCode, submitCode, ...step } = useCodeStep({
    ...callbacks,
    automaticMsisdn: sessionMsisdnValue || undefined,
    stepId: CheckoutStepIdentifierEnum.ServiceVerification,
  });
  return {
    onSubmitMsisdn: (msisdn: string, onCreated?: () => void) => sendCode({ msisdn }, onCreated),
    onSubmitOtp: (otp: string) =>
      submitCode({
        otp,
        successCallback: proceedCallback,
        shouldAuthenticateUser: isSignInWanted(),
      }),
    onResetState: step.onResetState,
    onCloseOtp: step.onCloseOtp,
    customErrorMessage: step.customErrorMessage,
    error: step.error,
    otpError: step.otpError,
    sessionMsisdnValue,
  };
}
