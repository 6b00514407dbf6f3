import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import { getIdentityPhoneNumber } from '../identity/getIdentityPhoneNumber';
import type { CheckoutStep } from './checkoutSteps';
import type { CheckoutSummary } from './checkoutSummary';

const NEED_IDENTITY: readonly Step[] = [Step.PersonalData, Step.IamAuthentication];
/** They send a code to the number that was given with the identity. */
const NEED_NUMBER: readonly Step[] = [Step.RegisteredNumberValidation, Step.ServiceVerification];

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

const knowsNumber = (summary: CheckoutSummary) =>
  Boolean(summary.identityMsisdnValidationDetails || getIdentityPhoneNumber(summary));

/**
 * The server remembers that the buyer's identity was checked, but doesn't say whose it is. A checkout
 * that is taken up again asks once more if a step to come needs it.
 */
export function reopenForgottenIdentity(
  steps: readonly CheckoutStep[],
  summary: CheckoutSummary = {},
): CheckoutStep[] {
  const isOneOpen = (ids: readonly Step[]) =>
    steps.some(({ id, isComplete }) => !isComplete && ids.includes(id));
  const needsNumber = isOneOpen(NEED_NUMBER);
  const isMissed: Partial<Record<Step, boolean>> = {
    [Step.IdentityIdValidation]: !knowsBuyer(summary) && (needsNumber || isOneOpen(NEED_IDENTITY)),
    [Step.IdentityMsisdnValidation]: !knowsNumber(summary) && needsNumber,
  };
  return steps.map((step) => (isMissed[step.id] ? { ...step, isComplete: false } : step));
}
