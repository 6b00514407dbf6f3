/*
 * Decides whether a line may be ended by looking for orders that would collide with it, finished
 * ones not being asked for. Orders in error or suspended for validation block it just as running
 * ones do.
 */
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getSession } from '../foundation/session/sessionStore';
import { isUserRegistered } from '../foundation/session/userSession';
import {
  ProductOrderStateEnum,
  RelatedPartyTypeEnum,
  RUNNING_ORDER_STATES,
  ServerOrderTypeEnum,
} from '../foundation/values/internal/orders';
import { fetchOrdersByRelatedEntity } from '../foundation/calls/orderLookups';

/** Whether nothing stands in the way of a line's end. Rejects when that can't be told. */
export async function isFreeOfOrders(msisdn: string) {
  // Without a registered session the answer is no, and nothing is requested.
  if (!isUserRegistered(getSession().SSOStatus)) return false;
  const orders = await requireAnswer(
    fetchOrdersByRelatedEntity({
      relatedEntitiesType: RelatedPartyTypeEnum.Subscriber,
      relatedEntitiesReference: msisdn,
      orderType: [
        ServerOrderTypeEnum.TERMINATE_SUBSCRIPTION,
        ServerOrderTypeEnum.MNP_PORTOUT,
        ServerOrderTypeEnum.TOO,
      ],
      state: [
        ...RUNNING_ORDER_STATES,
        ProductOrderStateEnum.OPEN_SUSPENDED_AWAITING_VALIDATION,
        ProductOrderStateEnum.ERROR,
      ],
      action: 'subscriberOrders',
    }),
  );
  // No list at all counts like an empty one: the line is free.
  return !orders?.length;
}
