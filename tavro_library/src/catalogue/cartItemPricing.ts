/*
 * Reads prices from server cart items into the client's form, and picks out the charges that stand
 * for coupons. getCartItemPricing chooses one price per item and throws if it or its duty-free
 * amount is missing. getCouponCharges filters the items first and then prices each coupon through
 * the same function.
 */
import { getCartItemPrice } from '../foundation/helpers/cartPrices';
import { findCouponCharacteristic } from '../foundation/helpers/coupons';
import type { BasketAmount, ItemPricing } from '../foundation/holders/clientBasket';
import type { CartAmount, ServerCartItem } from '../foundation/holders/serverCart';
import { ChargeTypeEnum } from '../foundation/values/basket';
import { CurrencyEnum } from '../foundation/values/currency';
import { matchesCartItemKind } from './cartItems';

/** A change of plan and a price in points are told beside the usual price, and go before it. */
const SPECIAL_PRICES = ['byopModifyPrice', 'newByopPrice', 'totalPoints'];

/** Required unless a text to fall back on is given. */
export function readCartField(
  field: string,
  value: string | number | null | undefined,
  fallback?: string,
) {
  // Null counts as missing, but 0 and an empty text do not: 0 gives '0', and null with the
  // fallback '' gives ''.
  const text = value === undefined || value === null ? fallback : String(value);
  if (text === undefined) throw new Error(`Invalid value in mandatory field: ${field}`);
  return text;
}

const readCartAmount = ({ unit, value }: CartAmount): BasketAmount => ({
  unit: CurrencyEnum.parseCurrency(readCartField('unit', unit)),
  value: readCartField('value', value),
});

export function getCartItemPricing({ itemPrice, itemTotalPrice }: ServerCartItem): ItemPricing {
  // The order of SPECIAL_PRICES decides, not that of the item's prices: with both totalPoints and
  // newByopPrice present, newByopPrice is taken. With none of them, the first price is used.
  const special = SPECIAL_PRICES.find((id) => itemPrice?.some((entry) => entry.id === id));
  const price = special ? getCartItemPrice(itemPrice, special) : itemPrice?.[0]?.price;
  if (!price) throw new Error('Invalid response, card item does not have price field');
  if (!price.dutyFreeAmount) throw new Error('Invalid response, price does not have field ');

  // The regular price is passed on as the earlier one only if there is also a promoPrice entry
  // that has a price. A regular price alone adds nothing.
  const hasPromotion = itemTotalPrice?.some((entry) => entry.id === 'promoPrice' && entry.price);
  const regular = itemTotalPrice?.find(({ id }) => id === 'regularPrice')?.price?.dutyFreeAmount;
  // Tax is optional: without a tax amount the field is left out, and a missing rate becomes an
  // empty text instead of an error.
  return {
    dutyFreeAmount: readCartAmount(price.dutyFreeAmount),
    ...(price.taxIncludedAmount && { taxIncludedAmount: readCartAmount(price.taxIncludedAmount) }),
    taxRate: readCartField('taxRate', price.taxRate, ''),
    ...(hasPromotion && regular && { priorPromoAmount: readCartAmount(regular) }),
  };
}

/** What a coupon takes off. */
export interface CouponCharge {
  pricing: ItemPricing;
  code: string;
  type: ChargeTypeEnum.discount;
  /** The cart item that the coupon applies to. */
  productRelatedId?: string;
}

/**
 * Throws without a coupon characteristic, so callers must filter for it first. The related product
 * is left out when no dependsOn relationship exists.
 */
function mapCouponCharge(item: ServerCartItem): CouponCharge {
  const coupon = findCouponCharacteristic(item);
  if (!coupon) throw new Error('Coupon charge invalid!!!');
  const related = item.cartItemRelationship?.find(
    // Only coupons write it so.
    ({ relationshipType }) => relationshipType === 'dependsOn',
  );
  return {
    pricing: getCartItemPricing(item),
    code: coupon.value ?? '',
    type: ChargeTypeEnum.discount,
    ...(related && { productRelatedId: related.id }),
  };
}

/**
 * Not every discount charge comes from a coupon; the second filter drops the others, which
 * mapCouponCharge would throw on.
 */
export const getCouponCharges = (items: readonly ServerCartItem[] = []) =>
  items
    .filter((item) => matchesCartItemKind(item, 'charge', ChargeTypeEnum.discount))
    .filter(findCouponCharacteristic)
    .map(mapCouponCharge);
