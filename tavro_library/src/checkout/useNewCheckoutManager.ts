import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { findFirstIncompleteStep } from '../foundation/helpers/checkoutSteps';
import { CheckoutJourneyStatus, CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import type { CheckoutJourney } from './checkoutContexts';
import { reopenForgottenIdentity } from './forgottenIdentity';
import { type CheckoutCallbacks, type CheckoutOptions, useCheckoutCore } from './useCheckoutCore';

export interface NewCheckoutManagerOptions extends CheckoutOptions, CheckoutCallbacks {
  onLeaveCheckout?: () => void;
  /** Steps beside each other that one page takes together: whoever goes back from it leaves them all. */
  stepsOnOnePage?: readonly CheckoutStepIdentifierEnum[];
}

const { Waiting, Initializing } = CheckoutJourneyStatus;
const { Payment, NumberSelection } = CheckoutStepIdentifierEnum;

/**
 * Takes a basket through its checkout, second generation: shows the first step that the server counts
 * as open, and ends with the payment or, where nothing is open, with the order.
 */
export function useNewCheckoutManager({
  onLeaveCheckout,
  stepsOnOnePage = [],
  ...options
}: NewCheckoutManagerOptions): CheckoutJourney {
  const { logECommerce } = useAnalytics();
  const { journey, submitStep, goBackTo } = useCheckoutCore({
    ...options,
    listSteps: reopenForgottenIdentity,
    findNextStep: findFirstIncompleteStep,
    onBegin: () =>
      logECommerce(
        AnalyticsEventNamesEnum.BEGIN_CHECKOUT,
        AnalyticsHelper.basketToECommerceEvent(options.basket),
      ),
  });
  const { status, steps, currentStepIndex, isOrdering } = journey;
  const currentStep = steps[currentStepIndex];

  return {
    ...journey,
    // It begins before its basket has come.
    status: status === Waiting ? Initializing : status,
    currentStep,
    submitStep: (step) => submitStep(step, step.id === Payment),

    goBack() {
      if (isOrdering || !currentStep) return;
      const { id } = currentStep;
      const isOnPage = (step: CheckoutStepIdentifierEnum) => stepsOnOnePage.includes(step);
      const previous = steps
        .slice(0, currentStepIndex)
        .findLast((step) => !step.isSettled && !(isOnPage(id) && isOnPage(step.id)));
      if (previous && id !== NumberSelection) goBackTo(previous);
      else journey.leave(() => onLeaveCheckout?.());
    },
  };
}
