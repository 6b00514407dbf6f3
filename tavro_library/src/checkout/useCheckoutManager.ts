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
import type { ClientBasket } from '../foundation/holders/clientBasket';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import type { ApiError } from '../foundation/requests/apiResponse';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import {
  CheckoutErrorCodesEnum,
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum,
} from '../foundation/values/checkout';
import type { CheckoutJourney } from './checkoutContexts';
import type { CheckoutStep } from './checkoutSteps';
import { type CheckoutSummary, startCheckoutSummary } from './checkoutSummary';
import { buildCurrentStep } from './currentStep';
import { reopenForgottenIdentity } from './forgottenIdentity';
import { buildInvoiceDetails } from './invoice';
import { mayBeOrdered } from './placeOrder';
import { forgetBuyer, takeStepPayload } from './stepPayloads';
import { useCheckoutStepsValidation } from './useCheckoutStepsValidation';
import { useEmptyOrderedBasket, useOrder } from './useOrder';

interface CheckoutManagerOptions extends LoadingCallbacks {
  language: string;
  /** The checkout begins once it has an id. */
  basket: ClientBasket;
  onError?: (error: ApiError) => void;
  isRecharge?: boolean;
}

interface Journey {
  status: CheckoutJourneyStatus;
  summary: CheckoutSummary;
  /** With what its screen offers. */
  currentStep?: CheckoutStep;
  /** What the current step's screen offers couldn't be loaded. */
  stepError?: ApiError;
  isLoadingStep: boolean;
  knownCities?: DeliveryCity[];
  hasBegun: boolean;
  moves: number;
}

const { Payment, Delivery } = CheckoutStepIdentifierEnum;

/** The payment is done once it was made in this checkout, whatever the server says of it. */
const listSteps = (steps: readonly CheckoutStep[], summary: CheckoutSummary) =>
  reopenForgottenIdentity(steps, summary).map((step) =>
    step.id === Payment ? { ...step, isComplete: isPaymentStepComplete({ steps, summary }) } : step,
  );

