import type { NamedValue } from '../helpers/entries';
import type { OrderRelatedEntity } from '../helpers/orders';
import { isDone, isListOf, isOptional, isRecord, isValue, orNoContent } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { EligibilityTypeEnum } from '../values/internal/orders';

/** May this person have what is asked for? For a change of owner, `fields` describe the new one. */
export const checkOrderEligibility = (type: `${EligibilityTypeEnum}`, fields: object) =>
  httpPost(
    buildServiceUrl({ journey: ApiJourneyEnum.OrderManagement, path: 'eligibility' }),
    { type, ...fields },
    { answer: isRecord() },
  );

/** An order with the cart that it was made from. */
export interface ServerUserOrder {
  order: {
    id: string;
    /** What the courier knows the order by. */
    deliveryId?: string;
    createdDate?: string;
    state?: string;
    relatedEntities?: OrderRelatedEntity[];
  };
  shoppingCart?: {
    /** What became of it so far, the oldest first. */
    tracking?: { message?: string }[];
    totalPrice?: { unit?: string; value?: number | string };
    payment?: { paymentMethod?: { '@type'?: string } };
    /** What was paid or taken off beside the products may have no id. */
    items?: {
      id?: string;
      name?: string;
      price?: { unit?: string; value?: number | string };
      redeemCode?: string;
    }[];
  };
}

/** What an account, or one of its lines, has bought. */
export const fetchUserOrders = (query: { accountId?: string; phoneNumber?: string }) =>
  httpGet<ServerUserOrder[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.OrderManagement,
      path: 'order',
      query: buildQuery({ includeShoppingCart: true, ...query }),
    }),
    {
      answer: orNoContent(
        isListOf(
          isRecord({
            order: isRecord({ id: isValue, relatedEntities: isOptional(isListOf()) }),
            shoppingCart: isOptional(
              isRecord({
                tracking: isOptional(isListOf()),
                items: isOptional(isListOf()),
              }),
            ),
          }),
        ),
      ),
    },
  );

export interface OrderCancellation {
  action: 'cancel';
  id: string;
  /** The order's id again. */
  requestID: string;
  reason: string;
  description: string;
  /** The name of who asks for it. */
  requester: string;
}

export const cancelOrder = (request: OrderCancellation) =>
  httpPost(
    buildServiceUrl({
      journey: ApiJourneyEnum.OrderManagement,
      path: `order/${encodeSegment(request.id)}/cancel`,
    }),
    request,
    { answer: isDone },
  );

const orderUrl = (orderId: string, query: Parameters<typeof buildQuery>[0]) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.OrderManagement,
    path: `order/${encodeSegment(orderId)}`,
    query: buildQuery(query),
  });

/** An order as the server keeps it. */
export interface ServerProductOrder {
  id?: string;
  state?: string;
  createdDate?: string;
  lastModifiedDate?: string;
  attrs?: NamedValue[];
  relatedEntities?: OrderRelatedEntity[];
}

export const fetchOrder = (
  orderId: string,
  query: { phoneNumber: string } | { expand: 'orderItems' } = { expand: 'orderItems' },
) =>
  httpGet<ServerProductOrder>(orderUrl(orderId, query), {
    answer: isRecord({ attrs: isOptional(isListOf()), relatedEntities: isOptional(isListOf()) }),
  });

/** Tells an order that waits for it who its customer is. Other answers than "success" are refusals. */
export const sendBiometricData = (orderId: string, proof: object) =>
  httpPost<{ status: string }>(orderUrl(orderId, { action: 'validateBiometricData' }), proof, {
    answer: isRecord({ status: isValue }),
  });
