import { collectCartItemIds } from '../foundation/helpers/cartItems';
import type { BasketItem } from '../foundation/holders/clientBasket';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { BasketTypeEnum } from '../foundation/values/basket';
import { CartActionEnum, RelatedEntityType } from '../foundation/values/cart';
import { buildBundleCartItems, getBundleChildItems } from './bundleCartItems';
import { findCartItemByCategory } from './cartItems';

const readFirst = <Entry>(entries?: readonly Entry[]) => entries?.[0] ?? raise();

const copyChildCartItems = ({ cartItem = [] }: ServerCartItem): ServerCartItem[] =>
  cartItem.map(({ product, cartItemRelationship, itemPrice }) => ({
    action: CartActionEnum.ADD,
    product: { id: product?.id, '@type': 'product' },
    cartItemRelationship: [{ relationshipType: readFirst(cartItemRelationship).relationshipType }],
    itemPrice: [{ priceType: readFirst(itemPrice).priceType }],
  }));

/** The same product again, for the same line. */
function copyCartItemForReAdd(item: ServerCartItem): ServerCartItem {
  const { product, itemPrice } = item;
  const line = product?.relatedEntity?.find(({ type }) => type === RelatedEntityType.MSISDN);
  return {
    action: CartActionEnum.ADD,
    product: {
      id: product?.id || raise(),
      '@type': 'product',
      ...(line && { relatedEntity: [{ id: line.id, type: line.type }] }),
    },
    cartItem: copyChildCartItems(item),
    itemPrice: [{ priceType: readFirst(itemPrice).recurringChargePeriod || raise() }],
  };
}

function buildReAddItems(
  { product, cartIds }: BasketItem,
  cart: ServerShoppingCart,
): ServerCartItem[] {
  const untouchedItems = collectCartItemIds(cart);
  const item = cart.cartItem?.find(({ id }) => id === cartIds[0]) ?? raise();
  if (!product.isBundle) return [copyCartItemForReAdd(item), ...untouchedItems];
  // Only bundles with a SIM are sold more than once.
  if (!findCartItemByCategory(item.cartItem ?? [], 'SIMCARD')?.product?.id) raise();
  return buildBundleCartItems({
    parentId: product.id,
    untouchedItems,
    bundleCartItems: getBundleChildItems(item),
    bundlePriceType: item.itemPrice?.[0]?.recurringChargePeriod,
  });
}

/** One more unit of a line of the basket. Fails for what isn't sold so. */
export const buildReAddCart = (line: BasketItem, cart: ServerShoppingCart): ServerShoppingCart => ({
  type: BasketTypeEnum.BASKET,
  cartItem: buildReAddItems(line, cart),
  ...(cart.reward && { reward: cart.reward }),
});

/** Whether the basket can ask for one more unit of a line; others are added again by their page. */
export function canAddUnit(line: BasketItem, cart: ServerShoppingCart) {
  try {
    return Boolean(buildReAddCart(line, cart));
  } catch {
    return false;
  }
}
