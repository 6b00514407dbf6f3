import type { ServerCheckoutStep } from '../foundation/calls/checkoutManagement';
import { findEntryByName } from '../foundation/helpers/entries';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { DeletePlanCheckoutStepIdentifierEnum } from '../foundation/values/checkout';

const { Payment, ServiceVerification, Refund } = DeletePlanCheckoutStepIdentifierEnum;

/** A step of the order by which a plan ends. */
export interface DeletePlanCheckoutStep {
  id: DeletePlanCheckoutStepIdentifierEnum;
  isComplete: boolean;
  /** Only on the payment. */
  availablePaymentMethods?: { id: string }[];
  /** Only on the refund: it can be held back. */
  canBeSupressed?: boolean;
}

function mapStep({ id, completed, availableOptions }: ServerCheckoutStep): DeletePlanCheckoutStep {
  const isComplete = completed === true;
  if (id === ServiceVerification) return { id: ServiceVerification, isComplete };
  if (id !== Payment) throw new Error('Invalid step');
  const availablePaymentMethods = (availableOptions ?? []).map((option) => ({ id: option.id }));
  return { id: Payment, isComplete, availablePaymentMethods };
}

/** The refund is a step of ours, which the server only hints at: it comes before the payment. */
export function mapDeletePlanSteps(
  serverSteps: readonly ServerCheckoutStep[],
  basket: ClientBasket,
): DeletePlanCheckoutStep[] {
  const payment = serverSteps.find(({ id }) => id === Payment);
  if (!payment) throw new Error('No payment step');
  const steps = serverSteps.filter(({ required }) => required).map(mapStep);
  const suppression = findEntryByName('canBeSupressed', payment.characteristic);
  const refund: DeletePlanCheckoutStep[] = suppression
    ? [
        {
          id: Refund,
          isComplete: basket.refund?.wasRefunded === true,
          canBeSupressed: suppression.value === 'true',
        },
      ]
    : [];
  return [
    ...steps.filter(({ id }) => id !== Payment),
    ...refund,
    ...steps.filter(({ id }) => id === Payment),
  ];
}
