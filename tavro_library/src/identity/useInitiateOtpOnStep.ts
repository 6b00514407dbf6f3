import { useEffect, useEffectEvent, useRef } from 'react';
import { useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';

/** Sends a fresh code when the checkout comes back to a step whose screen was still there. */
export function useInitiateOtpOnStep({
  otpStepId,
  initiateOtp,
}: {
  otpStepId?: CheckoutStepIdentifierEnum;
  initiateOtp: () => void;
}) {
  const stepId = useCheckoutManagerContext().currentStep?.id;
  const lastStepId = useRef(stepId);
  const initiate = useEffectEvent(initiateOtp);
  useEffect(() => {
    const hasChanged = lastStepId.current !== stepId;
    lastStepId.current = stepId;
    if (hasChanged && stepId && stepId === otpStepId) initiate();
  }, [stepId, otpStepId]);
}
