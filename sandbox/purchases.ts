/*
 * Turns the seeded list of past purchases into the carts, payments, orders and products that they
 * leave in the model. For each date on which a purchase falls, a cart is built first, and the
 * payments, the order and the change of the wallet are worked out from it. The given model is
 * changed in place and handed back, and order numbers depend on how many orders it holds already.
 * Dates count back from the moment passed in, so the history moves along with it.
 */
import type { ServerCartItem } from 'tavro_library';
import { adjustmentOf } from './adjustments';
import { priceOfCart, totalOf } from './cartPrices';
import { isFromShop } from './carts';
import { findOffer } from './catalogue';
import { daysFrom } from './clock';
import { DAYS_TO_DELIVER } from './deliveries';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import type { Order } from './records/orders';
import type { Payment } from './records/payments';
import type { AccountProduct } from './records/plans';
import { lines, people } from './seed/people';
import { purchases, type PastPurchase } from './seed/purchases';
import { sellCode } from './soldCodes';

const YEAR = 365;
const REGULAR_NUMBER = 'SRV1002626';

/** Not long after the order. */
const calledOffAt = (createdAt: string) => daysFrom(new Date(createdAt), 0.1);

/**
 * Undefined and empty values drop out here, so optional details of a purchase can be passed on
 * unchecked.
 */
const characteristics = (values: Record<string, string | undefined>) =>
  Object.entries(values).flatMap(([name, value]) => (value ? [{ name, value }] : []));

const product = (id?: string, values: Record<string, string | undefined> = {}): ServerCartItem => ({
  action: 'add',
  product: { id, '@type': 'product', productCharacteristic: characteristics(values) },
});

const FIRST_ITEM = '1';
const FIRST_ORDER = 731_001;

const itemsOf = (purchase: PastPurchase): ServerCartItem[] => {
  const { type, offerIds = [], number, discountPercentage, transferred } = purchase;
  const isCredit = type === 'adjust_wallet';
  // A wallet adjustment carries its value on the items of its offers; any other transfer gets an
  // item of its own, without a product id.
  const money = isCredit
    ? { productCategory: 'ADJUST_WALLET', walletValue: transferred }
    : { balanceAmount: transferred };
  const discount = {
    ...product(undefined, { discountPercentage }),
    cartItemRelationship: [{ id: FIRST_ITEM, relationshipType: 'depends_on' }],
  };
  // The order decides the ids, which count from 1. Two offers, a number and a discount become 1,
  // 2, 3 and 4, and the discount depends on 1. Put first, it would depend on itself.
  return [
    ...offerIds.map((id) => product(id, isCredit ? money : {})),
    ...(transferred && !isCredit ? [product(undefined, money)] : []),
    ...(number ? [product(REGULAR_NUMBER, { msisdnNumber: number })] : []),
    ...(discountPercentage ? [discount] : []),
  ].map((item, position) => ({ id: String(position + 1), ...item }));
};

/**
 * Of several payment methods the cart names the last, but one LOYAL among them is enough to mark
 * the whole cart with loyalty pricing. A number that no seeded person has leaves the cart without
 * an owner.
 */
const cartOf = (purchase: PastPurchase, id: string): Cart => {
  const { msisdn, type, deliveredTo } = purchase;
  const owner = people.find((person) => person.msisdn === msisdn);
  return {
    id,
    type,
    status: 'completed',
    owner: owner && { id: owner.ssoId, type: 'sso' },
    relatedParty: [{ id: msisdn, type: 'msisdn', role: 'holder' }],
    target: [{ id: purchase.for ?? msisdn, type: 'msisdn' }],
    cartItem: itemsOf(purchase),
    payment: { paymentMethod: { '@type': purchase.paidWith.at(-1)?.method ?? '' } },
    contactMedium: deliveredTo && [
      { id: `${id}-address`, mediumType: 'postal_address', mediumCharacteristic: deliveredTo },
    ],
    characteristics: purchase.paidWith.some(({ method }) => method === 'LOYAL')
      ? [{ name: 'pricingModel', value: 'loyalty' }]
      : undefined,
  };
};

const accountOf = ({ msisdn }: PastPurchase) =>
  lines.find((line) => line.msisdn === msisdn)?.accountId ?? '';

