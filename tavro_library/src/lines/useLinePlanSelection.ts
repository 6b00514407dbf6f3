import type { ChangedBasket, PlanOutcome } from '../catalogue/shopBasketOperations';
import { usePlanSelectionList } from '../catalogue/usePlanSelectionList';
import type { ProductOffer } from '../foundation/calls/productManagement';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { useNewest } from '../foundation/newest';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { findMobileLineOffering, type LineCartKind, useLinePlanBasket } from './useLinePlanBasket';

export interface LinePlanSelectionOptions extends LoadingCallbacks {
  /** The cart as it was accepted. */
  basketData?: ChangedBasket;
  language: string;
  /** The line. */
  selectedNumber: string;
}

interface OwnSteps {
  /** Before the cart changes: gives what is to be told if the plan can't be had. */
  findRefusal?: (
    cart: ServerShoppingCart,
    offer: ProductOffer,
  ) => Promise<(() => void) | undefined>;
  /** Once the cart is filled. Rejects when it fails. */
  finish?: () => Promise<unknown>;
}

/** The plan with which somebody takes a line that they have accepted. */
export function useLinePlanSelection({
  basketData,
  language,
  selectedNumber,
  cartKind,
  ...callbacks
}: LinePlanSelectionOptions & { cartKind: LineCartKind }) {
  const { productsServiceRequest, getProductDetails, selectedPlanData, ...list } =
    usePlanSelectionList({ language });
  const { updateShoppingCartWithProduct, updateShoppingCartWithMsisdn } = useLinePlanBasket({
    language,
    cartKind,
  });
  const { state, getState, change } = useLiveState(() => ({ isConfirming: false }));
  const startConfirming = useNewest();
  useLoadingCallbacks(
    state.isConfirming || productsServiceRequest.status === RequestStatusEnum.InProgress,
    callbacks,
  );

  /**
   * Always begins with the cart as it was accepted: what a choice before has put into it goes then,
   * and no two plans are bought.
   */
  async function confirm({ onSuccess, onError }: PlanOutcome, { findRefusal, finish }: OwnSteps) {
    const accepted = basketData?.basketFromServer;
    const offer = accepted && selectedPlanData && (await getProductDetails(selectedPlanData.id));
    const mobileLine = offer && findMobileLineOffering(offer);
    if (!mobileLine) return onError;
    const refusal = await findRefusal?.(accepted, offer);
    if (refusal) return refusal;
    const { basketFromServer } = await updateShoppingCartWithProduct(
      accepted,
      selectedPlanData,
      mobileLine.id,
    );
    const filled = await updateShoppingCartWithMsisdn(
      basketFromServer,
      selectedPlanData.id,
      selectedNumber,
    );
    await finish?.();
    return () => onSuccess(filled);
  }

  return {
    /** What the screen needs. */
    selection: {
      planTypeList: list.planTypeList,
      selectedPlanType: list.selectedPlanType,
      handleChangingSelectedPlanType: list.handleChangingSelectedPlanType,
      plansList: list.plansList,
      selectedPlanId: list.selectedPlanId,
      selectedPlan: list.selectedPlan,
      handlePlanSelection: list.handlePlanSelection,
      clearProductRequestError: list.clearProductRequestError,
      hasErrorLoadingProducts: productsServiceRequest.status === RequestStatusEnum.Error,
    },

    /**
     * Tells exactly one of the outcomes, however often it is asked meanwhile, and none to who has gone
     * back: they may be choosing another line.
     */
    confirmPlan: async (outcome: PlanOutcome, ownSteps: OwnSteps = {}) => {
      if (getState().isConfirming) return;
      change({ isConfirming: true });
      const isAwaited = startConfirming();
      const tell = await confirm(outcome, ownSteps).catch(() => outcome.onError);
      change({ isConfirming: false });
      if (isAwaited()) tell();
    },
  };
}
