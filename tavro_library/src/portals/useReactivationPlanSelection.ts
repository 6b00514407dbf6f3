/*
 * Selects a plan for a reactivated number by running the shared plan selection with a reactivation
 * cart. It adds one step of its own, the reservation of the number, which a feature toggle can
 * leave out.
 */
import type { PlanOutcome } from '../catalogue/shopBasketOperations';
import { reserveResource } from '../foundation/calls/resource';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketTypeEnum } from '../foundation/values/basket';
import { RelatedEntityType } from '../foundation/values/cart';
import { REACTIVATION_PRODUCT } from '../foundation/values/lineServices';
import { type LinePlanSelectionOptions, useLinePlanSelection } from '../lines/useLinePlanSelection';

const CART_KIND = { type: BasketTypeEnum.REACTIVATION, addonId: REACTIVATION_PRODUCT };

/** The plan with which somebody gets their number back. */
export function useReactivationPlanSelection(options: LinePlanSelectionOptions) {
  const { isTvr7580ExtraScopeTvr864Enabled } = useFeatureTogglesContext();
  const { selection, confirmPlan } = useLinePlanSelection({ ...options, cartKind: CART_KIND });

  // `requireAnswer` turns an error answer into a rejection, so a refused reservation isn't taken
  // for a finished one.
  const reserveNumber = () =>
    requireAnswer(
      reserveResource({
        phoneNumber: options.selectedNumber,
        type: RelatedEntityType.MSISDN,
        category: '',
      }),
    );

  return {
    ...selection,
    // With the feature on, `finish` is undefined and no reservation is requested from here;
    // otherwise `reserveNumber` is handed over as the finishing step.
    handleConfirmingPlan: (outcome: PlanOutcome) =>
      confirmPlan(outcome, {
        finish: isTvr7580ExtraScopeTvr864Enabled ? undefined : reserveNumber,
      }),
  };
}
