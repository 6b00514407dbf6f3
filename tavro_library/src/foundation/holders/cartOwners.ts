import { getSession } from '../session/sessionStore';
import { CartOwnerTypeEnum } from '../values/internal/carts';
import type { ServerShoppingCart } from './serverCart';

/** The customer, by the cart that was made for them. */
const owners = new Map<string, string>();

export function noteCartOwner(cartId: string, owner: ServerShoppingCart['owner']) {
  if (owner?.type === CartOwnerTypeEnum.SSO && owner.id) owners.set(cartId, owner.id);
}

/**
 * Whether a cart was made for somebody else than who is there now, as when an agent has opened the next
 * customer while it was being paid: the money would come from that one's wallet.
 */
export function isAnothersCart(cartId: string) {
  const owner = owners.get(cartId);
  return owner !== undefined && owner !== getSession().SSOId;
}
