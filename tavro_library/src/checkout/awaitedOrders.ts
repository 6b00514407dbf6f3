import { useEffect, useSyncExternalStore } from 'react';
import { getConfigs } from '../foundation/configuration/configs';
import { createStore } from '../foundation/holders/createStore';
import type { ChangeOutcome } from '../foundation/requests/carryOut';
import { getRequestTokens } from '../foundation/session/requestTokens';
import { getSession, subscribeToSession } from '../foundation/session/sessionStore';
import { findClaims } from '../foundation/session/tokenClaims';

/** An order whose buyer has yet to hear what became of it. */
interface AwaitedOrder {
  cartId: string;
  /** Nobody else is told; empty for a visitor. */
  buyerId: string;
  /** In milliseconds. */
  askedAt: number;
  /** The buyer takes it for failed, and has to hear of it only if it went through after all. */
  isGivenUp?: boolean;
}

/** Also of a buyer of whose number no session could be made; empty for a visitor. */
const getBuyerId = () => getSession().SSOId || findClaims(getRequestTokens().token)?.ssoId || '';

export const awaitedOrders = createStore<readonly AwaitedOrder[]>([]);

/** Checkouts on the screen: each tells by itself what becomes of its cart. */
export const checkoutsInView = createStore<readonly { cartId: string }[]>([]);

export const includesCart = (entries: readonly { cartId: string }[], id: string) =>
  entries.some(({ cartId }) => cartId === id);

const isInView = (cartId: string) => includesCart(checkoutsInView.get(), cartId);

/** Carts of all checkouts since the start, also of those that were left. */
const checkedOut = new Set<string>();

/** Until the checkout is left, which the returned function tells. */
export function noteCheckoutInView(cartId: string) {
  checkedOut.add(cartId);
  const checkout = { cartId };
  checkoutsInView.set([...checkoutsInView.get(), checkout]);
  return () => checkoutsInView.set(checkoutsInView.get().filter((other) => other !== checkout));
}

/** Whether a page on the screen has yet to tell what becomes of an order. Nobody else would. */
export const isOrderAwaitedInView = () =>
  awaitedOrders.get().some(({ cartId, isGivenUp }) => !isGivenUp && isInView(cartId));

const KEY = 'AWAITED_ORDERS';
const DAY = 86_400_000;

/** Phones end an app while its user agrees to the payment in that of the bank: the next start goes on. */
function setAwaitedOrders(orders: readonly AwaitedOrder[]) {
  awaitedOrders.set(orders);
  void getConfigs().localStorage.set(KEY, orders);
}

async function recallAwaitedOrders() {
  const stored = (await getConfigs().localStorage.get(KEY)) as AwaitedOrder[] | null | undefined;
  const known = awaitedOrders.get();
  const recent = (stored ?? []).filter(
    ({ cartId, askedAt }) => Date.now() - askedAt < DAY && !includesCart(known, cartId),
  );
  if (recent.length > 0) awaitedOrders.set([...known, ...recent]);
}

const listOthers = (id: string) => awaitedOrders.get().filter(({ cartId }) => cartId !== id);

/** Gives what was known of it. */
export function forgetAwaitedOrder(cartId: string) {
  const order = awaitedOrders.get().find((awaited) => awaited.cartId === cartId);
  if (order) setAwaitedOrders(listOthers(cartId));
  return order;
}

/** The next one on the phone may be somebody else. */
export const forgetVisitorsOrders = () =>
  setAwaitedOrders(awaitedOrders.get().filter(({ buyerId }) => buyerId));

/**
 * An order is asked for. Only that of a checkout, which can be left before it tells, is awaited; it may
 * have been left while the payment was still being prepared.
 */
export function awaitOrder(cartId: string) {
  if (!checkedOut.has(cartId)) return;
  const order = { cartId, buyerId: getBuyerId(), askedAt: Date.now() };
  setAwaitedOrders([...listOthers(cartId), order]);
}

/** Its checkout tells of it, if that is still there. */
export function noteOutcome(cartId: string, { outcome }: ChangeOutcome<unknown>) {
  if (outcome === 'unknown' || !isInView(cartId)) return;
  const order = forgetAwaitedOrder(cartId);
  if (order && outcome === 'notDone')
    setAwaitedOrders([...awaitedOrders.get(), { ...order, isGivenUp: true }]);
}

/** Also those from before the app was closed. */
export function useAwaitedOrders() {
  const orders = useSyncExternalStore(awaitedOrders.subscribe, awaitedOrders.get);
  useEffect(() => void recallAwaitedOrders(), []);
  return orders;
}

/** Of who has the phone now. */
export const useBuyerId = () => useSyncExternalStore(subscribeToSession, getBuyerId, getBuyerId);

/** Whether there is anything for `useOrderNews` to find out. */
export const useHasAwaitedOrders = () => useAwaitedOrders().length > 0;
