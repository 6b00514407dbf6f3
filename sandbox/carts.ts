import { randomUUID } from 'node:crypto';
import type { ServerCartItem, ServerShoppingCart } from 'tavro_library';
import { findOffer, findStep } from './catalogue';
import type { Model } from './model';
import type { Change } from './records/orders';
import type { AccountProduct } from './records/plans';

/** What a customer sends of a cart; the parts that are only kept stay as they came. */
export type CartContent = Omit<ServerShoppingCart, 'id' | 'status' | 'owner' | 'type'> & {
  type?: ServerShoppingCart['type'] | 'wallet-sharing';
};

export type Cart = CartContent & {
  id: string;
  status: 'open' | 'submitted' | 'completed';
  /** Nobody for a guest's cart, which whoever knows its id can use. */
  owner?: { id: string; type: 'sso' };
  cartItem: ServerCartItem[];
};

export const characteristicOf = (item: ServerCartItem, name: string) =>
  item.product?.productCharacteristic?.find((each) => each.name === name)?.value;

export const productOfItem = (model: Model, item: ServerCartItem): AccountProduct | undefined =>
  model.products.find(({ id }) => id === characteristicOf(item, 'offerInstanceId'));

const waitsForNextCycle = (item: ServerCartItem) =>
  characteristicOf(item, 'applyChangeNextCycle') === 'true';

/** The sizes that a change of plan asks for, each with the one that the plan has now. */
const newStepsOf = (model: Model, item: ServerCartItem) =>
  (item.cartItem ?? []).flatMap((part) => {
    const step = part.action === 'add' && findStep(part.product?.id ?? '');
    if (!step) return [];
    const current = productOfItem(model, item)?.steps?.[step.allowanceId];
    return [{ step, current: findStep(current ?? '') }];
  });

/** A bigger plan costs the difference at once; a smaller one nothing, and no money back. */
const amountOf = (model: Model, item: ServerCartItem) => {
  const id = item.product?.id ?? '';
  if (item.action === 'add') return findOffer(id)?.price ?? findStep(id)?.price ?? 0;
  if (waitsForNextCycle(item)) return 0;
  const difference = newStepsOf(model, item).reduce(
    (sum, { step, current }) => sum + step.price - (current?.price ?? 0),
    0,
  );
  return Math.max(0, difference);
};

const price = (value: number) => ({
  dutyFreeAmount: { unit: 'SAR', value },
  taxIncludedAmount: { unit: 'SAR', value },
});

/** Gives an item, and all its parts, what only the back end knows: id, name and price. */
export const completeItem = (model: Model, item: ServerCartItem): ServerCartItem => ({
  ...item,
  id: item.id ?? randomUUID(),
  product: item.product && {
    ...item.product,
    name: findOffer(item.product.id ?? '')?.title.en ?? item.product.name,
  },
  itemPrice: [{ ...item.itemPrice?.[0], price: price(amountOf(model, item)) }],
  cartItem: item.cartItem?.map((part) => completeItem(model, part)),
});

export const totalOf = (model: Model, cart: Cart) =>
  cart.cartItem.reduce((sum, item) => sum + amountOf(model, item), 0);

/** Within a cycle a plan can only grow; less of anything has to wait for the next one. */
const isEarlyDowngrade = (model: Model, item: ServerCartItem) =>
  !waitsForNextCycle(item) &&
  newStepsOf(model, item).some(({ step, current }) => current && step.amount < current.amount);

const validate = (model: Model, cart: Cart) =>
  cart.cartItem
    .filter((item) => isEarlyDowngrade(model, item))
    .map(({ id = '' }) => ({
      code: 'SCM-021',
      type: 'error',
      data: { id },
      cartItemRelationship: [{ id }],
    }));

/** The cart as the back end answers it, priced and checked anew each time. */
export const cartRecord = (model: Model, cart: Cart) => {
  const message = validate(model, cart);
  return {
    ...cart,
    cartTotalPrice: [{ price: price(totalOf(model, cart)) }],
    validationResults: { valid: message.length === 0, message },
  };
};

/** What a submitted cart changes in the plans that the customer has. */
export const changesOf = (model: Model, cart: Cart): Change[] =>
  cart.cartItem.flatMap((item): Change[] => {
    const productId = productOfItem(model, item)?.id;
    if (!productId) return [];
    const recurrence = characteristicOf(item, 'setRecurrence');
    const steps = Object.fromEntries(
      newStepsOf(model, item).map(({ step }) => [step.allowanceId, step.id]),
    );
    return [
      ...(recurrence
        ? [{ kind: 'renewal' as const, productId, isOn: recurrence === 'ENABLE' }]
        : []),
      ...(Object.keys(steps).length ? [{ kind: 'steps' as const, productId, steps }] : []),
    ];
  });

/** The end of the running cycle, when the cart's change has to wait for it. */
export const scheduleOf = (model: Model, cart: Cart) => {
  const waiting = cart.cartItem.find(waitsForNextCycle);
  return waiting && productOfItem(model, waiting)?.endsAt;
};
