import { type CatalogueContext, getCustomerType } from '../foundation/calls/contexts';
import {
  fetchProductOfferInContext,
  type ProductOffer,
} from '../foundation/calls/productManagement';
import {
  buildBundleCartItem,
  findCartItemByProductId,
  hasCartItemForProduct,
} from '../foundation/helpers/cartItems';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { UserSession } from '../foundation/session/userSession';
import { CartItemRelationshipType } from '../foundation/values/cart';
import { OfferExpandEnum } from '../foundation/values/internal/offers';
import type { BasketAddProductChild, BasketAddProductInput } from './basketAddProduct';
import { allowsVariety } from './bundles';

interface BundleComposition {
  bundleCartItems: BasketAddProductChild[];
  bundlePriceType?: string;
}

export const getBundleChildItems = ({ cartItem = [] }: ServerCartItem): BasketAddProductChild[] =>
  cartItem.map(({ product, cartItemRelationship }) => ({
    id: product?.id ?? raise(),
    relationshipType: CartItemRelationshipType.parseCartItemRelationshipType(
      cartItemRelationship?.[0]?.relationshipType ?? raise(),
    ),
  }));

/** What a bundle of the cart is made of; nothing when the cart doesn't hold it. */
function getBundleInfo(productId: string, cart: Pick<ServerCartItem, 'cartItem'>) {
  const bundle = findCartItemByProductId(productId, cart);
  if (!bundle?.id) return undefined;
  return {
    bundleItems: getBundleChildItems(bundle),
    bundlePriceType: bundle.itemPrice?.[0]?.recurringChargePeriod,
  };
}

function composeFromOffer(
  { bundledProductOffering, productOfferingPrice }: ProductOffer,
  childId: string,
): BundleComposition {
  const parts = (bundledProductOffering ?? raise()).filter((part) => !allowsVariety(part));
  const ids = parts.map(({ id }) => id);
  return {
    bundleCartItems: [...ids, ...(childId && !ids.includes(childId) ? [childId] : [])].map(
      (id) => ({ id, relationshipType: CartItemRelationshipType.BUNDLES }),
    ),
    bundlePriceType: (productOfferingPrice ?? raise())[0]?.recurringChargePeriodType,
  };
}

/** As the cart has the bundle already, or else as the shop offers it. */
export async function fetchBundleComposition(
  bundleId: string,
  /** The variant that was picked for the bundle, if any. */
  childId: string,
  { isUserAuthenticated }: UserSession,
  cart?: ServerShoppingCart,
  rewardId?: string,
): Promise<BundleComposition> {
  // The same bundle with another phone in it is another composition.
  const cartItem = cart?.cartItem?.filter(
    (item) => !childId || hasCartItemForProduct(childId, item),
  );
  const known = getBundleInfo(bundleId, { cartItem });
  if (known) return { bundleCartItems: known.bundleItems, bundlePriceType: known.bundlePriceType };
  const context: CatalogueContext = {
    customerType: getCustomerType(isUserAuthenticated),
    rewardId,
  };
  const offer = await requireAnswer(
    fetchProductOfferInContext({ productId: bundleId, context, expand: OfferExpandEnum.ALLOWANCE }),
  );
  return composeFromOffer(offer, childId);
}

export const buildBundleCartItems = ({
  parentId,
  untouchedItems,
  bundleCartItems,
  bundlePriceType,
  productProvisioningInfo,
}: {
  parentId?: string;
  /** What the cart already holds. */
  untouchedItems: ServerCartItem[];
  bundleCartItems?: readonly BasketAddProductChild[];
  bundlePriceType?: string;
  productProvisioningInfo?: BasketAddProductInput['productProvisioningInfo'];
}): ServerCartItem[] => [
  buildBundleCartItem({
    productId: parentId || raise(),
    children: bundleCartItems ?? raise(),
    priceType: bundlePriceType || raise(),
    provisioningValue: productProvisioningInfo?.value,
  }),
  ...untouchedItems,
];
