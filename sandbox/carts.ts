import { randomUUID } from 'node:crypto';
import type { ServerCartItem, ServerContactMedium } from 'tavro_library';
import { findStep } from './catalogue';
import type { Cart, CartContent } from './records/carts';
import type { Model } from './records/model';
import type { Change } from './records/orders';
import type { AccountProduct } from './records/plans';

/** The number of the buyer's identity document: as the checkout has checked, else as the cart says. */
export const buyersIdOf = ({ buyer, contactMedium = [] }: Pick<Cart, 'buyer' | 'contactMedium'>) =>
  buyer?.id ??
  contactMedium.flatMap(({ mediumCharacteristic }) => mediumCharacteristic?.recipientId ?? [])[0];

/** By which a customer buys something, also for a line that was somebody else's. */
const SHOP_CARTS: Cart['type'][] = ['basket', 'buynow', 'gift', 'activation', 'reactivation'];

export const isFromShop = ({ type }: Pick<Cart, 'type'>) => SHOP_CARTS.includes(type);

export const characteristicOf = (item: ServerCartItem, name: string) =>
  item.product?.productCharacteristic?.find((each) => each.name === name)?.value;

export const productOfItem = (model: Model, item: ServerCartItem): AccountProduct | undefined =>
  model.products.find(({ id }) => id === characteristicOf(item, 'offerInstanceId'));

/** Of the plan, the line or the service of a line that an item is about. */
export const accountOfItem = (model: Model, item: ServerCartItem) => {
  const id = characteristicOf(item, 'offerInstanceId');
  const line = model.lines.find(({ msisdn, offering, services = [] }) =>
    id
      ? offering.resourceId === id || services.some((service) => service.id === id)
      : item.product?.relatedEntity?.some((entity) => entity.id === msisdn),
  );
  return (productOfItem(model, item) ?? line)?.accountId;
};

export const waitsForNextCycle = (item: ServerCartItem) =>
  characteristicOf(item, 'applyChangeNextCycle') === 'true';

/** The sizes that a change of plan asks for, each with the one that the plan has now. */
export const newStepsOf = (model: Model, item: ServerCartItem) =>
  (item.cartItem ?? []).flatMap((part) => {
    const step = part.action === 'add' && findStep(part.product?.id ?? '');
    if (!step) return [];
    const current = productOfItem(model, item)?.steps?.[step.allowanceId];
    return [{ step, current: findStep(current ?? '') }];
  });

const isShippingCharge = (item: ServerCartItem) =>
  characteristicOf(item, 'chargeType') === 'shipping';

const withId = (item: ServerCartItem): ServerCartItem => ({
  ...item,
  id: item.id ?? randomUUID(),
  cartItem: item.cartItem?.map(withId),
});

/** What belongs to an item that has gone goes too. */
const withoutOrphans = (items: ServerCartItem[]): ServerCartItem[] => {
  const left = items.filter(({ cartItemRelationship = [] }) =>
    cartItemRelationship.every(({ id }) => !id || items.some((item) => item.id === id)),
  );
  return left.length === items.length ? left : withoutOrphans(left);
};

/** Takes a plan away, which only agents do. */
export const endsPlan = ({ type, cartItem }: Pick<Cart, 'type' | 'cartItem'>) =>
  type === 'manage_offer' && cartItem.some(({ action }) => action === 'delete');

/** Given by an agent. */
export const isDiscount = (item: ServerCartItem) =>
  characteristicOf(item, 'discountPercentage') !== undefined;

/**
 * A list takes the place of the one before; an item sent with nothing but its id stays as it is. New
 * items come last, whatever place they were sent in.
 */
const changeItems = (before: ServerCartItem[], sent: ServerCartItem[]) => {
  if (sent.length > 0 && sent.every(isDiscount))
    return [...before.filter((item) => !isDiscount(item)), ...sent.map(withId)];
  const kept = before.flatMap((item) => {
    const change = sent.find(({ id }) => id === item.id);
    return change ? { ...item, ...change } : [];
  });
  const added = sent.filter((item) => item.product && !isShippingCharge(item));
  const isNew = ({ id }: ServerCartItem) => !kept.some((item) => item.id === id);
  return withoutOrphans([...kept, ...added.filter(isNew).map(withId)]);
};

/** The address that the delivery is charged for has its id before anything is known of it. */
export const shippingMediumIdOf = ({ id }: Pick<Cart, 'id'>) => `${id}-address`;

const withMediumId =
  (cart: Cart) =>
  (medium: ServerContactMedium): ServerContactMedium => {
    const isShipping = medium.mediumCharacteristic?.contactType === 'shipping';
    return { ...medium, id: medium.id ?? (isShipping ? shippingMediumIdOf(cart) : randomUUID()) };
  };

/** Takes what was sent, which says only what it changes. */
export const changeCart = (cart: Cart, { cartItem, ...content }: CartContent) => {
  const { id, status, owner } = cart;
  Object.assign(cart, content, { id, status, owner });
  cart.contactMedium = cart.contactMedium?.map(withMediumId(cart));
  if (!cartItem) return;
  const delivery = cartItem.find((item) => item.action === 'add' && isShippingCharge(item));
  if (delivery?.product?.id) cart.deliveryMethodId = delivery.product.id;
  cart.cartItem = changeItems(cart.cartItem, cartItem);
};

/** What an item of a submitted cart changes in a plan that the customer has. */
export const planChangesOf = (model: Model, item: ServerCartItem): Change[] => {
  const productId = productOfItem(model, item)?.id;
  if (!productId) return [];
  if (item.action === 'delete') return [{ kind: 'end', productId }];
  const recurrence = characteristicOf(item, 'setRecurrence');
  const steps = Object.fromEntries(
    newStepsOf(model, item).map(({ step }) => [step.allowanceId, step.id]),
  );
  return [
    ...(recurrence ? [{ kind: 'renewal' as const, productId, isOn: recurrence === 'ENABLE' }] : []),
    ...(Object.keys(steps).length ? [{ kind: 'steps' as const, productId, steps }] : []),
  ];
};

/** The end of the running cycle, when the cart's change has to wait for it. */
export const scheduleOf = (model: Model, cart: Cart) => {
  const waiting = cart.cartItem.find(waitsForNextCycle);
  return waiting && productOfItem(model, waiting)?.endsAt;
};
