import { useEffect, useEffectEvent } from 'react';
import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { findFirstIncompleteStep } from '../foundation/helpers/checkoutSteps';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import {
  CheckoutErrorCodesEnum,
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum,
} from '../foundation/values/checkout';
import type { CheckoutJourney } from './checkoutContexts';
import { type CheckoutSummary, startCheckoutSummary } from './checkoutSummary';
import { reopenForgottenIdentity } from './forgottenIdentity';
import { buildInvoiceDetails } from './invoice';
import { mayBeOrdered } from './placeOrder';
import { forgetBuyer, takeStepPayload } from './stepPayloads';
import { useCheckoutStepsValidation } from './useCheckoutStepsValidation';
import { useEmptyOrderedBasket, useOrder } from './useOrder';

interface NewCheckoutManagerOptions extends LoadingCallbacks {
  language: string;
  /** The checkout begins once it has an id. */
  basket: ClientBasket;
  onCheckoutComplete?: (summary?: CheckoutSummary) => void;
  onLeaveCheckout?: () => void;
  /** Steps beside each other that one page takes together: whoever goes back from it leaves them all. */
  stepsOnOnePage?: readonly CheckoutStepIdentifierEnum[];
  /** Called before the move. Both are the same when a step isn't done yet. */
  onStepSubmitted?: (steps: {
    nextStepId: CheckoutStepIdentifierEnum;
    prevStepId?: CheckoutStepIdentifierEnum;
  }) => void;
}

interface Journey {
  status: CheckoutJourneyStatus;
  summary?: CheckoutSummary;
  currentStepId?: CheckoutStepIdentifierEnum;
  moves: number;
}

/**
 * Takes a basket through its checkout, second generation: shows the first step that the server counts
 * as open, and ends with the payment or, where nothing is open, with the order.
 */
export function useNewCheckoutManager(options: NewCheckoutManagerOptions): CheckoutJourney {
  const { basket, language, onLoadingStart, onLoadingDone } = options;
  const getOptions = useLatest(options);
  const { logECommerce } = useAnalytics();
  // The result stays when the basket is emptied, until there is another one.
  const basketId = basket.id || undefined;
  const validation = useCheckoutStepsValidation({ language, basketId });
  const order = useOrder(language, basketId);
  const startMove = useNewest(basketId);
  const { state, getState, change } = useLiveState<Journey>(
    () => ({ status: CheckoutJourneyStatus.Waiting, moves: 0 }),
    basketId,
  );
  const steps = reopenForgottenIdentity(validation.steps, state.summary);
  const currentStepIndex = steps.findIndex(({ id }) => id === state.currentStepId);

  const isComplete = () => getState().status === CheckoutJourneyStatus.Complete;

  const completeCheckout = () => {
    startMove();
    change({ status: CheckoutJourneyStatus.Complete });
  };

  const complete = () => {
    completeCheckout();
    getOptions().onCheckoutComplete?.(getState().summary);
  };

  /** Ends the checkout when an order of before has gone through. */
  const isOpen = async (id: string) => {
    const earlier = await order.lookForEarlier(id);
    if (earlier === 'ordered') complete();
    return earlier === 'open';
  };

  const leave = async (onLeave: () => void) => {
    const { id } = getOptions().basket;
    if (!mayBeOrdered(id) || (await isOpen(id))) onLeave();
  };

  const validateCheckout = async () => {
    const { id } = getOptions().basket;
    if (!id || isComplete()) return;
    const isNewest = startMove();
    if (!(await isOpen(id))) return;

    const validated = await validation.validateCheckout(getOptions().basket);
    // Someone who has gone back meanwhile stays there.
    if (!validated || !isNewest()) return;
    const next = findFirstIncompleteStep(reopenForgottenIdentity(validated, getState().summary));
    if (!next) {
      if (await order.place(id)) complete();
      return;
    }
    const { currentStepId, moves } = getState();
    getOptions().onStepSubmitted?.({ nextStepId: next.id, prevStepId: currentStepId });
    change({ status: CheckoutJourneyStatus.Steps, currentStepId: next.id, moves: moves + 1 });
  };

  const start = useEffectEvent(() => {
    if (!getState().summary) {
      change({ status: CheckoutJourneyStatus.Initializing });
      if (!basketId) return;
      change({ summary: startCheckoutSummary(basket, language) });
      logECommerce(
        AnalyticsEventNamesEnum.BEGIN_CHECKOUT,
        AnalyticsHelper.basketToECommerceEvent(basket),
      );
    }
    // Development mode runs effects twice, and drops what the first run has asked for.
    if (getState().status === CheckoutJourneyStatus.Initializing) void validateCheckout();
  });
  useEffect(() => start(), [basketId]);
  useEmptyOrderedBasket(state.status === CheckoutJourneyStatus.Complete, basket.id);

  const isOrdering = order.request.status === RequestStatusEnum.InProgress;
  useLoadingCallbacks(isOrdering || validation.status === RequestStatusEnum.InProgress, {
    onLoadingStart,
    onLoadingDone,
  });
  const hasFailed =
    state.status !== CheckoutJourneyStatus.Complete &&
    [validation.status, order.request.status].includes(RequestStatusEnum.Error);

  return {
    steps,
    status: hasFailed ? CheckoutJourneyStatus.Error : state.status,
    currentStep: steps[currentStepIndex],
    currentStepIndex,
    numberOfSteps: steps.length,
    summary: state.summary,
    moves: state.moves,
    isOrdering,
    errorMessage: order.request.error?.errorMessage,
    errorsInfo: {
      hasPendingOrdersError: validation.error?.errorCode === CheckoutErrorCodesEnum.COJ_E034,
      isOrderUnclear: Boolean(order.request.isUnclear),
    },
    validateCheckout,
    leave: (onLeave) => void leave(onLeave),
    completeCheckout,

    forgetBuyer: () => change({ summary: forgetBuyer(getState().summary) }),

    async submitStep(step) {
      // A second press, when the first has ended the checkout.
      if (isComplete()) return;
      const given = getOptions();
      change({
        summary: {
          ...takeStepPayload(getState().summary, step),
          invoiceDetails: given.basket.id ? buildInvoiceDetails(given, given.language) : undefined,
        },
      });
      // The payment has placed the order.
      if (step.id === CheckoutStepIdentifierEnum.Payment) complete();
      else await validateCheckout();
    },

    goBack() {
      if (isOrdering || currentStepIndex < 0) return;
      const { onLeaveCheckout, stepsOnOnePage = [] } = options;
      const { id } = steps[currentStepIndex] ?? {};
      const isOnPage = (step: CheckoutStepIdentifierEnum) => stepsOnOnePage.includes(step);
      const previous = steps
        .slice(0, currentStepIndex)
        .findLast((step) => !step.isSettled && !(id && isOnPage(id) && isOnPage(step.id)));
      if (!previous || id === CheckoutStepIdentifierEnum.NumberSelection)
        return void leave(() => onLeaveCheckout?.());
      startMove();
      change({ currentStepId: previous.id, moves: state.moves + 1 });
    },
  };
}