const paymentsOf = (model: Model, purchase: PastPurchase, cart: Cart, paidAt: string) => {
  const { paidWith, transferred, isCalledOff } = purchase;
  // Payments and order get the same starting time, so the refund falls together with the order's
  // abortion, 0.1 days or 2.4 hours later.
  const end = isCalledOff
    ? { status: 'refunded' as const, refundedAt: calledOffAt(paidAt) }
    : { status: 'paid' as const };
  const accountId = accountOf(purchase);
  let rest = transferred ? Number(transferred) : priceOfCart(model, cart);
  // The default for a part is evaluated anew for each payment, as what is left by then. With a
  // price of 100, a first part of 30 and a second without one, the amounts are 30 and 70. A
  // payment without a part takes all the rest, so it belongs last.
  return paidWith.map(({ method, card, part = rest }, position): Payment => {
    const amount = Math.round(part * 100) / 100;
    rest -= part;
    const id = `PAY-${cart.id}-${position + 1}`;
    return { id, cartId: cart.id, accountId, method, card, amount, paidAt, ...end };
  });
};

/** What was bought in the shop began at once. */
const productsOf = (
  { msisdn, type, offerIds = [] }: PastPurchase,
  cartId: string,
  startsAt: string,
): AccountProduct[] => {
  const line = lines.find((each) => each.msisdn === msisdn);
  // Recharges, transfers and other types of cart leave no product behind, nor does a number
  // without a seeded line.
  if (!line || (type !== 'basket' && type !== 'buynow')) return [];
  return offerIds
    .flatMap((id) => findOffer(id) ?? [])
    .filter(({ allowances, validityInDays }) => allowances.length > 0 && validityInDays > 0)
    .map(({ id, level, validityInDays }) => ({
      id: `PRD-${cartId}-${id}`,
      offerId: id,
      accountId: line.accountId,
      ...(level === 'SUBSCRIPTION' && { lineId: line.id }),
      startsAt,
      endsAt: daysFrom(new Date(startsAt), validityInDays),
    }));
};

/** It is carried out, if that is due, before anybody sees it. */
const orderOf = (purchase: PastPurchase, cart: Cart, createdAt: string, number: number): Order => {
  const { msisdn, deliveredTo, isCalledOff } = purchase;
  const accountId = accountOf(purchase);
  // An address alone makes it a delivery, which completes DAYS_TO_DELIVER after the order; without
  // one it is due at the moment of ordering.
  const isDelivered = deliveredTo !== undefined;
  return {
    id: `ORD-${number}`,
    accountId,
    createdAt,
    isDelivered,
    attributes: { orderType: 'BUY_OFFER' },
    parties: [
      { type: 'Account', reference: accountId },
      { type: 'Subscriber', reference: msisdn },
    ],
    items: [],
    // Their messages were deleted long ago.
    changes: cart.cartItem.flatMap((item) => sellCode(cart, item) ?? []),
    cartId: cart.id,
    ...(isCalledOff
      ? { state: 'CLOSED.ABORTED.ABORTED_BYCLIENT', abortedAt: calledOffAt(createdAt) }
      : {
          state: isDelivered ? 'OPEN.PROCESSING.RUNNING' : 'OPEN.PROCESSING',
          completesAt: daysFrom(new Date(createdAt), isDelivered ? DAYS_TO_DELIVER : 0),
        }),
  };
};

/** What has come into the buyer's wallet, which holds it already. */
const changesOfWallet = (model: Model, purchase: PastPurchase, cart: Cart): Order['changes'] => {
  const amount = cart.type === 'recharge' ? totalOf(model, cart) : adjustmentOf(cart);
  // Money for another number doesn't touch the buyer's wallet, so it gives no change.
  return amount && !purchase.for
    ? [{ kind: 'recharge', accountId: accountOf(purchase), amount }]
    : [];
};

/** Adds all that the purchases of the last year have left behind. */
export const addPurchases = (model: Model, now: Date) => {
  purchases.forEach((purchase, index) => {
    const { daysAgo, everyDays = YEAR } = purchase;
    // Without an interval a purchase happens once. One from 10 days ago that repeats every 30
    // gives 12 carts, at 10, 40 and so on up to 340 days. The interval must be above zero, or the
    // loop won't end.
    for (let days = daysAgo; days < YEAR; days += everyDays) {
      const at = daysFrom(now, -days);
      const cart = cartOf(purchase, `CART-${index + 1}-${Math.floor(days)}`);
      model.carts.push(cart);
      model.payments.push(...paymentsOf(model, purchase, cart, at));
      // The number is taken before the order is pushed; a purchase that ends up without an order
      // uses none up.
      const order = orderOf(purchase, cart, at, FIRST_ORDER + model.orders.length);
      const changes = changesOfWallet(model, purchase, cart);
      // Outside the shop only a changed wallet leaves an order. It is closed and has no completion
      // date, because its amount is in the wallet already and must not be added again.
      if (isFromShop(cart)) model.orders.push(order);
      else if (changes.length > 0)
        model.orders.push({ ...order, changes, state: 'CLOSED.COMPLETED', completesAt: undefined });
      model.products.push(...productsOf(purchase, cart.id, at));
    }
  });
  return model;
};
