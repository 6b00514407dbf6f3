import { findOffer, findStep } from './catalogue';
import type { AccountProduct, Change, Model } from './model';

type Characteristic = { name: string; value?: string; configValue?: boolean };

export type CartItem = {
  id?: string;
  action?: 'add' | 'modify' | 'delete' | 'no_change';
  product?: {
    id?: string;
    name?: string;
    '@type'?: string;
    productCharacteristic?: Characteristic[];
    relatedEntity?: { id: string; type: string }[];
  };
  cartItem?: CartItem[];
  itemPrice?: { id?: string; priceType?: string; price?: object }[];
};

/** What a customer sends of a cart; the parts that are only kept stay as they came. */
export type CartContent = { type?: string; cartItem?: CartItem[]; [part: string]: unknown };

export type Cart = CartContent & {
  id: string;
  status: 'open' | 'submitted' | 'completed';
  /** Nobody for a guest's cart, which whoever knows its id can use. */
  owner?: { id: string; type: 'sso' };
  cartItem: CartItem[];
};

export const characteristicOf = (item: CartItem, name: string) =>
  item.product?.productCharacteristic?.find((each) => each.name === name)?.value;

export const productOfItem = (model: Model, item: CartItem): AccountProduct | undefined =>
  model.products.find(({ id }) => id === characteristicOf(item, 'offerInstanceId'));

const waitsForNextCycle = (item: CartItem) =>
  characteristicOf(item, 'applyChangeNextCycle') === 'true';

/** The steps that a change of plan puts in place of others. */
const stepsOf = (item: CartItem, action: 'add' | 'delete') =>
  (item.cartItem ?? []).flatMap((part) => {
    const step = part.action === action && findStep(part.product?.id ?? '');
    return step ? [step] : [];
  });

const stepPrices = (item: CartItem, action: 'add' | 'delete') =>
  stepsOf(item, action).reduce((sum, { price }) => sum + price, 0);

/** A bigger plan costs the difference at once; a smaller one nothing, and no money back. */
const amountOf = (item: CartItem) => {
  const id = item.product?.id ?? '';
  if (item.action === 'add') return findOffer(id)?.price ?? findStep(id)?.price ?? 0;
  if (waitsForNextCycle(item)) return 0;
  return Math.max(0, stepPrices(item, 'add') - stepPrices(item, 'delete'));
};

const price = (value: number) => ({
  dutyFreeAmount: { unit: 'SAR', value },
  taxIncludedAmount: { unit: 'SAR', value },
});

/** Gives an item, and all its parts, what only the back end knows: id, name and price. */
export const completeItem = (item: CartItem, newId: () => string): CartItem => ({
  ...item,
  id: item.id ?? newId(),
  product: item.product && {
    ...item.product,
    name: findOffer(item.product.id ?? '')?.title.en ?? item.product.name,
  },
  itemPrice: [{ ...item.itemPrice?.[0], price: price(amountOf(item)) }],
  cartItem: item.cartItem?.map((part) => completeItem(part, newId)),
});

export const totalOf = (cart: Cart) => cart.cartItem.reduce((sum, item) => sum + amountOf(item), 0);

/** Within a cycle a plan can only grow; less of anything has to wait for the next one. */
const isEarlyDowngrade = (item: CartItem) =>
  !waitsForNextCycle(item) &&
  stepsOf(item, 'add').some((added) =>
    stepsOf(item, 'delete').some(
      (removed) => removed.allowanceId === added.allowanceId && added.amount < removed.amount,
    ),
  );

const validate = (cart: Cart) =>
  cart.cartItem.filter(isEarlyDowngrade).map(({ id = '' }) => ({
    code: 'SCM-021',
    type: 'error',
    data: { id },
    cartItemRelationship: [{ id }],
  }));

/** The cart as the back end answers it, priced and checked anew each time. */
export const cartRecord = (cart: Cart) => {
  const message = validate(cart);
  return {
    ...cart,
    cartTotalPrice: [{ price: price(totalOf(cart)) }],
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
      stepsOf(item, 'add').map(({ id, allowanceId }) => [allowanceId, id]),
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
