import { collectCartItemIds } from '../foundation/helpers/cartItems';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import type { UserSession } from '../foundation/session/userSession';
import { BasketProductType, BasketTypeEnum } from '../foundation/values/basket';
import { CartActionEnum, RelatedEntityType } from '../foundation/values/cart';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { PricingModelEnum } from '../foundation/values/internal/offers';
import type { BasketAddProductInput } from './basketAddProduct';
import { buildBundleCartItems, fetchBundleComposition } from './bundleCartItems';

const { BUNDLE, BYOP, SIMSWAP, ESIMSWAP } = BasketProductType;
const SOLD_AS_BUNDLE = [BUNDLE, BYOP, SIMSWAP, ESIMSWAP];
const SWAPS = [SIMSWAP, ESIMSWAP];

type BundleIdentity =
  { productId: string; isBundle: false } | { productId: string; isBundle: true; parentId: string };

/** Nothing for a bundle that isn't named. */
function getBundleIdentity({
  type,
  productId,
  productParentId: parentId,
}: BasketAddProductInput): BundleIdentity | undefined {
  if (!SOLD_AS_BUNDLE.includes(type)) return { productId, isBundle: false };
  return parentId ? { parentId, productId, isBundle: true } : undefined;
}

/** What a cart still has to hold after something was added to it. */
const collectUntouchedItems = (cart?: ServerShoppingCart) =>
  cart?.id ? collectCartItemIds(cart) : [];

const buildChildCartItems = ({ cartItems = [] }: BasketAddProductInput): ServerCartItem[] =>
  cartItems.map(({ id, relationshipType, productPriceType }) => ({
    action: CartActionEnum.ADD,
    product: { id, '@type': 'product' },
    cartItemRelationship: [{ relationshipType }],
    itemPrice: [{ priceType: productPriceType }],
  }));

function buildSingleProductCartItems(
  product: BasketAddProductInput,
  cart?: ServerShoppingCart,
): ServerCartItem[] {
  const { productId, productPriceType, productProvisioningInfo: line } = product;
  return [
    {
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
    },
    ...collectUntouchedItems(cart),
  ];
}

async function resolveBundleCartItems(
  { parentId, productId }: { parentId: string; productId: string },
  product: BasketAddProductInput,
  cart: ServerShoppingCart | undefined,
  session: UserSession,
  areRewardsEnabled: boolean,
): Promise<ServerCartItem[]> {
  const composition =
    product.type === BYOP
      ? { bundleCartItems: product.cartItems, bundlePriceType: product.productPriceType }
      : await fetchBundleComposition(
          parentId,
          productId,
          session,
          cart,
          areRewardsEnabled ? product.rewardId : undefined,
        );
  return buildBundleCartItems({
    parentId,
    untouchedItems: collectUntouchedItems(cart),
    ...composition,
    productProvisioningInfo: SWAPS.includes(product.type)
      ? product.productProvisioningInfo
      : undefined,
  });
}

/** What was won for other products of the cart stays. */
const addReward = (id: string, rewards: ServerShoppingCart['reward']) => [
  ...(rewards ?? []).filter((reward) => reward.id !== id),
  { id, type: 'gamification' },
];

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
  return {
    type,
    cartItem: identity.isBundle
      ? await resolveBundleCartItems(identity, product, cart, session, areRewardsEnabled)
      : buildSingleProductCartItems(product, cart),
    ...(campaign && { campaign: { ...campaign } }),
    ...(areRewardsEnabled && rewardId && { reward: addReward(rewardId, cart?.reward) }),
    ...(productPricingModel === PricingModelEnum.LOYALTY && {
      characteristics: [{ name: 'pricingModel', value: 'loyalty' }],
    }),
  };
}
