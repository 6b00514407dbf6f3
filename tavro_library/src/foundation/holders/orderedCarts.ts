import { useSyncExternalStore } from 'react';
import { createStore } from './createStore';
import { notePlanChange } from './planChanges';

/** Carts that have become orders: nothing more can be put into them, and nobody pays for them again. */
const orderedCarts = createStore<ReadonlySet<string>>(new Set());

/** Tells whoever still holds the cart that it has become an order. */
export function noteOrder(cartId: string) {
  if (!cartId || isOrdered(cartId)) return;
  orderedCarts.set(new Set([...orderedCarts.get(), cartId]));
  notePlanChange();
}

export const subscribeToOrders = orderedCarts.subscribe;

export const isOrdered = (cartId = '') => orderedCarts.get().has(cartId);

export function useIsOrdered(cartId: string): boolean {
  const getNow = () => isOrdered(cartId);
  return useSyncExternalStore(orderedCarts.subscribe, getNow, getNow);
}
