import { daysBetween } from '../foundation/helpers/dates';
import type { BasketTypeEnum } from '../foundation/values/basket';

/** A line that waits for somebody to take it. */
export interface LineRequest {
  id: string;
  state: string;
  expirationDate: string;
  /** The line. */
  requesterNumber: string;
  /** Of who has asked. */
  shoppingCartId: string;
  /** Whole days; none on the last one, nor after it. */
  daysRemaining: number;
  /** Nobody has answered in time. */
  isExpired: boolean;
}

/** Of those that nobody has answered yet. */
const OPEN = 'open';

export const findCartOfType = <Cart extends { type?: string }>(
  type: BasketTypeEnum,
  { shoppingCart }: { shoppingCart?: readonly Cart[] },
) => shoppingCart?.find((cart) => cart.type === type);

interface ServerLineRequest {
  id?: string;
  state?: string;
  expirationDate?: string;
}

/** As a list, which is empty for one that doesn't say which line it is about. */
export const mapLineRequest = (
  { id, state = '', expirationDate = '' }: ServerLineRequest,
  shoppingCartId: string | undefined,
  requesterNumber: string | undefined,
  now: Date,
): LineRequest[] => {
  if (!id || !shoppingCartId || !requesterNumber) return [];
  const end = new Date(expirationDate);
  const daysRemaining = daysBetween(now, end);
  const isExpired = state === OPEN && end < now;
  return [{ id, state, expirationDate, requesterNumber, shoppingCartId, daysRemaining, isExpired }];
};
