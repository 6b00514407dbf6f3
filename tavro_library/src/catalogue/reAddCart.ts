import { collectCartItemIds } from '../foundation/helpers/cartItems';
import type { BasketItem } from '../foundation/holders/clientBasket';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { BasketProductType, BasketTypeEnum } from '../foundation/values/basket';
import { isPricingModel } from './addProductCart';
import { copyCartItem } from './cartItemContents';
import { findCartItemByCategory, isNumberCartItem, matchesCartItemKind } from './cartItems';

/** A line gets one new SIM, and a SIM one number. Of the bundles only those with a SIM are counted. */
const isCounted = ({ product }: BasketItem, { cartItem = [] }: ServerCartItem) =>
  !product.isSimSwap &&
  !product.isESimSwap &&
  product.type !== BasketProductType.MSISDN_NUMBER &&
  (!product.isBundle || findCartItemByCategory(cartItem, 'SIMCARD') !== undefined);

/** One more unit of a line of the basket. Fails for what isn't sold so. */
export function buildReAddCart(line: BasketItem, cart: ServerShoppingCart): ServerShoppingCart {
  const item = cart.cartItem?.find(({ id }) => id === line.cartIds[0]) ?? raise();
  return {
    type: BasketTypeEnum.BASKET,
    cartItem: [isCounted(line, item) ? copyCartItem(item) : raise(), ...collectCartItemIds(cart)],
    ...(cart.reward && { reward: cart.reward }),
  };
}

/**
 * What a change makes of a cart that is gone, for a new one: all but what its checkout has asked for.
 * A number chosen for a new line is asked for again, since it belonged to the old cart.
 */
export function renewCart(
  { type, cartItem = [], coupon, reward, campaign, target, characteristics }: ServerShoppingCart,
  change: ServerShoppingCart,
): ServerShoppingCart {
  const items: ServerCartItem[] = change.cartItem ?? collectCartItemIds({ cartItem });
  const kept = cartItem.filter(
    (item) =>
      matchesCartItemKind(item, 'product') &&
      !isNumberCartItem(item) &&
      items.some(({ id, product }) => id === item.id && !product),
  );
  return {
    type,
    coupon,
    reward,
    campaign,
    target,
    characteristics: characteristics?.filter(isPricingModel),
    ...change,
    cartItem: [
      ...kept.map((item) => ({
        ...copyCartItem(item),
        quantity: item.quantity,
        description: item.description,
      })),
      ...items.filter(({ product }) => product).map(({ id: _old, ...item }) => item),
    ],
  };
}

/** Whether the basket can ask for one more unit of a line; others are added again by their page. */
export function canAddUnit(line: BasketItem, cart: ServerShoppingCart) {
  try {
    return Boolean(buildReAddCart(line, cart));
  } catch {
    return false;
  }
}