/** The next one, also when it is done already: someone who went back sees every step again. */
function findNextStep(steps: readonly CheckoutStep[], current?: CheckoutStep) {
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
  basket,
  language,
  onLoadingStart,
  onLoadingDone,
  onError,
  isRecharge = false,
}: CheckoutManagerOptions): CheckoutJourney {
  const { enableStockManagement = false } = useContext(FeatureTogglesContext);
  const getBasket = useLatest(basket);
  const { logEvent, logECommerce } = useAnalytics();
  // The result stays when the basket is emptied, until there is another one.
  const basketId = basket.id || undefined;
  const validation = useCheckoutStepsValidation({ language, basketId });
  const order = useOrder(language, basketId);
  const startMove = useNewest(basketId);
  const { state, getState, change } = useLiveState<Journey>(
    () => ({
      status: basketId ? CheckoutJourneyStatus.Initializing : CheckoutJourneyStatus.Waiting,
      summary: {},
      isLoadingStep: false,
      hasBegun: false,
      moves: 0,
    }),
    basketId,
  );
  const steps = listSteps(validation.steps, state.summary);
  const { currentStep, stepError } = state;
  const currentStepIndex = steps.findIndex(({ id }) => id === currentStep?.id);

  const complete = () => {
    startMove();
    change({
      status: CheckoutJourneyStatus.Complete,
      currentStep: undefined,
      isLoadingStep: false,
    });
  };

  /** `isNewest` says whether the user still wants to see it when it has been loaded. */
  const show = async (
    step: CheckoutStep,
    allSteps: readonly CheckoutStep[],
    isNewest: () => boolean,
  ) => {
    if (allSteps[0]?.id === step.id && !getState().hasBegun && !isRecharge) {
      change({ hasBegun: true });
      logECommerce(
        AnalyticsEventNamesEnum.BEGIN_CHECKOUT,
        AnalyticsHelper.basketToECommerceEvent(getBasket()),
      );
    }
    const { knownCities } = getState();
    const isLoadingStep = step.id === Payment || (step.id === Delivery && !knownCities);
    change({ isLoadingStep, stepError: undefined });
    const { step: built, error } = await buildCurrentStep(step, {
      knownCities,
      steps: allSteps,
      language,
      session: getSession(),
      basket: getBasket(),
      isStockManagementAvailable: enableStockManagement,
    });
    if (!isNewest()) return;
    if (error && step.id === Delivery)
      logEvent(AnalyticsEventNamesEnum.DELIVERY_ERROR, {
        reason: error.errorMessage ?? ErrorCodeEnum.UNEXPECTED_ERROR,
      });
    change({
      status: CheckoutJourneyStatus.Steps,
      currentStep: built,
      stepError: error,
      isLoadingStep: false,
      knownCities: built.availableDeliveryCities ?? knownCities,
      moves: getState().moves + 1,
    });
  };

  /** Ends the checkout when an order of before has gone through. */
  const isOpen = async (id: string) => {
    const earlier = await order.lookForEarlier(id);
    if (earlier === 'ordered') complete();
    return earlier === 'open';
  };

  const leave = async (onLeave: () => void) => {
    const { id } = getBasket();
    if (!mayBeOrdered(id) || (await isOpen(id))) onLeave();
  };

  const validateCheckout = async () => {
    const { id } = getBasket();
    if (!id || getState().status === CheckoutJourneyStatus.Complete) return;
    const isNewest = startMove();
    if (!(await isOpen(id))) return;

    const validated = await validation.validateCheckout(getBasket());
    // Someone who has gone back meanwhile stays there.
    if (!validated || !isNewest()) return;
    const { summary, currentStep: current } = getState();
    const listed = listSteps(validated, summary);
    if (findFirstIncompleteStep(listed)) {
      const next = findNextStep(listed, current);
      if (next) await show(next, listed, isNewest);
    }
    // The payment has placed the order.
    else if (current?.id === Payment || (await order.place(id))) complete();
  };

  const start = useEffectEvent(() => {
    if (!getState().summary.invoiceDetails)
      change({
        status: CheckoutJourneyStatus.Initializing,
        summary: startCheckoutSummary(basket, language),
      });
    // Development mode runs effects twice, and drops what the first run has asked for.
    if (getState().status === CheckoutJourneyStatus.Initializing) void validateCheckout();
  });
  useEffect(() => {
    if (basketId) start();
  }, [basketId]);
  useEmptyOrderedBasket(state.status === CheckoutJourneyStatus.Complete, basket.id);

  /** Follows the basket until it is ordered, and emptied. */
  const updateInvoice = useEffectEvent(() => {
    if (!basket.id || getState().status === CheckoutJourneyStatus.Complete) return;
    const invoiceDetails = buildInvoiceDetails({ basket }, language);
    change({ summary: { ...getState().summary, invoiceDetails } });
  });
  useEffect(() => updateInvoice(), [basket, language]);

  const isOrdering = order.request.status === RequestStatusEnum.InProgress;
  useLoadingCallbacks(
    isOrdering || state.isLoadingStep || validation.status === RequestStatusEnum.InProgress,
    { onLoadingStart, onLoadingDone },
  );

  const hasOrderFailed = order.request.status === RequestStatusEnum.Error;
  const failure =
    stepError ?? (hasOrderFailed ? (order.request.error ?? NO_REASON) : validation.error);
  const error = state.status === CheckoutJourneyStatus.Complete ? undefined : failure;
  const reportError = useEffectEvent((reported: ApiError) => onError?.(reported));
  useEffect(() => {
    if (error) reportError(error);
  }, [error]);

  const { status, summary } = state;
  const hasSummary =
    status === CheckoutJourneyStatus.Steps ||
    status === CheckoutJourneyStatus.Complete ||
    summary.serviceConfigurationDetails;

  return {
    steps,
    status: error ? CheckoutJourneyStatus.Error : status,
    currentStep,
    currentStepIndex,
    numberOfSteps: steps.length,
    summary: hasSummary ? summary : undefined,
    moves: state.moves,
    isOrdering,
    errorMessage: order.request.error?.errorMessage,
    errorsInfo: {
      hasErrorGettingPaymentData: Boolean(stepError) && currentStep?.id === Payment,
      hasPendingOrdersError: error?.errorCode === CheckoutErrorCodesEnum.COJ_E034,
      isOrderUnclear: Boolean(order.request.isUnclear),
    },
    validateCheckout,
    leave: (onLeave) => void leave(onLeave),
    completeCheckout: complete,

    forgetBuyer: () => change({ summary: forgetBuyer(getState().summary) }),

    async submitStep(step) {
      if (getState().status !== CheckoutJourneyStatus.Steps || !getState().currentStep) return;
      change({ summary: takeStepPayload(getState().summary, step) });
      const isLastPayment = currentStep?.id === Payment && steps.at(-1)?.id === Payment;
      if (isLastPayment) complete();
      else await validateCheckout();
    },

    /** Counts from the step that was drawn, so that two calls of one press go back once. */
    goBack() {
      const previous = steps
        .slice(0, Math.max(currentStepIndex, 0))
        .findLast(({ isSettled }) => !isSettled);
      if (!isOrdering && previous) void show(previous, steps, startMove());
    },
  };
}

const NO_REASON: ApiError = {};
