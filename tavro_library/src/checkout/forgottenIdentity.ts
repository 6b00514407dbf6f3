import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import type { CheckoutStep } from './checkoutSteps';
import type { CheckoutSummary } from './checkoutSummary';

const NEED_IDENTITY: readonly Step[] = [Step.PersonalData, Step.IamAuthentication];

const knowsBuyer = ({
  identityIdValidationDetails,
  identityMsisdnValidationDetails,
  personalDataDetails,
}: CheckoutSummary) =>
  Boolean(
    identityIdValidationDetails?.customerId ||
    identityMsisdnValidationDetails?.customerId ||
    personalDataDetails?.personalData.idNumber,
  );

/**
 * The server remembers that the buyer's identity was checked, but doesn't say whose it is. A checkout
 * that is taken up again asks once more if a step to come needs it.
 */
export function reopenForgottenIdentity(
  steps: readonly CheckoutStep[],
  summary: CheckoutSummary = {},
): CheckoutStep[] {
  const isMissed =
    !knowsBuyer(summary) &&
    steps.some(({ id, isComplete }) => !isComplete && NEED_IDENTITY.includes(id));
  return steps.map((step) =>
    isMissed && step.id === Step.IdentityIdValidation ? { ...step, isComplete: false } : step,
  );
}
