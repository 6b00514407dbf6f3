import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import { getIdentityPhoneNumber } from './getIdentityPhoneNumber';
import type { CheckoutStep } from './checkoutSteps';
import type { CheckoutSummary } from './checkoutSummary';
import { getBuyerIdentity } from './getBuyerIdentity';

const NEED_IDENTITY: readonly Step[] = [Step.PersonalData, Step.IamAuthentication];
/** They send a code to the number that was given with the identity. */
const NEED_NUMBER: readonly Step[] = [Step.RegisteredNumberValidation, Step.ServiceVerification];

const knowsNumber = (summary: CheckoutSummary) =>
  Boolean(summary.identityMsisdnValidationDetails || getIdentityPhoneNumber(summary));

/**
 * The server remembers that the buyer's identity was checked, but doesn't say whose it is. A checkout
 * that is taken up again asks once more if a step to come needs it, as does one whose buyer has been
 * replaced for all that the former one did.
 */
export function reopenForgottenIdentity(
  steps: readonly CheckoutStep[],
  summary: CheckoutSummary = {},
): CheckoutStep[] {
  const { stepsToRepeat = [] } = summary;
  const listed = steps.map((step) =>
    stepsToRepeat.includes(step.id) ? { ...step, isComplete: false } : step,
  );
  const isOneOpen = (ids: readonly Step[]) =>
    listed.some(({ id, isComplete }) => !isComplete && ids.includes(id));
  const needsNumber = isOneOpen(NEED_NUMBER);
  const isMissed: Partial<Record<Step, boolean>> = {
    [Step.IdentityIdValidation]:
      !getBuyerIdentity(summary).customerId && (needsNumber || isOneOpen(NEED_IDENTITY)),
    [Step.IdentityMsisdnValidation]: !knowsNumber(summary) && needsNumber,
  };
  return listed.map((step) => (isMissed[step.id] ? { ...step, isComplete: false } : step));
}
