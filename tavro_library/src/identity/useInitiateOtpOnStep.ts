import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { CheckoutManagerContext } from '../checkout/checkoutContexts';
import type { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';

/**
 * Sends a fresh code when the checkout comes back to a step whose screen was still there. An agent who
 * ends a plan has a code entered outside of any such checkout.
 */
export function useInitiateOtpOnStep({
  otpStepId,
  initiateOtp,
}: {
  otpStepId?: CheckoutStepIdentifierEnum;
  initiateOtp: () => void;
}) {
  const stepId = useContext(CheckoutManagerContext)?.currentStep?.id;
  const lastStepId = useRef(stepId);
  const initiate = useEffectEvent(initiateOtp);
  useEffect(() => {
    const hasChanged = lastStepId.current !== stepId;
    lastStepId.current = stepId;
    if (hasChanged && stepId && stepId === otpStepId) initiate();
  }, [stepId, otpStepId]);
}
