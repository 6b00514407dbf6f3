import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { usePlanSelectionList } from '../catalogue/usePlanSelectionList';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { findMobileLineOffering, useTransferPlanBasket } from './useTransferPlanBasket';

interface PlanOutcome {
  /** With the cart as it is to be checked out. */
  onSuccess: (basketData: ChangedBasket) => void;
  onError: () => void;
  /** The new owner can't have a line with this plan. */
  onNonEligibleError: () => void;
}

/** The plan with which a new owner takes over a line. */
export function useTransferOwnershipPlanSelection({
  basketData,
  language,
  selectedNumber,
  ...callbacks
}: LoadingCallbacks & {
  /** The cart as it was accepted. */
  basketData?: ChangedBasket;
  language: string;
  /** The line. */
  selectedNumber: string;
}) {
  const { productsServiceRequest, getProductDetails, selectedPlanData, ...list } =
    usePlanSelectionList({ language });
  const { checkEligibility, updateShoppingCartWithProduct, updateShoppingCartWithMsisdn } =
    useTransferPlanBasket({ language });
  const { state, getState, change } = useLiveState(() => ({ isConfirming: false }));
  useLoadingCallbacks(
    state.isConfirming || productsServiceRequest.status === RequestStatusEnum.InProgress,
    callbacks,
  );

  /**
   * Always begins with the cart as it was accepted: what a choice before has put into it goes then,
   * and no two plans are bought.
   */
  async function confirm({ onSuccess, onError, onNonEligibleError }: PlanOutcome) {
    const accepted = basketData?.basketFromServer;
    const offer = accepted && selectedPlanData && (await getProductDetails(selectedPlanData.id));
    const mobileLine = offer && findMobileLineOffering(offer);
    if (!mobileLine) return onError;
    if (!(await checkEligibility(accepted, offer))) return onNonEligibleError;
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
    return () => onSuccess(filled);
  }

  return {
    planTypeList: list.planTypeList,
    selectedPlanType: list.selectedPlanType,
    handleChangingSelectedPlanType: list.handleChangingSelectedPlanType,
    plansList: list.plansList,
    selectedPlanId: list.selectedPlanId,
    selectedPlan: list.selectedPlan,
    handlePlanSelection: list.handlePlanSelection,
    clearProductRequestError: list.clearProductRequestError,
    hasErrorLoadingProducts: productsServiceRequest.status === RequestStatusEnum.Error,

    /** Tells exactly one of the outcomes, however often it is asked meanwhile. */
    handleConfirmingPlan: async (outcome: PlanOutcome) => {
      if (getState().isConfirming) return;
      change({ isConfirming: true });
      const tell = await confirm(outcome).catch(() => outcome.onError);
      change({ isConfirming: false });
      tell();
    },
  };
}
