import type { ServerCartItem } from 'tavro_library';
import { cartRecord } from './cartRecord';
import { characteristicOf, isFromShop } from './carts';
import { findOffer } from './catalogue';
import { trackingOf } from './deliveries';
import { cartById, personByNumber } from './model';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import type { Order } from './records/orders';
import type { Translated } from './records/shop';
import { findBoughtCode } from './soldCodes';

/** Whoever brings the parcels. */
const COURIER = { name: 'Majed', contactNumber: '966920001234' };

/** Changes of plans and recharges are orders too, but nothing that a customer waits for. */
export const isPurchase = (model: Model, order: Order) => {
  const cart = cartById(model, order.cartId);
  return cart !== undefined && isFromShop(cart);
};

/** Whether a line has bought it or gets it. */
export const isFor = (model: Model, order: Order, msisdn: string) => {
  const buyer = cartById(model, order.cartId)?.owner?.id;
  return (
    (buyer !== undefined && buyer === personByNumber(model, msisdn)?.ssoId) ||
    order.parties.some(({ type, reference }) => type === 'Subscriber' && reference === msisdn)
  );
};

const entity = (type: string, details: Record<string, string | undefined>, name?: string) => ({
  type,
  name,
  entity: {
    entityDetails: Object.entries(details).flatMap(([detail, value]) =>
      value ? [{ name: detail, value }] : [],
    ),
  },
});

const recipientOf = ({ contactMedium }: Cart, language: keyof Translated) => {
  const { mediumCharacteristic: place } =
    contactMedium?.find(({ mediumType }) => mediumType === 'postal_address') ?? {};
  if (!place) return [];
  const { street1 = '', area, stateOrProvince } = place;
  // One from the map names its city already.
  const isWhole = stateOrProvince && street1.includes(stateOrProvince);
  const address = [street1, ...(isWhole ? [] : [area, stateOrProvince])]
    .filter(Boolean)
    .join(language === 'ar' ? '، ' : ', ');
  const remarks = place.note?.at(-1)?.text;
  return [
    entity('Place', { address, remarks }),
    entity('Customer', { name: place.recipientName, contactNumber: place.phoneNumber }),
  ];
};

/** What is sold in colours lies in a cart with the one that was chosen inside it. */
const boughtIdOf = ({ product, cartItem = [] }: ServerCartItem) => {
  const id = product?.id ?? '';
  const chosen = cartItem.find((part) => findOffer(part.product?.id ?? '')?.varietyOf === id);
  return chosen?.product?.id ?? id;
};

const round = (amount: number) => Math.round(amount * 100) / 100;

/** All that was paid and taken off, tax included, so that the rows add up to the total. */
const rowsOf = (order: Order, { cartItem }: ReturnType<typeof cartRecord>) => {
  let sum = 0;
  return cartItem
    .filter(({ product }) => product?.id !== 'valueAddedTax')
    .map((item) => {
      // What can be paid with points has its price in them last.
      const { dutyFreeAmount, taxRate = 0 } = item.itemPrice?.at(-1)?.price ?? {};
      const before = round(sum);
      // Rounded as a sum, as the total is.
      sum += Number(dutyFreeAmount?.value ?? 0) * (1 + Number(taxRate) / 100);
      return {
        id: boughtIdOf(item),
        name: characteristicOf(item, 'msisdnNumber') ?? item.product?.name,
        redeemCode: findBoughtCode(order, item.id),
        price: { unit: dutyFreeAmount?.unit, value: round(round(sum) - before) },
      };
    });
};

/** An order as its customer follows it. */
export const purchaseRecord = (
  model: Model,
  order: Order,
  now: Date,
  language: keyof Translated,
) => {
  const { id, state, createdAt, isDelivered } = order;
  const cart = cartById(model, order.cartId);
  const tracking = trackingOf(order, now);
  const isWithCourier = isDelivered && tracking.includes('Packed');
  const record = cart && cartRecord(model, cart, language);
  return {
    order: {
      id,
      deliveryId: id.replace('ORD', 'TVR'),
      createdDate: createdAt,
      state,
      relatedEntities: [
        ...(cart ? recipientOf(cart, language) : []),
        ...(isWithCourier
          ? [entity('Agent', { contactNumber: COURIER.contactNumber }, COURIER.name)]
          : []),
      ],
    },
    shoppingCart: {
      tracking: tracking.map((message) => ({ message })),
      payment: cart?.payment,
      totalPrice: record?.cartTotalPrice[0]?.price.taxIncludedAmount,
      items: record ? rowsOf(order, record) : [],
    },
  };
};
