import { useEffect, useSyncExternalStore } from 'react';
import { createStore } from '../foundation/holders/createStore';
import {
  changeOrderRecord,
  getOrderRecord,
  isAwaited,
  type OrderRecord,
  orderRecords,
  readOrderRecords,
} from '../foundation/holders/orderRecords';
import { getRequestTokens } from '../foundation/session/requestTokens';
import { getSession, subscribeToSession } from '../foundation/session/sessionStore';
import { findClaims } from '../foundation/session/tokenClaims';

/** Also of a buyer of whose number no session could be made; empty for a visitor. */
const getBuyerId = () => getSession().SSOId || findClaims(getRequestTokens().token)?.ssoId || '';

/** Of who has the phone now. */
export const useBuyerId = () => useSyncExternalStore(subscribeToSession, getBuyerId, getBuyerId);

/** Checkouts on the screen: each tells by itself what becomes of its cart. */
export const checkoutsInView = createStore<readonly { cartId: string }[]>([]);

export const isInView = (cartId: string, checkouts = checkoutsInView.get()) =>
  checkouts.some((checkout) => checkout.cartId === cartId);

/** Until the checkout is left, which the returned function tells. */
export function noteCheckoutInView(cartId: string) {
  void changeOrderRecord(cartId, { buyerId: getBuyerId() });
  const checkout = { cartId };
  checkoutsInView.set([...checkoutsInView.get(), checkout]);
  return () => checkoutsInView.set(checkoutsInView.get().filter((other) => other !== checkout));
}

/** Somebody else may have come while the payment of a checkout that was left was still prepared. */
export const findBuyer = (cartId: string) =>
  isInView(cartId) ? getBuyerId() : getOrderRecord(cartId).buyerId;

/** Notes what the page of an order says. Where that has gone, the buyer has yet to be told. */
export function noteTold(cartId: string, told: OrderRecord['told']) {
  const { buyerId } = getOrderRecord(cartId);
  if (buyerId === undefined || isInView(cartId)) void changeOrderRecord(cartId, { told });
}

/** Whether a page on the screen has yet to tell what becomes of an order. Nobody else would. */
export const isOrderAwaitedInView = () =>
  checkoutsInView.get().some(({ cartId }) => {
    const record = getOrderRecord(cartId);
    return isAwaited(record) && record.told !== 'notOrdered';
  });

/**
 * The carts of those that a buyer has yet to hear of, and that no page on the screen tells of. A visitor who
 * signs in is still the same person, whose basket goes along too: the end of a session forgets the others.
 */
export const listAwaitedOrders = (
  buyer: string | undefined,
  records = orderRecords.get(),
  checkouts = checkoutsInView.get(),
) =>
  Object.entries(records).flatMap(([cartId, record]) =>
    isAwaited(record) &&
    buyer !== undefined &&
    (record.buyerId === buyer || record.buyerId === '') &&
    !isInView(cartId, checkouts)
      ? cartId
      : [],
  );

const getAwaited = () =>
  Object.entries(orderRecords.get())
    .flatMap(([cartId, record]) => (isAwaited(record) ? cartId : []))
    .join();

/** The carts of which `useOrderNews` has something to find out, also from before the app was closed. */
export function useAwaitedOrders(): readonly string[] {
  useEffect(() => void readOrderRecords(), []);
  const awaited = useSyncExternalStore(orderRecords.subscribe, getAwaited, getAwaited);
  return awaited ? awaited.split(',') : [];
}
