import { getCharacteristicValue } from '../foundation/helpers/entries';
import { findRelatedEntity } from '../foundation/helpers/orders';
import { findLoggedOutSubscriber } from '../foundation/helpers/subscribers';
import {
  OrderCharacteristicNameEnum,
  OrderTypeEnum,
  RelatedPartyTypeEnum,
} from '../foundation/values/internal/orders';
import type { ServerOrder } from '../foundation/calls/orderLookups';

const isOwnerTransfer = ({ attrs }: ServerOrder) =>
  getCharacteristicValue(OrderCharacteristicNameEnum.OrderType, attrs) === OrderTypeEnum.TOO;

/** The order that brought the line, as long as it is clear which one that was. */
export function findRegistrationOrder(orders: readonly ServerOrder[], msisdn: string) {
  const ordersOfLine = orders.filter(({ relatedEntities = [] }) =>
    findLoggedOutSubscriber(relatedEntities, msisdn),
  );
  const transfers = ordersOfLine.filter(isOwnerTransfer);
  const candidates = transfers.length > 0 ? transfers : ordersOfLine;
  return candidates.length === 1 ? candidates[0] : undefined;
}

const DEALER_CHANNELS = ['POSAPP', 'POSWEB', 'DEALER'];

/** Whether the line was bought at a point of sale. */
export function isDealerChannelOrder(order: ServerOrder) {
  const channel = findRelatedEntity(order, RelatedPartyTypeEnum.Channel)?.name ?? '';
  return DEALER_CHANNELS.some((name) => channel.includes(name));
}
