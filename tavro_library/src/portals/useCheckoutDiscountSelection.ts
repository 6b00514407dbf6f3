/*
 * Backs the checkout step in which an agent discounts a compensation and gives a reason. Two loads
 * feed it: the offers of the compensated product and of its discount, and the list of reasons.
 * Choosing a discount changes the cart at once and keeps a promise of the outcome in the shared
 * `Choice`; continuing waits for that promise before it submits the step. The choice is keyed by
 * the basket id.
 */
import { useCheckoutBasketContext, useCheckoutManagerContext } from '../checkout/checkoutContexts';
import {
  formatUnitPrice,
  listDiscountOptions,
  listProductBenefits,
} from '../checkout/discountOffer';
import { fetchProductOffersById } from '../foundation/calls/productManagement';
import { fetchReferenceData, ReferenceDataTypeEnum } from '../foundation/calls/referenceData';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { CARE_CONTEXT } from './useCareCompensationLogic';

/** A discount in percent. */
export interface DiscountOption {
  /**
   * Goes to the cart as `discountPercentage` and into the submitted step as `discountValue`.
   */
  id: string;
  value: string;
}

export interface CompensationReasonOption {
  id: string;
  value: string;
}

interface DiscountOffers {
  productBenefits: string[];
  productPrice: string;
  discountsList: DiscountOption[];
}

/** What the agent has chosen for a cart. */
interface Choice {
  discount?: DiscountOption | undefined;
  reason?: CompensationReasonOption | undefined;
  /** Whether the cart has taken the discount. */
  isApplied: Promise<boolean>;
}

/**
 * Already resolved to true, so that continuing isn't held up where no discount was chosen.
 */
const NO_CHOICE: Choice = { isApplied: Promise.resolve(true) };

const NO_OFFERS: DiscountOffers = { productBenefits: [], productPrice: '', discountsList: [] };

/**
 * Both offers come in one request and are picked out by id, so their order in the answer doesn't
 * matter. If either is absent, the whole load fails.
 */
async function loadOffers(productId: string, discountId: string): Promise<DiscountOffers> {
  const offers = await requireAnswer(
    fetchProductOffersById({ ids: [productId, discountId], context: CARE_CONTEXT }),
  );
  const findOffer = (wanted: string) => offers.find(({ id }) => id === wanted) ?? raise();
  const product = findOffer(productId);
  return {
    productBenefits: listProductBenefits(product),
    productPrice: formatUnitPrice(product),
    discountsList: listDiscountOptions(findOffer(discountId)),
  };
}

async function loadReasons(): Promise<CompensationReasonOption[]> {
  const reasons = await requireAnswer(
    fetchReferenceData(ReferenceDataTypeEnum.COMPENSATION_REASON_LIST),
  );
  return reasons.map(({ id = '', value = '' }) => ({ id, value }));
}

/** The step in which an agent takes something off the price of a compensation, and says why. */
export function useCheckoutDiscountSelection(callbacks: LoadingCallbacks) {
  const { currentStep, submitStep } = useCheckoutManagerContext();
  const { basket, hasError: basketError, tryAgain, ...operations } = useCheckoutBasketContext();
  // Here `productId` is the discount offer of the step, not the product in the basket; it is
  // passed to `loadOffers` as `discountId`. The compensated product is the first basket item.
  const { productId = '', relatedCartItemId = '' } = currentStep ?? {};
  const basketProductId = basket.basketItems[0]?.product.id ?? '';

  const offers = useSelectionLoad(`${basketProductId}/${productId}`, () =>
    loadOffers(basketProductId, productId),
  );
  const reasons = useSelectionLoad('reasons', loadReasons);
  const isLoading = offers.isLoading || reasons.isLoading;
  useLoadingCallbacks(isLoading, callbacks);

  // An empty basket id is turned into undefined, so '' never serves as a key.
  const { state, getState, change } = useLiveState<Choice>(() => NO_CHOICE, basket.id || undefined);

  const { productBenefits, productPrice, discountsList } = offers.result ?? NO_OFFERS;
  const compensationsList = reasons.result ?? [];
  const { value, unit } = basket.pricing.taxIncludedAmount;

  return {
    productBenefits,
    productPrice,
    discountsList,
    compensationsList,
    selectedDiscount: state.discount,
    /** Another discount may have another reason. */
    handleDiscountSelection(discount: DiscountOption) {
      // The choice is stored without waiting for the cart, so the selection shows immediately.
      // `isApplied` belongs to this very request: choosing 10 and then 20 leaves only the promise
      // for 20 to be awaited.
      const applying = operations.updateBasketDiscountValue({
        productId,
        discountPercentage: discount.id,
        cartItemRelationshipId: relatedCartItemId,
      });
      change({ discount, reason: undefined, isApplied: applying.then(Boolean) });
    },
    selectedCompensationReason: state.reason,
    // Changes the reason alone; the discount and its pending promise stay.
    handleCompensationReasonSelection: (reason?: CompensationReasonOption) => change({ reason }),
    dueAmount: `${value} ${unit}`,
    hasError:
      !isLoading &&
      (offers.hasFailed ||
        reasons.hasFailed ||
        Boolean(basketError) ||
        !productPrice ||
        [productBenefits, discountsList, compensationsList].some((list) => list.length === 0)),
    refetch() {
      if (basketError) {
        // Drops the discount that the cart may not have and puts back the resolved promise, or the
        // next press would still be stopped by the old outcome. The reason is kept.
        change({ discount: undefined, isApplied: NO_CHOICE.isApplied });
        tryAgain();
      } else {
        // Reloads both lists, even if only one of them has failed.
        offers.reload();
        reasons.reload();
      }
    },
    async onPressContinueButton() {
      // Read at the time of the press, not from the last render, so discount, reason and promise
      // belong together.
      const { discount, reason, isApplied } = getState();
      // The checkout goes on with the price that the agent has seen. `hasError` tells why it doesn't.
      if (!(await isApplied)) return;
      // Either id may be undefined here, as nothing in this method demands a choice.
      await submitStep({
        id: CheckoutStepIdentifierEnum.DiscountSelection,
        payload: { compensationReason: reason?.id, discountValue: discount?.id },
      });
    },
  };
}
