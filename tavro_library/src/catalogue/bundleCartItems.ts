/*
 * Produces the cart item for a bundle, ready to be added for a given line. If the cart already
 * holds the bundle, that item is copied and no request is made. Otherwise the offer is fetched,
 * composeFromOffer reads its parts and price type, and a new item is built from them.
 */
import { type CatalogueContext, getCustomerType } from '../foundation/calls/contexts';
import {
  fetchProductOfferInContext,
  type ProductOffer,
} from '../foundation/calls/productManagement';
import { buildBundleCartItem, hasCartItemForProduct } from '../foundation/helpers/cartItems';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { UserSession } from '../foundation/session/userSession';
import { CartItemRelationshipType } from '../foundation/values/cart';
import { OfferExpandEnum } from '../foundation/values/internal/offers';
import { allowsVariety } from './bundles';
import { copyCartItem, withLine } from './cartItemContents';

/**
 * Parts that allow variety are dropped and the picked variant is put in their place: fixed part A
 * and variety part V with childId C give A and C. An offer without a parts list or a charge period
 * raises.
 */
function composeFromOffer(
  { bundledProductOffering, productOfferingPrice }: ProductOffer,
  childId: string,
) {
  const parts = (bundledProductOffering ?? raise()).filter((part) => !allowsVariety(part));
  const ids = parts.map(({ id }) => id);
  // The variant is added only if it is set and not already among the fixed parts, so no child is
  // listed twice.
  return {
    children: [...ids, ...(childId && !ids.includes(childId) ? [childId] : [])].map((id) => ({
      id,
      relationshipType: CartItemRelationshipType.BUNDLES,
    })),
    priceType: (productOfferingPrice ?? raise())[0]?.recurringChargePeriodType || raise(),
  };
}

/** A bundle with all its parts: as the cart has it already, or else as the shop offers it. */
export async function fetchBundleCartItem({
  bundleId,
  childId,
  msisdn,
  session,
  cart,
  rewardId,
}: {
  bundleId: string;
  /** The variant that was picked for the bundle, if any: with another one it is another bundle. */
  childId: string;
  /** The line that it is for. */
  msisdn?: string;
  session: UserSession;
  cart?: ServerShoppingCart;
  rewardId?: string;
}): Promise<ServerCartItem> {
  // With no childId the first item for the bundle will do; with one, the item must also contain
  // that product.
  const known = cart?.cartItem?.find(
    (item) => item.product?.id === bundleId && (!childId || hasCartItemForProduct(childId, item)),
  );
  // The copy's line is replaced by msisdn, or cleared without one, so the line of the item in the
  // cart is not carried over.
  if (known) return withLine(copyCartItem(known), msisdn);
  const context: CatalogueContext = {
    customerType: getCustomerType(session.isUserAuthenticated),
    rewardId,
  };
  const offer = await requireAnswer(
    fetchProductOfferInContext({ productId: bundleId, context, expand: OfferExpandEnum.ALLOWANCE }),
  );
  return buildBundleCartItem({
    productId: bundleId,
    ...composeFromOffer(offer, childId),
    provisioningValue: msisdn,
  });
}
