/*
 * Builds the screen-facing checkout on top of useCheckoutCore, which calls back into it to list
 * the steps, choose the next one and prepare the one to show. Delivery and payment get their
 * offers loaded on the way to the screen, and analytics events are logged there too. The delivery
 * cities and the mark that the checkout has begun are kept beside the core's state, so that going
 * back neither loads nor logs them twice. The core's journey is then narrowed to what the screen
 * may see.
 */
import type { DeliveryCity } from '../catalogue/stock';
import { useContext, useEffect, useEffectEvent } from 'react';
import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { FeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  findFirstIncompleteStep,
  isPaymentStepComplete,
} from '../foundation/helpers/checkoutSteps';
import type { ApiError } from '../foundation/requests/apiResponse';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import { useLiveState } from '../foundation/useLiveState';
import { CheckoutJourneyStatus, CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import type { CheckoutJourney } from './checkoutContexts';
import type { CheckoutStep } from './checkoutSteps';
import type { CheckoutSummary } from './checkoutSummary';
import { buildCurrentStep } from './currentStep';
import { reopenForgottenIdentity } from './forgottenIdentity';
import { type CheckoutOptions, type StepToShow, useCheckoutCore } from './useCheckoutCore';

export interface CheckoutManagerOptions extends CheckoutOptions {
  onError?: (error: ApiError) => void;
  /**
   * Keeps the begin-checkout event from being logged; the steps run the same either way.
   */
  isRecharge?: boolean;
}

const { Payment, Delivery } = CheckoutStepIdentifierEnum;

/** The payment is done once it was made in this checkout, whatever the server says of it. */
const listSteps = (steps: readonly CheckoutStep[], summary?: CheckoutSummary) =>
  reopenForgottenIdentity(steps, summary).map((step) =>
    step.id === Payment ? { ...step, isComplete: isPaymentStepComplete({ steps, summary }) } : step,
  );

/** The next one, also when it is done already: someone who went back sees every step again. */
function findNextStep(steps: readonly CheckoutStep[], current?: CheckoutStep) {
  // With A and B done and C open, A leads to B, not C. If A is still open, A itself is returned.
  // Without a current step the index is -1 and the first incomplete step is taken, as it is when
  // nothing unsettled follows a completed one.
  const index = steps.findIndex(({ id }) => id === current?.id);
  const step = steps[index];
  const following = steps.slice(index + 1).find(({ isSettled }) => !isSettled);
  return (step?.isComplete ? following : step) ?? findFirstIncompleteStep(steps);
}

/**
 * Takes a basket through its checkout, first generation: step after step from the first open one, each
 * with what its screen offers.
 */
export function useCheckoutManager({
  onError,
  isRecharge = false,
  ...options
}: CheckoutManagerOptions): CheckoutJourney {
  const { basket, language } = options;
  const { enableStockManagement = false } = useContext(FeatureTogglesContext);
  const { logEvent, logECommerce } = useAnalytics();
  const known = useLiveState<{ hasBegun?: boolean; cities?: DeliveryCity[] }>(
    () => ({}),
    basket.id || undefined,
  );

  const loadOffer = async ({ step, ...shown }: StepToShow) => {
    const built = await buildCurrentStep(step, {
      ...shown,
      language,
      session: getSession(),
      isStockManagementAvailable: enableStockManagement,
    });
    // If the load brought no cities this stays undefined, and prepareStep loads them again the
    // next time delivery is shown.
    if (step.id === Delivery) known.change({ cities: built.step.availableDeliveryCities });
    if (step.id === Delivery && built.error)
      logEvent(AnalyticsEventNamesEnum.DELIVERY_ERROR, {
        reason: built.error.errorMessage ?? ErrorCodeEnum.UNEXPECTED_ERROR,
      });
    return built;
  };

  const prepareStep = (shown: StepToShow) => {
    const { step, steps } = shown;
    const { hasBegun, cities } = known.getState();
    // Only the first listed step counts as the beginning, so a checkout resumed further on logs
    // nothing unless the buyer goes back to that step.
    if (steps[0]?.id === step.id && !hasBegun && !isRecharge) {
      known.change({ hasBegun: true });
      logECommerce(
        AnalyticsEventNamesEnum.BEGIN_CHECKOUT,
        AnalyticsHelper.basketToECommerceEvent(shown.basket),
      );
    }
    // Payment is loaded each time it is shown, delivery only until its cities are known; an empty
    // list counts as known.
    if (step.id === Payment || (step.id === Delivery && !cities)) return loadOffer(shown);
    // Must stay a plain object: the core looks for `then` to decide whether to show loading, so
    // remembered cities appear without it.
    return { step: step.id === Delivery ? { ...step, availableDeliveryCities: cities } : step };
  };

  const core = useCheckoutCore({ ...options, listSteps, findNextStep, prepareStep });
  const { journey, error, state, getState } = core;
  const { steps, currentStepIndex } = journey;

  // Keeps onError out of the effect's dependencies, so a caller passing a new function on each
  // render doesn't get the same error again.
  const reportError = useEffectEvent((reported: ApiError) => onError?.(reported));
  useEffect(() => {
    if (error) reportError(error);
  }, [error]);

  const { status, summary, stepError } = state;
  const isComplete = status === CheckoutJourneyStatus.Complete;
  const currentStep = isComplete ? undefined : state.currentStep;
  // Uses the core's own status, not the journey's, which turns to Error on a failure; so an error
  // during the steps doesn't take the summary away.
  const hasSummary =
    isComplete || status === CheckoutJourneyStatus.Steps || summary?.serviceConfigurationDetails;

  return {
    ...journey,
    currentStep,
    currentStepIndex: isComplete ? -1 : currentStepIndex,
    summary: hasSummary ? summary : undefined,
    errorsInfo: {
      ...journey.errorsInfo,
      hasErrorGettingPaymentData: Boolean(stepError) && currentStep?.id === Payment,
    },

    async submitStep(step) {
      if (getState().status !== CheckoutJourneyStatus.Steps) return;
      // A payment that closes the list ends the checkout at once. With a step listed after it, the
      // core validates again and moves on.
      const isLast = currentStep?.id === Payment && steps.at(-1)?.id === Payment;
      await core.submitStep(step, isLast);
    },

    /** Counts from the step that was drawn, so that two calls of one press go back once. */
    goBack() {
      // The index is -1 when the current step isn't listed, and slice(0, -1) would then offer all
      // steps but the last; clamped to 0 it offers none, and goBack does nothing.
      const previous = steps
        .slice(0, Math.max(currentStepIndex, 0))
        .findLast(({ isSettled }) => !isSettled);
      if (previous) core.goBackTo(previous);
    },
  };
}
