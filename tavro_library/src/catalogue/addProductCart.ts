/*
 * Builds the cart that is sent when a product is added: one new item ahead of those the cart
 * holds, with campaign, reward and pricing model only where they apply. The type of the product
 * decides the way. Types sold as a bundle need a parent id and become a bundle item, either put
 * together from the customer's parts or fetched. The rest become a single item, which needs no
 * request. Required values that are missing end in raise() instead of being sent empty.
 */
import { buildBundleCartItem, collectCartItemIds } from '../foundation/helpers/cartItems';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import type { UserSession } from '../foundation/session/userSession';
import { BasketProductType, BasketTypeEnum } from '../foundation/values/basket';
import { CartActionEnum, RelatedEntityType } from '../foundation/values/cart';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { PricingModelEnum } from '../foundation/values/internal/offers';
import type { BasketAddProductInput } from './basketAddProduct';
import { fetchBundleCartItem } from './bundleCartItems';

const { BUNDLE, BYOP, SIMSWAP, ESIMSWAP } = BasketProductType;
const SOLD_AS_BUNDLE = [BUNDLE, BYOP, SIMSWAP, ESIMSWAP];
/**
 * Only for these is the number of the line passed on when the bundle is fetched.
 */
const SWAPS = [SIMSWAP, ESIMSWAP];

/**
 * The flag tells the two shapes apart, so parentId can be read only once isBundle has been
 * checked.
 */
type BundleIdentity =
  { productId: string; isBundle: false } | { productId: string; isBundle: true; parentId: string };

/** Nothing for a bundle that isn't named. */
function getBundleIdentity({
  type,
  productId,
  productParentId: parentId,
}: BasketAddProductInput): BundleIdentity | undefined {
  if (!SOLD_AS_BUNDLE.includes(type)) return { productId, isBundle: false };
  // An empty parent id counts as none, and the caller then stops at raise() before anything is
  // fetched.
  return parentId ? { parentId, productId, isBundle: true } : undefined;
}

/** What a cart still has to hold after something was added to it. */
const collectUntouchedItems = (cart?: ServerShoppingCart) =>
  cart?.id ? collectCartItemIds(cart) : [];

type SingleProduct = Pick<
  BasketAddProductInput,
  'productId' | 'productPriceType' | 'productProvisioningInfo' | 'cartItems'
>;

/**
 * Unlike the product itself, a part may go without a price type.
 */
const buildChildCartItems = ({ cartItems = [] }: SingleProduct): ServerCartItem[] =>
  cartItems.map(({ id, relationshipType, productPriceType }) => ({
    action: CartActionEnum.ADD,
    product: { id, '@type': 'product' },
    cartItemRelationship: [{ relationshipType }],
    itemPrice: [{ priceType: productPriceType }],
  }));

export function buildSingleProductCartItem(product: SingleProduct): ServerCartItem {
  const { productId, productPriceType, productProvisioningInfo: line } = product;
  // Spreading a false condition adds nothing, so relatedEntity exists only for a product bought
  // for a subscription, with the value of that line as its id. An empty price type ends in raise()
  // just as a missing one does.
  return {
    action: CartActionEnum.ADD,
    product: {
      id: productId,
      '@type': 'product',
      ...(line?.provisioningType === ProvisioningTypeEnum.SUBSCRIPTION && {
        relatedEntity: [{ id: line.value, type: RelatedEntityType.MSISDN }],
      }),
    },
    cartItem: buildChildCartItems(product),
    itemPrice: [{ priceType: productPriceType || raise() }],
  };
}

/** The sizes of a plan that is put together are the customer's; other bundles are as they are. */
function resolveBundleCartItem(
  { parentId, productId }: { parentId: string; productId: string },
  product: BasketAddProductInput,
  cart: ServerShoppingCart | undefined,
  session: UserSession,
  rewardId?: string,
): Promise<ServerCartItem> | ServerCartItem {
  // The picked productId plays no part here, as the parts come from cartItems. An empty list of
  // parts passes and a missing one doesn't.
  if (product.type === BYOP)
    return buildBundleCartItem({
      productId: parentId,
      children: product.cartItems ?? raise(),
      priceType: product.productPriceType || raise(),
    });
  return fetchBundleCartItem({
    bundleId: parentId,
    childId: productId,
    msisdn: SWAPS.includes(product.type) ? product.productProvisioningInfo?.value : undefined,
    session,
    cart,
    rewardId,
  });
}

/** What was won for other products of the cart stays. */
const addReward = (id: string, rewards: ServerShoppingCart['reward']) => [
  ...(rewards ?? []).filter((reward) => reward.id !== id),
  { id, type: 'gamification' },
];

/**
 * Written into the characteristics of a new cart and looked for by isPricingModel, so both have to
 * share it.
 */
const PRICING_MODEL = 'pricingModel';

/** Whether it says how a cart is paid, in points or money, and not who buys it. */
export const isPricingModel = ({ name }: { name: string }) => name === PRICING_MODEL;

/** The cart that a product is added with: the new items first, then what the cart already has. */
export async function buildAddProductCart(
  product: BasketAddProductInput,
  session: UserSession,
  cart?: ServerShoppingCart,
  type: `${BasketTypeEnum}` = BasketTypeEnum.BASKET,
  areRewardsEnabled = false,
): Promise<ServerShoppingCart> {
  const identity = getBundleIdentity(product) ?? raise();
  const { campaign, rewardId, productPricingModel } = product;
  // What doesn't apply is left out as a key, not set to undefined. With rewards off, the reward id
  // reaches neither the bundle request nor the reward list.
  return {
    type,
    cartItem: [
      identity.isBundle
        ? await resolveBundleCartItem(
            identity,
            product,
            cart,
            session,
            areRewardsEnabled ? rewardId : undefined,
          )
        : buildSingleProductCartItem(product),
      ...collectUntouchedItems(cart),
    ],
    ...(campaign && { campaign: { ...campaign } }),
    ...(areRewardsEnabled && rewardId && { reward: addReward(rewardId, cart?.reward) }),
    ...(productPricingModel === PricingModelEnum.LOYALTY && {
      characteristics: [{ name: PRICING_MODEL, value: 'loyalty' }],
    }),
  };
}
