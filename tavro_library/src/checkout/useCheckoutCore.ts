import { useEffect, useEffectEvent } from 'react';
import { findFirstIncompleteStep } from '../foundation/helpers/checkoutSteps';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { getOrderRecord, noteOrder } from '../foundation/holders/orderRecords';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import type { ApiError } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import {
  CheckoutErrorCodesEnum,
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum,
} from '../foundation/values/checkout';
import type { CheckoutStepPayload } from './checkoutContexts';
import { noteTold } from './checkoutsInView';
import type { CheckoutStep } from './checkoutSteps';
import { type CheckoutSummary, startCheckoutSummary } from './checkoutSummary';
import type { BuiltStep } from './currentStep';
import { buildInvoiceDetails } from './invoice';
import { forgetBuyer, takeStepPayload, takeUpLine } from './stepPayloads';
import { useCheckoutStepsValidation } from './useCheckoutStepsValidation';
import { useOrder } from './useOrder';

export interface CheckoutOptions extends LoadingCallbacks {
  language: string;
  /** The buyer is led back from the payment to a step that has come open again. */
  onStepReopened?: (id: CheckoutStepIdentifierEnum) => void;
  /** The checkout begins once it has an id. */
  basket: ClientBasket;
}

export interface StepToShow {
  step: CheckoutStep;
  steps: readonly CheckoutStep[];
  basket: ClientBasket;
}

export interface CheckoutCallbacks {
  /** Something was ordered or paid. */
  onCheckoutComplete?: (summary?: CheckoutSummary) => void;
  /** Called before the move. Both are the same when a step isn't done yet. */
  onStepSubmitted?: (steps: {
    nextStepId: CheckoutStepIdentifierEnum;
    prevStepId?: CheckoutStepIdentifierEnum;
  }) => void;
}

interface CoreOptions extends CheckoutOptions, CheckoutCallbacks {
  /** What counts as done, beside what the server says. */
  listSteps: (steps: readonly CheckoutStep[], summary?: CheckoutSummary) => CheckoutStep[];
  /** Asked while a step is open. */
  findNextStep: (
    steps: readonly CheckoutStep[],
    current?: CheckoutStep,
  ) => CheckoutStep | undefined;
  /** Adds what the step's screen offers. */
  prepareStep?: (toShow: StepToShow) => BuiltStep | Promise<BuiltStep>;
  onBegin?: () => void;
}

interface CoreState {
  status: CheckoutJourneyStatus;
  summary?: CheckoutSummary;
  /** With what its screen offers. */
  currentStep?: CheckoutStep;
  /** What the current step's screen offers couldn't be loaded. */
  stepError?: ApiError;
  isLoadingStep: boolean;
  moves: number;
}

const { Waiting, Initializing, Steps, Complete } = CheckoutJourneyStatus;
const NO_REASON: ApiError = {};
const keepStep = ({ step }: StepToShow): BuiltStep => ({ step });

/** Its page can only ask the buyer to approve the purchase once more. */
const settleApproval = (step: CheckoutStep): CheckoutStep =>
  step.id === CheckoutStepIdentifierEnum.IamAuthentication && step.isComplete
    ? { ...step, isSettled: true }
    : step;

/**
 * What both generations of the checkout do alike: find out what became of an earlier order, ask which
 * steps are open, keep what the steps hand over, and order once when nothing is open any more.
 */
