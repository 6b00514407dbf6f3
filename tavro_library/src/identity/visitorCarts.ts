import { createStoredList } from '../foundation/storedList';

interface StoredCart {
  cartId: string;
  /** In milliseconds. */
  askedAt: number;
}

/**
 * The carts whose checkout has signed a visitor in. They are stored, as the session is: it can be taken up
 * again after a restart. No cart outlives its user's session, so that nobody's number need be kept.
 */
const stored = createStoredList<StoredCart>('VISITOR_CARTS');

/** The same, whatever becomes of the storage. */
const carts = new Set<string>();

export const isVisitorCart = async (cartId: string) =>
  carts.has(cartId) || (await stored.read()).some((cart) => cart.cartId === cartId);

export function noteVisitorCart(cartId: string) {
  carts.add(cartId);
  void stored.change((others) => [
    ...others.filter((cart) => cart.cartId !== cartId),
    { cartId, askedAt: Date.now() },
  ]);
}
