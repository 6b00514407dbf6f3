/*
 * Gathers checkout, loading and toast functions into two bundles: options go to a logic unit and
 * entry goes to the code entry. They share codeLifetime, which the unit sets through
 * startOtpCallback and the entry reads as its duration.
 */
import { useState } from 'react';
import {
  getIdentityPhoneNumber,
  useCheckoutManagerContext,
  useFeedbackOperations,
  type CheckoutStepIdentifierEnum,
} from 'tavro_library';
import { useToast } from '../../../components/UI-V2/Toast/useToast';

/** What the steps that prove a known number give to their logic units, and to the code entry. */
export function useNumberStep(id: CheckoutStepIdentifierEnum) {
  const { summary, currentStep, submitStep, goBack } = useCheckoutManagerContext();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { showToastError } = useToast();
  const [codeLifetime, setCodeLifetime] = useState<number>();
  return {
    isCurrent: currentStep?.id === id,
    options: {
      validatedNumber: getIdentityPhoneNumber(summary),
      // Submits under the id given to the hook, the same one isCurrent compares, so a step
      // completes only itself.
      proceedCallback: (phoneNumber: string) => void submitStep({ id, payload: { phoneNumber } }),
      startOtpCallback: setCodeLifetime,
      showToastErrorCallback: showToastError,
      onLoadingStart: showLoading,
      onLoadingDone: hideLoading,
    },
    entry: { durationInSeconds: codeLifetime, isLoading, handleClose: goBack },
  };
}