export function useCheckoutCore(options: CoreOptions) {
  const { basket, language, onLoadingStart, onLoadingDone } = options;
  const { findNextStep, prepareStep = keepStep } = options;
  const listSteps: CoreOptions['listSteps'] = (...known) =>
    options.listSteps(...known).map(settleApproval);
  const getOptions = useLatest(options);
  const basketId = basket.id || undefined;
  const validation = useCheckoutStepsValidation({ language, basketId });
  const order = useOrder(language, basketId);
  const startMove = useNewest(basketId);
  const { state, getState, change } = useLiveState<CoreState>(
    () => ({ status: basketId ? Initializing : Waiting, isLoadingStep: false, moves: 0 }),
    basketId,
  );
  const steps = listSteps(validation.steps, state.summary);
  const isOrdering = order.request.status === RequestStatusEnum.InProgress;
  const isComplete = () => getState().status === Complete;

  const completeCheckout = () => {
    startMove();
    change({ status: Complete, isLoadingStep: false });
    const { id } = getOptions().basket;
    noteOrder(id);
    noteTold(id, 'ordered');
  };

  const endWithOrder = () => {
    if (isComplete()) return;
    completeCheckout();
    getOptions().onCheckoutComplete?.(getState().summary);
  };

  /** Ends the checkout when an order of before has gone through. */
  const isOpen = async (id: string) => {
    const earlier = await order.lookForEarlier(id);
    if (earlier === 'ordered') endWithOrder();
    return earlier === 'open';
  };

  const leave = async (onLeave: () => void) => {
    const { id } = getOptions().basket;
    const { state, told } = getOrderRecord(id);
    const isNothingToFind = state === 'open' || state === 'notOrdered' || told === 'stillUnclear';
    if (isComplete() || isNothingToFind || (await isOpen(id))) onLeave();
  };

  /** `isNewest` says whether the user still wants to see it when it is ready. */
  const show = async (
    step: CheckoutStep,
    allSteps: readonly CheckoutStep[],
    isNewest: () => boolean,
  ) => {
    const prepared = prepareStep({ step, steps: allSteps, basket: getOptions().basket });
    change({ isLoadingStep: 'then' in prepared, stepError: undefined });
    const { step: currentStep, error: stepError } = await prepared;
    if (!isNewest()) return;
    const moves = getState().moves + 1;
    change({ status: Steps, currentStep, stepError, isLoadingStep: false, moves });
  };

  const validateCheckout = async () => {
    const { id } = getOptions().basket;
    if (!id || isComplete()) return;
    const isNewest = startMove();
    if (!(await isOpen(id))) return;

    const validated = await validation.validateCheckout(getOptions().basket);
    // Someone who has gone back meanwhile stays there.
    if (!validated || !isNewest()) return;
    const { currentStep } = getState();
    if (!currentStep) change({ summary: takeUpLine(getState().summary, validated) });
    const { summary } = getState();
    const listed = listSteps(validated, summary);
    const next = findFirstIncompleteStep(listed) && findNextStep(listed, currentStep);
    if (next) {
      getOptions().onStepSubmitted?.({ nextStepId: next.id, prevStepId: currentStep?.id });
      await show(next, listed, isNewest);
      return;
    }
    // The payment has placed the order.
    const isPaid =
      currentStep?.id === CheckoutStepIdentifierEnum.Payment && summary?.paymentDetails;
    if (isPaid || (await order.place(id))) endWithOrder();
  };

  const reopenStep = async () => {
    const isNewest = startMove();
    const validated = await validation.validateCheckout(getOptions().basket);
    if (!validated || !isNewest() || isComplete()) return false;
    const { summary } = getState();
    const listed = listSteps(validated, summary);
    const step = findFirstIncompleteStep(listed);
    if (!step || step.id === CheckoutStepIdentifierEnum.Payment) return false;
    change({ summary: takeStepPayload(summary, { id: step.id }) });
    getOptions().onStepReopened?.(step.id);
    await show({ ...step, isReopened: true }, listed, isNewest);
    return true;
  };

  const start = useEffectEvent(() => {
    if (basketId && !getState().summary) {
      change({ status: Initializing, summary: startCheckoutSummary(basket, language) });
      options.onBegin?.();
    }
    // Development mode runs effects twice, and drops what the first run has asked for.
    if (getState().status === Initializing) void validateCheckout();
  });
  useEffect(() => start(), [basketId]);

  /** Follows the basket until it is ordered, and emptied. */
  const updateInvoice = useEffectEvent(() => {
    if (!basketId || isComplete()) return;
    const invoiceDetails = buildInvoiceDetails({ basket }, language);
    change({ summary: { ...getState().summary, invoiceDetails } });
  });
  useEffect(() => updateInvoice(), [basket, language]);

  useLoadingCallbacks(
    isOrdering || state.isLoadingStep || validation.status === RequestStatusEnum.InProgress,
    { onLoadingStart, onLoadingDone },
  );

  const hasOrderFailed = order.request.status === RequestStatusEnum.Error;
  const failure =
    state.stepError ?? (hasOrderFailed ? (order.request.error ?? NO_REASON) : validation.error);
  const error = state.status === Complete ? undefined : failure;

  return {
    error,
    state,
    getState,
    journey: {
      steps,
      status: error ? CheckoutJourneyStatus.Error : state.status,
      currentStepIndex: steps.findIndex(({ id }) => id === state.currentStep?.id),
      numberOfSteps: steps.length,
      summary: state.summary,
      moves: state.moves,
      isOrdering,
      errorMessage: order.request.error?.errorMessage,
      errorsInfo: {
        hasPendingOrdersError: error?.errorCode === CheckoutErrorCodesEnum.COJ_E034,
        isOrderUnclear: Boolean(order.request.isUnclear),
        isOrderStillUnclear: Boolean(order.request.isStillUnclear),
      },
      validateCheckout,
      reopenStep,
      leave: (onLeave: () => void) => void leave(onLeave),
      completeCheckout,
      forgetBuyer: () => change({ summary: forgetBuyer(getState().summary) }),
    },

    async submitStep(step: CheckoutStepPayload, isLast: boolean) {
      // A second press, when the first has ended the checkout.
      if (isComplete()) return;
      change({ summary: takeStepPayload(getState().summary, step) });
      if (isLast) endWithOrder();
      else await validateCheckout();
    },

    goBackTo(step: CheckoutStep) {
      if (!isOrdering && !isComplete()) void show(step, steps, startMove());
    },
  };
}
