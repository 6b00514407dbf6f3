import { useEffect, useEffectEvent } from 'react';
import { useCheckoutBasketContext } from '../checkout/checkoutContexts';
import { getConfigs } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { toOtpErrorNotice } from '../foundation/session/otpErrors';
import {
  type CheckoutStepIdentifierEnum,
  ServiceVerificationErrorEnum,
} from '../foundation/values/checkout';
import {
  type CheckoutOtpCallbacks,
  type CheckoutOtpTarget,
  useCheckoutOtp,
} from './useCheckoutOtp';
import { useInitiateOtpOnStep } from './useInitiateOtpOnStep';

export interface CodeStepCallbacks extends LoadingCallbacks, CheckoutOtpCallbacks {
  /** Gets the lifetime of each new code, in seconds. */
  startOtpCallback?: (seconds: number) => void;
}

interface CodeStepOptions extends CodeStepCallbacks {
  /** The configured one when it isn't given. */
  language?: string;
  /** A code goes to this number by itself whenever there is none; nowhere without it. */
  automaticMsisdn?: string;
  onAutomaticCode?: (event: 'sending' | 'created') => void;
  /** The step that gets a fresh code when the buyer comes back to it. */
  stepId?: CheckoutStepIdentifierEnum;
}

/** What the steps with a one-time code have in common; each says what it does in its own way. */
export function useCodeStep({
  language = getConfigs().language,
  automaticMsisdn,
  onAutomaticCode,
  stepId,
  startOtpCallback,
  onLoadingStart,
  onLoadingDone,
  ...callbacks
}: CodeStepOptions) {
  const { basket } = useCheckoutBasketContext();
  const otp = useCheckoutOtp({ shoppingCartId: basket.id, language, ...callbacks });
  const { otpCreateStatus, otpValidateStatus } = otp;

  const sendCode = (target: CheckoutOtpTarget, onCreated?: () => void) =>
    otp.onCreateOtp(target, onCreated, startOtpCallback);

  const sendAutomatically = useEffectEvent(() => {
    onAutomaticCode?.('sending');
    void sendCode({ msisdn: automaticMsisdn }, () => onAutomaticCode?.('created'));
  });
  const isDue =
    automaticMsisdn !== undefined &&
    Boolean(basket.id) &&
    otpCreateStatus === RequestStatusEnum.Waiting;
  useEffect(() => {
    if (!isDue) return undefined;
    // Development mode runs effects twice, and nobody wants two codes.
    let isOver = false;
    queueMicrotask(() => {
      if (!isOver) sendAutomatically();
    });
    return () => {
      isOver = true;
    };
  }, [isDue]);
  useInitiateOtpOnStep({ otpStepId: stepId, initiateOtp: otp.onResetState });

  useLoadingCallbacks([otpCreateStatus, otpValidateStatus].includes(RequestStatusEnum.InProgress), {
    onLoadingStart,
    onLoadingDone,
  });

  const wasNotSent = otpCreateStatus === RequestStatusEnum.Error;
  const wasRefused = otpValidateStatus === RequestStatusEnum.Error;
  const otpError = otp.error && toOtpErrorNotice(otp.error);
  return {
    sendCode,
    submitCode: otp.onSubmitOtp,
    onSubmitOTPWithoutMsisdn: otp.onSubmitOTPWithoutMsisdn,
    onResetState: otp.onResetState,
    onCloseOtp: otp.onCloseOtp,
    /** What went wrong last. */
    error: wasNotSent
      ? ServiceVerificationErrorEnum.MSISDN
      : wasRefused
        ? ServiceVerificationErrorEnum.OTP_ERROR
        : undefined,
    /** The same for a code entry, which also opens the way to another code. */
    otpError,
    /** What to say in place of "the code is wrong", where typing it again is no use. */
    customErrorMessage: otpError?.status === 'attempts' ? undefined : otpError?.description,
  };
}
