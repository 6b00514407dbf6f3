import { useEffect, useEffectEvent, useState } from 'react';
import { type DeletePlanCheckoutStep, mapDeletePlanSteps } from '../checkout/deletePlanSteps';
import { buildInvoiceDetails, type InvoiceDetails } from '../checkout/invoice';
import { useOrder } from '../checkout/useOrder';
import { requestCheckoutValidation } from '../foundation/calls/checkoutManagement';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import {
  CheckoutJourneyStatus,
  DeletePlanCheckoutStepIdentifierEnum,
} from '../foundation/values/checkout';
import { forgetOrder, rememberOrder } from './careOrders';

const { Payment, ServiceVerification, Refund } = DeletePlanCheckoutStepIdentifierEnum;

export type DeletePlanStepDetails = Record<string, unknown>;

/** Kept for the portal; the server never gets it. */
export interface DeletePlanSummary {
  serviceConfigurationDetails?: { isVerified: true; phoneNumber?: unknown };
  refundDetails?: DeletePlanStepDetails;
  paymentDetails?: DeletePlanStepDetails;
  invoiceDetails: InvoiceDetails;
}

interface Journey {
  status: CheckoutJourneyStatus;
  /** Of the last validation. */
  steps: DeletePlanCheckoutStep[];
  /** Those among which the current one is found; they stay until it is done. */
  shownSteps: DeletePlanCheckoutStep[];
  currentStepIndex?: number;
  isValidating: boolean;
  details: Omit<DeletePlanSummary, 'invoiceDetails'>;
  /** As it was when the order was made. */
  finalInvoice?: InvoiceDetails;
}

const summarise: Readonly<
  Record<
    DeletePlanCheckoutStepIdentifierEnum,
    (details: DeletePlanStepDetails) => Journey['details']
  >
> = {
  [ServiceVerification]: ({ phoneNumber }) => ({
    serviceConfigurationDetails: { isVerified: true, phoneNumber },
  }),
  [Refund]: (refundDetails) => ({ refundDetails }),
  [Payment]: (paymentDetails) => ({ paymentDetails }),
};

/** Goes on to the next step once the current one is done. */
function moveOn(
  { currentStepIndex: index }: Journey,
  steps: DeletePlanCheckoutStep[],
): Partial<Journey> {
  const current = index === undefined ? undefined : steps[index];
  if (index === undefined || !current) {
    const first = steps.findIndex(({ isComplete }) => !isComplete);
    return { shownSteps: steps, currentStepIndex: first < 0 ? undefined : first };
  }
  if (!current.isComplete) return {};
  return { shownSteps: steps, currentStepIndex: Math.min(index + 1, steps.length - 1) };
}

/**
 * Takes the basket of `useDeletePlanBasket` through its steps, and ends the plan. One that is filled only
 * after the start waits for `reload`: where no step is needed, looking for the steps ends the plan.
 */
export function useDeletePlanCheckout({
  basket,
  language,
  ...callbacks
}: LoadingCallbacks & { basket: ClientBasket; language: string }) {
  const getBasket = useLatest(basket);
  const order = useOrder(language, basket.id);
  const startMove = useNewest(basket.id);
  const [firstId] = useState(basket.id);
  const { state, getState, change } = useLiveState<Journey>(
    () => ({
      status:
        basket.id && basket.id === firstId
          ? CheckoutJourneyStatus.Waiting
          : CheckoutJourneyStatus.Error,
      steps: [],
      shownSteps: [],
      isValidating: false,
      details: {},
    }),
    basket.id,
  );
  const isOrdering = order.request.status === RequestStatusEnum.InProgress;
  useLoadingCallbacks(state.isValidating || isOrdering, callbacks);

  const complete = () => {
    startMove();
    void forgetOrder(basket.id);
    change({
      status: CheckoutJourneyStatus.Complete,
      isValidating: false,
      finalInvoice: buildInvoiceDetails({ basket: getBasket() }, language),
    });
  };

  const submit = async (id: string) => {
    await rememberOrder(id);
    if (await order.place(id)) complete();
    else change({ status: CheckoutJourneyStatus.Error });
  };

  /** Nothing when it fails. */
  const loadSteps = async (shoppingCartId: string) => {
    try {
      const steps = await requireAnswer(requestCheckoutValidation({ shoppingCartId, language }));
      // The refund may have been decided while the server was asked.
      return mapDeletePlanSteps(steps, getBasket());
    } catch {
      return undefined;
    }
  };

  const validate = async () => {
    const { id } = basket;
    if (!id) return;
    const isNewest = startMove();
    change({ isValidating: true });
    const earlier = await order.lookForEarlier(id);
    if (earlier === 'ordered') {
      complete();
      return;
    }
    const steps = earlier === 'open' ? await loadSteps(id) : undefined;
    if (!isNewest()) return;
    if (!steps) {
      change({ status: CheckoutJourneyStatus.Error, isValidating: false });
      return;
    }
    change({
      status: CheckoutJourneyStatus.Steps,
      isValidating: false,
      steps,
      ...moveOn(getState(), steps),
    });
    if (steps.every(({ isComplete }) => isComplete)) await submit(id);
  };

  const start = useEffectEvent(() => void validate());
  useEffect(() => start(), []);
  // Whoever has just made the basket still holds the page of before.
  const getValidate = useLatest(validate);

  const { status, currentStepIndex } = state;
  const hasSummary =
    status === CheckoutJourneyStatus.Steps || status === CheckoutJourneyStatus.Complete;
  const summary: DeletePlanSummary | undefined = hasSummary
    ? {
        ...state.details,
        invoiceDetails: state.finalInvoice ?? buildInvoiceDetails({ basket }, language),
      }
    : undefined;

  return {
    checkoutSteps: state.steps,
    summary,
    checkoutStatus: status,
    currentStepIndex,
    currentStep: currentStepIndex === undefined ? undefined : state.shownSteps[currentStepIndex],
    errorMessage: order.request.error?.errorMessage,
    /** Whether the plan ends can't be told yet: `reload` finds out. */
    isUnclear: order.request.isUnclear === true,
    reload: () => getValidate()(),

    async submitStep(stepDetails: DeletePlanStepDetails = {}) {
      const { steps, shownSteps, currentStepIndex: index = 0, details } = getState();
      if (getState().status !== CheckoutJourneyStatus.Steps || isOrdering) return;
      // A press that was meant for the step before.
      if (getState().currentStepIndex !== currentStepIndex) return;
      const step = steps[index];
      if (step) change({ details: { ...details, ...summarise[step.id](stepDetails) } });
      // The payment has placed the order.
      if (shownSteps[index]?.id === Payment) complete();
      else if (index === shownSteps.length - 1) await submit(basket.id);
      else await validate();
    },

    /** Whoever goes back while the next step is looked for stays there. */
    goBack() {
      const { currentStepIndex: index = 0 } = getState();
      if (index === 0 || isOrdering) return;
      startMove();
      change({ currentStepIndex: index - 1, isValidating: false });
    },
  };
}
