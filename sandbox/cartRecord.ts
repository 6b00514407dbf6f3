/*
 * Turns a stored cart into the answer that a client gets: items with names, prices and
 * characteristics, the charges beside them, a total and a list of objections. cartRecord leads the
 * way. It sends each item either through itemRecord, which calls itself for the parts, or through
 * discountCharge, then appends what chargesOf makes of the same cart. The amounts come from the
 * pricing functions with every call, and the results go into new objects, so a stored item keeps
 * what the client sent.
 */
import type { CartValidationMessage, ServerCartItem } from 'tavro_library';
import { accountOfCart, isBeyondLimits } from './adjustments';
import {
  amountOf,
  deliveryPriceOf,
  discountOf,
  isPaidWithPoints,
  money,
  points,
  pointsOf,
  priceCart,
  refusalOfCoupon,
} from './cartPrices';
import { isDiscount, newStepsOf, shippingMediumIdOf, waitsForNextCycle } from './carts';
import { findOffer, findStep } from './catalogue';
import { newLinesOf, numberOf } from './checkout/basketContents';
import { purposeOf } from './checkout/purposes';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import type { Offer, Translated } from './records/shop';
import { NUMBERS } from './seed/shop/categories';
import { findRefusal, type Refusal } from './seed/shop/refusals';

type Language = keyof Translated;

const NAMES = {
  delivery: { en: 'Delivery', ar: 'التوصيل' },
  discount: { en: 'Discount', ar: 'خصم' },
};

/** What the customer needn't send, since it is known of the offer. */
const characteristicsOf = (offer?: Offer): Record<string, string | undefined> => {
  // An offer made of parts isn't marked itself; its parts are, as far as they are stocked and
  // listed in the item. Undefined values are dropped by fillCharacteristics.
  const isStocked = offer?.isStocked && !offer.parts ? 'true' : undefined;
  return {
    productCategory: offer?.kind,
    requiresStockCheck: isStocked,
    requiresStockReserve: isStocked,
    isPortIn: offer?.characteristics?.isPortIn === 'true' ? 'true' : undefined,
    productTag: offer?.tags?.join(','),
  };
};

/**
 * What was sent comes first and wins: a filled value is added only if it isn't empty and no
 * characteristic of that name was sent.
 */
const fillCharacteristics = (item: ServerCartItem, filled: Record<string, string | undefined>) => {
  const sent = item.product?.productCharacteristic ?? [];
  return [
    ...sent,
    ...Object.entries(filled).flatMap(([name, value]) =>
      value && !sent.some((each) => each.name === name) ? [{ name, value }] : [],
    ),
  ];
};

const itemRecord = (
  model: Model,
  cart: Cart,
  item: ServerCartItem,
  language: Language,
): ServerCartItem => {
  const id = item.product?.id ?? '';
  const offer = findOffer(id);
  // The offer's own period counts first; a plan step that is no offer is monthly, and anything
  // else has no period.
  const period = offer?.period ?? (findStep(id) && 'MONTHLY');
  const price = {
    priceType: item.itemPrice?.[0]?.priceType ?? period,
    recurringChargePeriod: period,
  };
  // Stays undefined unless the cart is paid with points, and an offer worth 0 points gets no
  // points price either.
  const inPoints = isPaidWithPoints(cart) ? offer?.points : undefined;
  // The spread has to come first, so that the name and the prices reckoned here replace any that
  // were sent. Where the parts have prices, the item's own price is already their sum, so adding
  // up both levels would count them twice.
  return {
    ...item,
    product: item.product && {
      ...item.product,
      isBundle: offer?.parts !== undefined,
      name: offer?.title[language] ?? findStep(id)?.id,
      productCharacteristic: fillCharacteristics(item, characteristicsOf(offer)),
    },
    itemPrice: [
      { ...price, price: money(amountOf(model, item)) },
      ...(inPoints ? [{ ...price, id: 'totalPoints', price: points(inPoints) }] : []),
    ],
    itemTotalPrice: offer?.regularPrice
      ? [
          { id: 'promoPrice', price: money(offer.price) },
          { id: 'regularPrice', price: money(offer.regularPrice) },
        ]
      : undefined,
    cartItem: item.cartItem?.map((part) => itemRecord(model, cart, part, language)),
  };
};

const charge = (
  id: string,
  productId: string,
  name: string,
  amount: number,
  characteristics: Record<string, string>,
): ServerCartItem => ({
  id,
  product: {
    id: productId,
    name,
    '@type': 'charge',
    productCharacteristic: Object.entries(characteristics).map(([key, value]) => ({
      name: key,
      value,
    })),
  },
  itemPrice: [{ price: money(amount) }],
});

/**
 * Until a method is chosen the charge is shown as STANDARD with selected 'false', so the customer
 * sees the price beforehand.
 */
const deliveryCharge = (cart: Cart, amount: number, language: Language) => {
  const { id, deliveryMethodId } = cart;
  const item = charge(
    `${id}-delivery`,
    deliveryMethodId ?? 'STANDARD',
    NAMES.delivery[language],
    amount,
    { chargeType: 'shipping', selected: String(deliveryMethodId !== undefined) },
  );
  const address = {
    id: shippingMediumIdOf(cart),
    relationshipType: 'details',
    type: 'contactMedium',
  };
  return { ...item, product: { ...item.product, relatedEntity: [address] } };
};

/**
 * The item keeps its id and its relationship to what it reduces; only the price turns negative.
 * With 10% off an item of 200 it is -20 before tax, and 0 if the related item is no longer in the
 * cart.
 */
