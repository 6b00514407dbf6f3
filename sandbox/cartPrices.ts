import type { ServerCartItem } from 'tavro_library';
import { characteristicOf, newStepsOf, waitsForNextCycle } from './carts';
import { findOffer, findStep, withVat } from './catalogue';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import { type Coupon, coupons } from './seed/shop/coupons';

const DELIVERY = 15;

const round = (amount: number) => Math.round(amount * 100) / 100;

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

export const money = (amount: number) => ({
  dutyFreeAmount: { unit: 'SAR', value: round(amount) },
  taxIncludedAmount: { unit: 'SAR', value: withVat(amount) },
  taxRate: 15,
});

/** Loyalty points aren't taxed. */
export const points = (amount: number) => {
  const value = { unit: 'MRP', value: amount };
  return { dutyFreeAmount: value, taxIncludedAmount: value, taxRate: 0 };
};

export const isPaidWithPoints = ({ characteristics }: Pick<Cart, 'characteristics'>) =>
  characteristics?.some(({ name, value }) => name === 'pricingModel' && value === 'loyalty') ??
  false;

/** What a voucher is worth was taxed when it was sold. */
const isTaxed = ({ payment }: Pick<Cart, 'payment'>) =>
  payment?.paymentMethod?.['@type'] !== 'DOVI';

const isFee = ({ product }: ServerCartItem) => findOffer(product?.id ?? '')?.kind === 'SERVICE';

/** What a line that comes with a new plan costs besides, such as its transfer. */
const feesOf = ({ action, cartItem = [] }: ServerCartItem): number =>
  action === 'modify'
    ? 0
    : sum(
        cartItem.map((part) =>
          isFee(part) ? (findOffer(part.product?.id ?? '')?.price ?? 0) : feesOf(part),
        ),
      );

/**
 * Before tax. What is put together costs as much as its parts, if they have prices of their own; a
 * bigger plan costs the difference at once, a smaller one nothing, and no money back.
 */
export const amountOf = (model: Model, item: ServerCartItem): number => {
  if (item.action === 'delete' || waitsForNextCycle(item)) return 0;
  if (item.action === 'modify')
    return Math.max(
      0,
      sum(newStepsOf(model, item).map(({ step, current }) => step.price - (current?.price ?? 0))),
    );
  const id = item.product?.id ?? '';
  const recharge = Number(characteristicOf(item, 'rechargeAmount') ?? 0);
  const parts = sum(
    (item.cartItem ?? []).filter((part) => !isFee(part)).map((part) => amountOf(model, part)),
  );
  return recharge || parts || (findOffer(id)?.price ?? findStep(id)?.price ?? 0);
};

/** What an agent takes off one item. */
export const discountOf = (model: Model, cart: Cart, discount: ServerCartItem) => {
  const percentage = Number(characteristicOf(discount, 'discountPercentage') ?? 0);
  const relatedId = discount.cartItemRelationship?.[0]?.id;
  const item = cart.cartItem.find(({ id }) => id === relatedId);
  return item ? (amountOf(model, item) * percentage) / 100 : 0;
};

const isDelivered = ({ product, cartItem = [] }: ServerCartItem): boolean =>
  findOffer(product?.id ?? '')?.isStocked === true || cartItem.some(isDelivered);

/** Nothing for a cart with nothing in it to carry. Who pays with points has nothing else to pay. */
export const deliveryPriceOf = (cart: Pick<Cart, 'cartItem' | 'characteristics'>) => {
  if (!cart.cartItem.some((item) => item.action !== 'delete' && isDelivered(item)))
    return undefined;
  return isPaidWithPoints(cart) ? 0 : DELIVERY;
};

const findCoupon = (code: string) =>
  coupons.find((coupon) => coupon.code.toLowerCase() === code.toLowerCase());

export const refusalOfCoupon = (code: string) => {
  const coupon = findCoupon(code);
  if (!coupon) return 'SCM-016';
  return coupon.isSpent ? 'SCM-017' : undefined;
};

/** All prices before tax, from which everything else is told. */
export const priceCart = (model: Model, cart: Cart) => {
  const products = sum(cart.cartItem.map((item) => amountOf(model, item) + feesOf(item)));
  const discounts = sum(cart.cartItem.map((item) => discountOf(model, cart, item)));
  const couponAmounts = (cart.coupon ?? [])
    .map(({ code }) => findCoupon(code))
    .filter((coupon): coupon is Coupon => Boolean(coupon?.percentage) && !coupon?.isSpent)
    .map(({ code, percentage }) => ({ code, amount: round((products * percentage) / 100) }));
  const off = discounts + sum(couponAmounts.map(({ amount }) => amount));
  const total = Math.max(0, products - off) + (deliveryPriceOf(cart) ?? 0);
  const price = isTaxed(cart) ? withVat(total) : total;
  return { coupons: couponAmounts, total, vat: price - total, price };
};

export const pointsOf = ({ cartItem }: Cart) =>
  sum(cartItem.map(({ product }) => findOffer(product?.id ?? '')?.points ?? 0));

export const totalOf = (model: Model, cart: Cart) =>
  isPaidWithPoints(cart) ? pointsOf(cart) : priceCart(model, cart).total;

/** What has to be paid, in riyals with their tax or in points. */
export const priceOfCart = (model: Model, cart: Cart) =>
  isPaidWithPoints(cart) ? pointsOf(cart) : priceCart(model, cart).price;
