/*
 * Reads a server cart into the basket the shop works with. The cart's flat item list mixes
 * products with charges, so it is searched several times: for lines, fees, tax, shipping,
 * discounts, refund and delivery. Coupon charges are gathered first, since both the lines and the
 * coupon list need them. Validation messages are applied near the end, when lines, fees and
 * coupons are already on the basket. A cart that lacks a mandatory field raises an error and gives
 * no partial basket.
 */
import { parseCouponType } from '../foundation/helpers/coupons';
import {
  type BasketCharge,
  type BasketContactMedium,
  type BasketCoupon,
  type BasketDiscount,
  type BasketRefund,
  type ClientBasket,
  createEmptyBasket,
} from '../foundation/holders/clientBasket';
import type {
  ServerCartItem,
  ServerContactMedium,
  ServerShoppingCart,
} from '../foundation/holders/serverCart';
import { BasketStateEnum, BasketTypeEnum } from '../foundation/values/basket';
import { ProductCharacteristicEnum } from '../foundation/values/cart';
import { CurrencyEnum } from '../foundation/values/currency';
import { findEnumValue } from '../foundation/values/findEnumValue';
import type { PaymentMethodEnum } from '../foundation/values/payments';
import { buildBasketLines, buildFeeLines, countUnits } from './basketLines';
import { applyValidationMessages } from './basketValidation';
import {
  type CouponCharge,
  getCartItemPricing,
  getCouponCharges,
  readCartField,
} from './cartItemPricing';
import {
  getCartItemCharacteristic,
  hasCartItemFlag,
  isDiscountChargeItem,
  matchesCartItemKind,
} from './cartItems';

/**
 * Reads the first total alone. A total that is null, not a list or without a taxed amount gives
 * the pricing of an empty basket.
 */
function mapBasketTotal({ cartTotalPrice }: ServerShoppingCart): ClientBasket['pricing'] {
  const total = Array.isArray(cartTotalPrice)
    ? cartTotalPrice[0]?.price?.taxIncludedAmount
    : undefined;
  if (!total) return createEmptyBasket().pricing;
  return {
    taxIncludedAmount: { unit: CurrencyEnum.parseCurrency(total.unit), value: total.value },
  };
}

/** The method by which the cart is delivered, once the customer has chosen it. */
function findDeliveryType(items: readonly ServerCartItem[]) {
  // The first shipping charge decides. One that isn't selected means no choice has been made yet,
  // while a selected one without a product id can't be named and is an error.
  const shipping = items.find((item) => matchesCartItemKind(item, 'charge', 'shipping'));
  if (!shipping || !hasCartItemFlag(shipping, 'selected')) return undefined;
  if (!shipping.product?.id) throw new Error('Product Id could not be null!');
  return shipping.product.id;
}

const mapBasketContactMedium = (
  { id, mediumType, preferred, mediumCharacteristic = {} }: ServerContactMedium,
  deliveryType?: string,
): BasketContactMedium => {
  // Two fields change their names, cityId to cityCode and emailAddress to email; the rest keep
  // theirs.
  const { cityId, emailAddress, note, ...fields } = mediumCharacteristic;
  const characteristic = {
    ...fields,
    cityCode: cityId,
    email: emailAddress,
    note: note?.map(({ author, date, id: noteId, text }) => ({ author, date, id: noteId, text })),
  };
  // Empty fields are dropped, so a missing city leaves no cityCode key behind. An empty list of
  // notes is not an empty value in this sense and stays. The delivery type is that of the cart, so
  // it is the same for each medium.
  return {
    id,
    mediumType,
    preferred,
    mediumCharacteristic: Object.fromEntries(
      Object.entries(characteristic).filter(([, value]) => value),
    ),
    deliverySelected: deliveryType !== undefined,
    deliveryType,
  };
};

/**
 * A charge without both can't be shown. Tax and shipping raise an error for it, discounts and
 * refunds pass over it.
 */
const hasIdAndName = ({ id, product }: ServerCartItem) => Boolean(id && product?.name);

function mapBasketCharge(
  items: readonly ServerCartItem[],
  category: 'tax' | 'shipping',
): BasketCharge | undefined {
  // Takes the first match; a cart without such a charge gives undefined. The label is the
  // product's id, not its name.
  const charge = items.find((item) => matchesCartItemKind(item, 'charge', category));
  if (!charge) return undefined;
  if (!hasIdAndName(charge))
    throw new Error('Invalid response, card item does not have product field');
  return {
    id: readCartField('id', charge.id),
    pricing: getCartItemPricing(charge),
    name: readCartField('name', charge.product?.name),
    label: charge.product?.id ?? '',
  };
}

