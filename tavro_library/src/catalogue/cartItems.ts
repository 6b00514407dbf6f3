/*
 * Tells what kind of thing a server cart item is, mostly from its product's characteristics. The
 * simple checks look at the item itself, while those for SIM kinds also search the nested parts,
 * since the kind may stand on a part. An eSIM mark is looked for first; a plain card is concluded
 * only from a card mark without one, and with neither the answer stays open.
 */
import { getCharacteristicValue } from '../foundation/helpers/entries';
import type { CartProductRef } from '../foundation/holders/clientBasket';
import type { ServerCartItem } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { CartItemRelationshipType, ProductCharacteristicEnum } from '../foundation/values/cart';
import { ProductTagEnum } from '../foundation/values/internal/offers';

const { CHARGE_TYPE, PRODUCT_CATEGORY } = ProductCharacteristicEnum;

/**
 * The characteristic that holds the category differs by product type, so matchesCartItemKind picks
 * the name from here.
 */
const CATEGORY_CHARACTERISTICS = { charge: CHARGE_TYPE, product: PRODUCT_CATEGORY };

export const getCartItemCharacteristic = ({ product }: ServerCartItem, name: string) =>
  getCharacteristicValue(name, product?.productCharacteristic);

/**
 * Characteristic values are texts, so only exactly 'true' sets the flag; a missing one counts as
 * false.
 */
export const hasCartItemFlag = (item: ServerCartItem, name: string) =>
  getCartItemCharacteristic(item, name) === 'true';

/**
 * Both the type and the category must match. Without a category the type alone decides.
 */
export const matchesCartItemKind = (
  item: ServerCartItem,
  type: 'charge' | 'product',
  category?: string,
) =>
  item.product?.['@type'] === type &&
  (category === undefined ||
    getCartItemCharacteristic(item, CATEGORY_CHARACTERISTICS[type]) === category);

export const isRechargeCartItem = (item: ServerCartItem) =>
  getCartItemCharacteristic(item, PRODUCT_CATEGORY) === 'RECHARGE';

/** The kind of SIM stands with the part that was chosen, and once there is a profile, its code. */
const ESIM_MARK = new RegExp(`\\b${ProductTagEnum.ESIM}\\b|${ProductTagEnum.ESIM_SWAP}`);
/**
 * The word boundaries keep SIM from matching inside a longer word: 'SIM' and 'SIM card' match on
 * it, 'ESIM' does not.
 */
const CARD_MARK = new RegExp(`\\b(SIM|${ProductTagEnum.SIM_CARD})\\b`);

/** Whether an item brings an eSIM, for a new line or in place of a SIM card. */
export const isESimCartItem = ({ product, cartItem }: ServerCartItem): boolean =>
  (cartItem ?? []).some(isESimCartItem) ||
  (product?.productCharacteristic ?? []).some(
    ({ name, value = '' }) => (name === 'activationCode' && value) || ESIM_MARK.test(value),
  );

/** Every SIM is of the category "SIMCARD", an eSIM too. */
const isNamedSimCard = ({ product, cartItem }: ServerCartItem): boolean =>
  (cartItem ?? []).some(isNamedSimCard) ||
  (product?.productCharacteristic ?? []).some(
    ({ name, value = '' }) => name !== PRODUCT_CATEGORY && CARD_MARK.test(value),
  );

/** The same, or nothing where the cart names no kind of SIM. */
export const readIsESim = (item: ServerCartItem) =>
  isESimCartItem(item) || (isNamedSimCard(item) ? false : undefined);

export const isTaxChargeItem = (item: ServerCartItem) => matchesCartItemKind(item, 'charge', 'tax');

export const isNumberCartItem = (item: ServerCartItem) =>
  matchesCartItemKind(item, 'product', 'MSISDN_NUMBER');

export const isDiscountChargeItem = (item: ServerCartItem) =>
  matchesCartItemKind(item, 'charge', 'DISCOUNT');

/**
 * Searches only the given items, not the parts inside them, and gives the first match.
 */
export const findCartItemByCategory = (items: readonly ServerCartItem[], category: string) =>
  items.find((item) => getCartItemCharacteristic(item, PRODUCT_CATEGORY) === category);

/**
 * Keeps the nesting: a bundle with two parts becomes a reference with two references in cartItems.
 * Only the first relationship is read, and a product without an id raises at any depth.
 */
export const mapCartItemToProductRef = (item: ServerCartItem): CartProductRef => {
  const type = item.cartItemRelationship?.[0]?.relationshipType;
  return {
    id: item.product?.id ?? raise(),
    ...(type && {
      relationshipType: CartItemRelationshipType.parseCartItemRelationshipType(type),
    }),
    ...(item.cartItem && { cartItems: item.cartItem.map(mapCartItemToProductRef) }),
  };
};
