/*
 * Joins the shared step wiring to the service verification unit, whose own sessionMsisdnValue is
 * the number proved.
 */
import { CheckoutStepIdentifierEnum, useCheckoutServiceVerificationV2 } from 'tavro_library';
import { NumberCodeEntry } from './NumberCodeEntry';
import { useNumberStep } from './useNumberStep';

/** Proves the number that a purchase is for. */
export function ServiceVerification() {
  const { isCurrent, options, entry } = useNumberStep(
    CheckoutStepIdentifierEnum.ServiceVerification,
  );
  // Both names are taken out here so that the spread below carries neither on to CodeEntry.
  const { sessionMsisdnValue, onResetState, ...unit } = useCheckoutServiceVerificationV2(options);
  return isCurrent && <NumberCodeEntry {...entry} {...unit} msisdn={sessionMsisdnValue} />;
}
