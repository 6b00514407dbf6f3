import { createStoredList } from '../foundation/storedList';

interface StoredCart {
  cartId: string;
  msisdn: string;
  /** In milliseconds. */
  askedAt: number;
}

/** Stored, as the session is: a visitor who was signed in can take it up again after a restart. */
const stored = createStoredList<StoredCart>('VISITOR_CARTS');

/** The same, whatever becomes of the storage. */
const visitors = new Map<string, string>();

/** The number that the checkout of a cart has signed its visitor in with last. */
export const findVisitor = async (cartId: string) =>
  visitors.get(cartId) ?? (await stored.read()).find((cart) => cart.cartId === cartId)?.msisdn;

export function noteVisitor(cartId: string, msisdn: string) {
  visitors.set(cartId, msisdn);
  void stored.change((others) => [
    ...others.filter((cart) => cart.cartId !== cartId),
    { cartId, msisdn, askedAt: Date.now() },
  ]);
}
