/*
 * Builds the party fields of a cart from the basket type and the session. An anonymous buyer gets
 * a placeholder holder and a session owner; otherwise the session's own number, account and
 * sign-on id are used. Recharges and gifts can also carry a target.
 */
import { buildCartTarget } from '../foundation/helpers/cartItems';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import type { UserSession } from '../foundation/session/userSession';
import { BasketTypeEnum } from '../foundation/values/basket';
import {
  CartOwnerTypeEnum,
  CartPartyRoleEnum,
  CartPartyTypeEnum,
} from '../foundation/values/internal/carts';

export type CartParties = Pick<ServerShoppingCart, 'relatedParty' | 'owner' | 'target'>;

const toHolder = (id: string, type: CartPartyTypeEnum) => ({
  id,
  type,
  role: CartPartyRoleEnum.HOLDER,
});

/** These can be for somebody else, who is then the target. */
const TYPES_WITH_TARGET: readonly string[] = [BasketTypeEnum.RECHARGE, BasketTypeEnum.GIFT];

/** Who buys, who owns the cart, and whom it is for. */
export function buildCartParties(
  basketType: `${BasketTypeEnum}`,
  { isUserAuthenticated, msisdn, accountId, SSOId }: UserSession,
  target: { msisdn?: string; accountId?: string } = {},
): CartParties {
  const canHaveTarget = TYPES_WITH_TARGET.includes(basketType);
  // Recharges and gifts skip this branch even when nobody is signed in. The owner id here is the
  // current time in milliseconds, as there is no sign-on id to use.
  if (!canHaveTarget && !isUserAuthenticated)
    return {
      relatedParty: [toHolder('ANONYMOUS', CartPartyTypeEnum.MSISDN)],
      owner: { id: String(Date.now()), type: CartOwnerTypeEnum.SESSION },
    };
  // A recharge or gift lists the account holder in any case, other types only if the session has
  // an account id.
  return {
    relatedParty: [
      toHolder(msisdn, CartPartyTypeEnum.MSISDN),
      ...(canHaveTarget || accountId ? [toHolder(accountId, CartPartyTypeEnum.ACCOUNT)] : []),
    ],
    owner: { id: SSOId, type: CartOwnerTypeEnum.SSO },
    ...(canHaveTarget && buildCartTarget(target)),
  };
}
