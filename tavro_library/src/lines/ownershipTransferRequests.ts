import type { OwnerTransferRecord } from '../foundation/calls/subscriptionManagement';
import { daysBetween } from '../foundation/helpers/dates';
import { BasketTypeEnum } from '../foundation/values/basket';
import { RelatedEntityType } from '../foundation/values/cart';

/** A line that waits for its new owner. */
export interface OwnershipTransferRequest {
  id: string;
  state: string;
  expirationDate: string;
  /** The line. */
  requesterNumber: string;
  /** Of who gives it away. */
  shoppingCartId: string;
  /** Whole days; none on the last one, nor after it. */
  daysRemaining: number;
}

export const findCartOfType = <Cart extends { type?: string }>(
  type: BasketTypeEnum,
  { shoppingCart }: { shoppingCart?: readonly Cart[] },
) => shoppingCart?.find((cart) => cart.type === type);

/** Leaves out those that don't say which line they are about. */
export const mapOwnershipTransferRequests = (
  records: readonly OwnerTransferRecord[],
  now: Date,
): OwnershipTransferRequest[] =>
  records.flatMap((record) => {
    const { id, state = '', expirationDate = '' } = record;
    const cart = findCartOfType(BasketTypeEnum.MANAGE_SUBSCRIPTION, record);
    const line = cart?.relatedParty?.find(({ type }) => type === RelatedEntityType.MSISDN);
    if (!id || !cart?.id || !line?.id) return [];
    return {
      id,
      state,
      expirationDate,
      requesterNumber: line.id,
      shoppingCartId: cart.id,
      daysRemaining: daysBetween(now, new Date(expirationDate)),
    };
  });