const discountCharge = (
  model: Model,
  cart: Cart,
  item: ServerCartItem,
  language: Language,
): ServerCartItem => ({
  ...item,
  product: {
    ...item.product,
    '@type': 'charge',
    name: NAMES.discount[language],
    productCharacteristic: fillCharacteristics(item, { chargeType: 'DISCOUNT' }),
  },
  itemPrice: [{ price: money(-discountOf(model, cart, item)) }],
});

/** What is charged or taken off beside the products. */
const chargesOf = (model: Model, cart: Cart, language: Language): ServerCartItem[] => {
  // An undefined delivery price means nothing to carry and gives no charge, whereas 0 still gives
  // one, as in a cart paid with points. Such a cart has neither tax nor coupon charges. With a
  // voucher as payment the price equals the total, so vat is 0 and the tax charge is left out.
  const { vat, coupons } = priceCart(model, cart);
  const price = deliveryPriceOf(cart);
  const delivery = price === undefined ? [] : [deliveryCharge(cart, price, language)];
  if (isPaidWithPoints(cart)) return delivery;
  return [
    ...(vat > 0
      ? [charge(`${cart.id}-vat`, 'valueAddedTax', 'VAT 15%', vat, { chargeType: 'tax' })]
      : []),
    ...delivery,
    ...coupons.map(({ code, amount }) =>
      charge(`${cart.id}-${code}`, 'promo', code, -amount, {
        chargeType: 'discount',
        coupon: code,
      }),
    ),
  ];
};

/** Within a cycle a plan can only grow; less of anything has to wait for the next one. */
const isEarlyDowngrade = (model: Model, item: ServerCartItem) =>
  !waitsForNextCycle(item) &&
  newStepsOf(model, item).some(({ step, current }) => current && step.amount < current.amount);

/** A line that comes with its number says where that is to be found in the catalogue. */
const askForNumbers = (cart: Cart): CartValidationMessage[] =>
  cart.type === 'activation' || cart.type === 'reactivation'
    ? newLinesOf(cart)
        .filter((line) => !numberOf(cart, line))
        .map(({ id = '' }) => ({
          code: 'SCM-006',
          type: 'error',
          data: { id: NUMBERS, type: 'category' },
          cartItemRelationship: [{ id }],
        }))
    : [];

/**
 * The objection names walletValue instead of the item, so the client can tell which entry is
 * beyond the limits.
 */
const refusalOfAdjustment = (
  model: Model,
  cart: Cart,
  item: ServerCartItem,
): Refusal | undefined =>
  cart.type === 'adjust_wallet' &&
  cart.status === 'open' &&
  isBeyondLimits(item, accountOfCart(model, cart))
    ? { code: 'SCM-022', about: 'walletValue' }
    : undefined;

/** What would do nothing for its buyer isn't sold. */
const refusalOfUseless = (model: Model, cart: Cart, item: ServerCartItem): Refusal | undefined => {
  // Asked only while the cart is open, so one that is read again later isn't refused for having
  // become useless since.
  const purpose = cart.status === 'open' ? purposeOf(model, cart, item) : undefined;
  return purpose?.kind === 'refused' ? { code: purpose.code } : undefined;
};

/**
 * Each top-level item gets one message at most, from the first check that objects: the refusal set
 * for its product, then the early downgrade, the adjustment and the purpose. Numbers and coupons
 * are checked apart and can add messages of their own.
 */
const validate = (model: Model, cart: Cart): CartValidationMessage[] => [
  ...askForNumbers(cart),
  ...cart.cartItem.flatMap((item): CartValidationMessage[] => {
    const { id = '', product } = item;
    const refusal =
      findRefusal(product?.id) ??
      (isEarlyDowngrade(model, item) ? { code: 'SCM-021' } : undefined) ??
      refusalOfAdjustment(model, cart, item) ??
      refusalOfUseless(model, cart, item);
    if (!refusal) return [];
    // A refusal may bring its own type and subject; otherwise it is an error about the item. The
    // relationship points to the item in either case.
    const { code, type = 'error', about = id, referenceCode } = refusal;
    return [{ code, type, data: { id: about, referenceCode }, cartItemRelationship: [{ id }] }];
  }),
  ...(cart.coupon ?? []).flatMap(({ code }) => {
    const refusal = refusalOfCoupon(code);
    return refusal ? [{ code: refusal, type: 'error', data: { id: code, type: 'coupon' } }] : [];
  }),
];

/** The cart as the back end answers it, priced and checked anew each time. */
export const cartRecord = (model: Model, cart: Cart, language: Language = 'en') => {
  // The fields named here are held back from the answer. Whatever else a cart has is passed on
  // through kept, so a new internal field has to be named here too.
  const { deliveryMethodId, buyer, passedSteps, targetedItemIds, ...kept } = cart;
  const message = validate(model, cart);
  const { total, price } = priceCart(model, cart);
  // money alone would add tax to any total. The price replaces that value, since a cart paid by
  // voucher isn't taxed again: a total of 100 stays 100 there and is 115 otherwise.
  const totalPrice = isPaidWithPoints(cart)
    ? points(pointsOf(cart))
    : { ...money(total), taxIncludedAmount: { unit: 'SAR', value: price } };
  // The new cartItem has to follow the spread, which still holds the stored one. Any message makes
  // the cart invalid, whatever its type.
  return {
    ...kept,
    cartItem: [
      ...cart.cartItem.map((item) =>
        isDiscount(item)
          ? discountCharge(model, cart, item, language)
          : itemRecord(model, cart, item, language),
      ),
      ...chargesOf(model, cart, language),
    ],
    cartTotalPrice: [{ price: totalPrice }],
    validationResults: { valid: message.length === 0, message },
  };
};
