import type { OwnerTransferRecord } from '../foundation/calls/subscriptionManagement';
import { BasketTypeEnum } from '../foundation/values/basket';
import { RelatedEntityType } from '../foundation/values/cart';
import { findCartOfType, type LineRequest, mapLineRequest } from './lineRequests';

/** A line that waits for its new owner. */
export type OwnershipTransferRequest = LineRequest;

/** Leaves out those that don't say which line they are about. */
export const mapOwnershipTransferRequests = (
  records: readonly OwnerTransferRecord[],
  now: Date,
): OwnershipTransferRequest[] =>
  records.flatMap((record) => {
    const cart = findCartOfType(BasketTypeEnum.MANAGE_SUBSCRIPTION, record);
    const line = cart?.relatedParty?.find(({ type }) => type === RelatedEntityType.MSISDN);
    return mapLineRequest(record, cart?.id, line?.id, now);
  });