/**
 * Ignores case, so "ABC" matches "abc". A missing second code matches nothing.
 */
const isSameCode = (one: string, other?: string) => one.toLowerCase() === other?.toLowerCase();

/**
 * A coupon without a charge of its code is still listed, with its pricing undefined. It counts as
 * valid unless a validation message about a coupon names its code.
 */
const mapBasketCoupons = (
  { coupon, validationResults }: ServerShoppingCart,
  charges: CouponCharge[],
): BasketCoupon[] =>
  (coupon ?? []).map(({ code, type }) => ({
    code,
    type: parseCouponType(type),
    pricing: charges.find((charge) => isSameCode(code, charge.code))?.pricing,
    isValid: !validationResults?.message?.some(
      ({ data }) => data?.type === 'coupon' && isSameCode(code, data.id),
    ),
  }));

const mapBasketDiscounts = (items: readonly ServerCartItem[]): BasketDiscount[] =>
  items
    .filter((item) => isDiscountChargeItem(item) && hasIdAndName(item))
    .filter((item) => !hasCartItemFlag(item, 'byopToHide'))
    .map((item) => ({
      id: readCartField('id', item.id),
      pricing: getCartItemPricing(item),
      name: readCartField('name', item.product?.name),
    }));

function mapBasketRefund(items: readonly ServerCartItem[]): BasketRefund {
  const { ACTIONS_REASON, MANDATORY } = ProductCharacteristicEnum;
  // With several refund charges the last one counts, for the flag and the reason alike.
  const refund = items.findLast(
    (item) => matchesCartItemKind(item, 'charge', 'REFUND') && hasIdAndName(item),
  );
  // Here the mere presence of suppressRefund on some item counts, whatever its value: "false"
  // gives true as well.
  return {
    wasRefunded: items.some(({ product }) =>
      product?.productCharacteristic?.some(({ name }) => name === 'suppressRefund'),
    ),
    isRefundAvailable: refund !== undefined && hasCartItemFlag(refund, MANDATORY),
    refundReason: (refund && getCartItemCharacteristic(refund, ACTIONS_REASON)) ?? '',
  };
}

/** The basket that a cart stands for. Raises an error when the cart contradicts itself. */
export function mapServerBasket(cart: ServerShoppingCart | undefined): ClientBasket {
  if (!cart) throw new Error('Invalid response from request');
  // A null or missing item list is read as an empty cart, not as an error.
  const items = Array.isArray(cart.cartItem) ? cart.cartItem : [];
  const charges = getCouponCharges(items);
  const basketItems = buildBasketLines(cart, charges);
  // Fields set here are on every basket. The optional ones below are mostly added when they hold
  // something, so that their keys are absent otherwise.
  const basket: ClientBasket = {
    id: readCartField('id', cart.id),
    basketItems,
    status: BasketStateEnum.parseBasketState(readCartField('status', cart.status)),
    pricing: mapBasketTotal(cart),
    type: findEnumValue(BasketTypeEnum, cart.type),
    reward: cart.reward,
    totalQuantity: countUnits(basketItems),
    refund: mapBasketRefund(items),
  };

  if (cart.target) basket.target = cart.target;
  const fees = buildFeeLines(items);
  if (fees.length > 0) basket.hiddenItems = fees;
  if (cart.contactMedium) {
    // Looked up once for all the mediums, and only when the cart has a list of them.
    const deliveryType = findDeliveryType(items);
    basket.contactMedium = cart.contactMedium.map((medium) =>
      mapBasketContactMedium(medium, deliveryType),
    );
  }
  if (cart.payment)
    basket.payment = {
      id: cart.payment.id,
      paymentMethod: cart.payment.paymentMethod?.['@type'] as PaymentMethodEnum,
    };
  basket.characteristics = cart.characteristics?.map(({ name, value }) => ({ name, value }));
  basket.pricingVAT = mapBasketCharge(items, 'tax');
  basket.pricingShipping = mapBasketCharge(items, 'shipping');
  const coupons = mapBasketCoupons(cart, charges);
  if (coupons.length > 0) basket.coupon = { coupons };
  // The result isn't used, so the basket itself is what gets changed, or an error is raised. It
  // must run after the lines and coupons are set; discounts are added only afterwards and aren't
  // yet there for it to see.
  applyValidationMessages(basket, cart);
  const discount = mapBasketDiscounts(items);
  if (discount.length > 0) basket.discount = discount;
  return basket;
}
