/*
 * Looks up the orders that belong to a line or an account, optionally narrowed by type, state or
 * action. The filter goes into the query as it is, and the answer's shape is checked before
 * callers get it.
 */
import type { NamedValue } from '../foundation/helpers/entries';
import type { OrderRelatedEntity } from '../foundation/helpers/orders';
import { isListOf, isOptional, isRecord, orNoContent } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import type {
  ProductOrderStateEnum,
  RelatedPartyTypeEnum,
  ServerOrderTypeEnum,
} from '../foundation/values/internal/orders';

/**
 * Every field is optional, so callers have to cope with an order that lacks its id or state.
 */
export interface ServerOrder {
  id?: string;
  state?: `${ProductOrderStateEnum}`;
  attrs?: NamedValue[];
  relatedEntities?: OrderRelatedEntity[];
}

export interface OrderLookupFilter {
  /**
   * Says how the reference below is to be read, so the two must be chosen together. The template
   * type takes the plain string values of the enum.
   */
  relatedEntitiesType: `${RelatedPartyTypeEnum}`;
  /** The number of a line or the id of an account. */
  relatedEntitiesReference: string;
  orderType?: readonly `${ServerOrderTypeEnum}`[];
  /**
   * Several states can be asked for in one request. The result may be undefined instead of an
   * empty list, which callers must allow for.
   */
  state?: readonly `${ProductOrderStateEnum}`[];
  action?: string;
}

/** The orders of a line or an account. */
export const fetchOrdersByRelatedEntity = ({
  relatedEntitiesType,
  relatedEntitiesReference,
  orderType,
  state,
  action,
}: OrderLookupFilter) =>
  httpGet<ServerOrder[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.OrderManagement,
      path: 'order',
      query: buildQuery({
        relatedEntitiesType,
        relatedEntitiesReference,
        orderType,
        state,
        action,
      }),
    }),
    { answer: orNoContent(isListOf(isRecord({ relatedEntities: isOptional(isListOf()) }))) },
  );
