import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { getSession } from '../foundation/session/sessionStore';
import { isUserRegistered } from '../foundation/session/userSession';
import {
  ProductOrderStateEnum,
  RelatedPartyTypeEnum,
  RUNNING_ORDER_STATES,
  ServerOrderTypeEnum,
} from '../foundation/values/internal/orders';
import { fetchOrdersByRelatedEntity } from './orderLookups';

/** Whether nothing stands in the way of a line's end. What can't be told does. */
export async function isFreeOfOrders(msisdn: string) {
  if (!isUserRegistered(getSession().SSOStatus)) return false;
  const response = await fetchOrdersByRelatedEntity({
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
  });
  return response.status === ResponseStatusEnum.SUCCESS && !response.data?.length;
}
