import type { PlanOutcome } from '../catalogue/shopBasketOperations';
import { checkOrderEligibility } from '../foundation/calls/orderManagement';
import type { ProductOffer } from '../foundation/calls/productManagement';
import { findCharacteristicValue } from '../foundation/helpers/offers';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { isRefused, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { BasketTypeEnum } from '../foundation/values/basket';
import { EligibilityTypeEnum } from '../foundation/values/internal/orders';
import { OWNER_TRANSFER_PRODUCT } from '../foundation/values/lineServices';
import { findMobileLineOffering } from './useLinePlanBasket';
import { type LinePlanSelectionOptions, useLinePlanSelection } from './useLinePlanSelection';

/** Who takes the line, as its sender has described them. */
const findNewOwner = ({ contactMedium }: ServerShoppingCart) =>
  contactMedium?.find(
    ({ mediumType, mediumCharacteristic }) =>
      mediumType === 'national_address' && mediumCharacteristic?.contactType === 'personal',
  )?.mediumCharacteristic;

/** Whether the new owner may have a line of the plan's kind. Rejects when that can't be told. */
async function checkEligibility(cart: ServerShoppingCart, offer: ProductOffer) {
  const { recipientId, recipientIdType, country } = findNewOwner(cart) ?? {};
  const serviceType = findCharacteristicValue(
    'productLine',
    findMobileLineOffering(offer)?.prodSpecCharValueUse,
  );
  if (!serviceType || !recipientId || !recipientIdType || !country) return false;
  const response = await checkOrderEligibility(EligibilityTypeEnum.TOO, {
    nationality: country,
    customerIdNumber: recipientId,
    customerIdType: recipientIdType,
    serviceType,
  });
  if (isRefused(response)) return false;
  return response.status === ResponseStatusEnum.SUCCESS || raise();
}

const CART_KIND = { type: BasketTypeEnum.ACTIVATION, addonId: OWNER_TRANSFER_PRODUCT };

export interface TransferPlanOutcome extends PlanOutcome {
  /** The new owner can't have a line with this plan. */
  onNonEligibleError: () => void;
}

/** The plan with which a new owner takes over a line. */
export function useTransferOwnershipPlanSelection(options: LinePlanSelectionOptions) {
  const { selection, confirmPlan } = useLinePlanSelection({ ...options, cartKind: CART_KIND });
  return {
    ...selection,
    handleConfirmingPlan: (outcome: TransferPlanOutcome) =>
      confirmPlan(outcome, {
        findRefusal: async (cart, offer) =>
          (await checkEligibility(cart, offer)) ? undefined : outcome.onNonEligibleError,
      }),
  };
}
