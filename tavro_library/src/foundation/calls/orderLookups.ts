/*
 * Looks up the orders of a line or an account, and answers two yes-or-no questions about a line on
 * top of that. Both questions go through fetchOrdersByRelatedEntity and requireAnswer, so a failed
 * request rejects instead of passing for "no orders". They differ in who judges the state: one
 * fetches orders in any state and looks at it here, the other has the server filter by it.
 */
import type { NamedValue } from '../helpers/entries';
import type { OrderRelatedEntity } from '../helpers/orders';
import { isListOf, isOptional, isRecord, orNoContent } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { requireAnswer } from '../requests/requireAnswer';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';
import {
  OrderKindEnum,
  type ProductOrderStateEnum,
  RelatedPartyTypeEnum,
  RUNNING_ORDER_STATES,
  ServerOrderSubTypeEnum,
  ServerOrderTypeEnum,
} from '../values/internal/orders';

/**
 * Beyond relatedEntities being a list when present, the fields are not checked on arrival, so
 * readers must cope with a missing state or id.
 */
export interface ServerOrder {
  id?: string;
  state?: `${ProductOrderStateEnum}`;
  attrs?: NamedValue[];
  relatedEntities?: OrderRelatedEntity[];
}

interface OrderLookupFilter {
  relatedEntitiesType: `${RelatedPartyTypeEnum}`;
  /** The number of a line or the id of an account. */
  relatedEntitiesReference: string;
  /**
   * Several values go out as one parameter, joined by commas, as in orderType=SIMSWAP,ESIMSWAP.
   */
  orderType?: readonly `${ServerOrderTypeEnum}`[];
  orderSubType?: `${ServerOrderSubTypeEnum}`;
  state?: readonly `${ProductOrderStateEnum}`[];
  action?: string;
}

/** The orders of a line or an account. */
export const fetchOrdersByRelatedEntity = ({
  relatedEntitiesType,
  relatedEntitiesReference,
  orderType,
  orderSubType,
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
        orderSubType,
        state,
        action,
      }),
    }),
    { answer: orNoContent(isListOf(isRecord({ relatedEntities: isOptional(isListOf()) }))) },
  );

const { SWAP, ACTIVATION, MNP, SIM_SWAP, ESIM_SWAP, MNP_PORTOUT, TERMINATE_SUBSCRIPTION } =
  ServerOrderTypeEnum;

/**
 * The record type demands an entry for each kind, so a new kind does not compile until it has its
 * query. A port-out, for example, becomes orderType=MNP&orderSubType=OUT.
 */
const subscriberOrderKindQueries: Readonly<
  Record<OrderKindEnum, Pick<OrderLookupFilter, 'orderType' | 'orderSubType'>>
> = {
  [OrderKindEnum.SIM_SWAP]: { orderType: [SWAP], orderSubType: ServerOrderSubTypeEnum.SIM },
  [OrderKindEnum.ACTIVATION]: { orderType: [ACTIVATION], orderSubType: ServerOrderSubTypeEnum.NEW },
  [OrderKindEnum.PORT_IN]: { orderType: [MNP], orderSubType: ServerOrderSubTypeEnum.IN },
  [OrderKindEnum.PORT_OUT]: { orderType: [MNP], orderSubType: ServerOrderSubTypeEnum.OUT },
};

/** All orders of a line, or those of one kind. */
const fetchSubscriberOrders = (msisdn: string, kind?: `${OrderKindEnum}`) =>
  fetchOrdersByRelatedEntity({
    relatedEntitiesType: RelatedPartyTypeEnum.Subscriber,
    relatedEntitiesReference: msisdn,
    ...(kind && subscriberOrderKindQueries[kind]),
  });

/** The orders by which a line is getting another SIM, or is about to leave. */
const fetchOpenLineChangeOrders = (msisdn: string) =>
  fetchOrdersByRelatedEntity({
    relatedEntitiesType: RelatedPartyTypeEnum.Subscriber,
    relatedEntitiesReference: msisdn,
    orderType: [SIM_SWAP, ESIM_SWAP, MNP_PORTOUT, TERMINATE_SUBSCRIPTION],
    state: RUNNING_ORDER_STATES,
  });

/** Rejects when that can't be told. An order that went wrong is still open. */
export async function hasNoOpenSubscriberOrders(msisdn: string, kind?: `${OrderKindEnum}`) {
  // No content means no orders, and an empty list makes the check below true.
  const orders = (await requireAnswer(fetchSubscriberOrders(msisdn, kind))) ?? [];
  // An order without a state counts as open, as does "ERROR"; "CLOSED.COMPLETED" does not.
  return orders.every(({ state }) => state?.startsWith('CLOSED.'));
}

/** Rejects when that can't be told. */
export async function hasOpenLineChangeOrders(msisdn: string) {
  const orders = (await requireAnswer(fetchOpenLineChangeOrders(msisdn))) ?? [];
  // The states are not looked at again. Without the state filter in the query, finished orders
  // would count as well.
  return orders.length > 0;
}
