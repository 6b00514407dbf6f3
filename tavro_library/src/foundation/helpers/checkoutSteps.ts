/*
 * Answers questions about a checkout from the plain data passed in: which steps and delivery
 * options apply, whether payment is done and where the customer stands. No state is kept, so
 * callers must pass fresh steps and summary each time.
 */
import { CheckoutJourneyStatus, CheckoutStepIdentifierEnum } from '../values/checkout';
import { DeliveryOptionCharacteristicEnum } from '../values/internal/checkout';
import { getCharacteristicValue, type NamedValue } from './entries';

interface Step {
  id: string;
}

/**
 * Typed as plain strings so that `includes` accepts the id of any step, not just these two.
 */
const OWNERSHIP_TRANSFER_STEPS: readonly string[] = [
  CheckoutStepIdentifierEnum.AdminSelection,
  CheckoutStepIdentifierEnum.SubmitSummary,
];

/**
 * With the flag on, every step is enabled; with it off, only the steps listed above drop out.
 */
export const isCheckoutStepEnabled = ({
  step,
  enableTransferOfOwnership,
}: {
  step: Step;
  enableTransferOfOwnership: boolean;
}) => enableTransferOfOwnership || !OWNERSHIP_TRANSFER_STEPS.includes(step.id);

/** Delivery to a shop isn't offered, nor is an option that doesn't say where it delivers to. */
export const isDeliveryOptionOffered = (option: { characteristic?: readonly NamedValue[] }) =>
  getCharacteristicValue(
    DeliveryOptionCharacteristicEnum.IN_STORE,
    option.characteristic,
  )?.toLowerCase() === 'false';

const hasPaymentStep = (steps: readonly Step[]) =>
  steps.some(({ id }) => id === CheckoutStepIdentifierEnum.Payment);

/**
 * Payment details alone aren't enough: a checkout without a payment step is never complete in this
 * sense.
 */
export const isPaymentStepComplete = ({
  steps,
  summary,
}: {
  steps: readonly Step[];
  summary?: { paymentDetails?: unknown };
}) => hasPaymentStep(steps) && Boolean(summary?.paymentDetails);

/**
 * The index is compared with undefined, not tested for truth, because 0 is the valid first step.
 * An index past the end gives undefined.
 */
export const getCurrentCheckoutStep = <CheckoutStep>({
  checkoutStatus,
  checkoutSteps,
  currentStepIndex,
}: {
  checkoutStatus: CheckoutJourneyStatus;
  checkoutSteps: readonly CheckoutStep[];
  currentStepIndex?: number;
}): CheckoutStep | undefined =>
  checkoutStatus === CheckoutJourneyStatus.Complete || currentStepIndex === undefined
    ? undefined
    : checkoutSteps[currentStepIndex];

/**
 * Undefined means that all steps are complete or that there are none.
 */
export const findFirstIncompleteStep = <CheckoutStep extends { isComplete: boolean }>(
  steps: readonly CheckoutStep[],
): CheckoutStep | undefined => steps.find(({ isComplete }) => !isComplete);
