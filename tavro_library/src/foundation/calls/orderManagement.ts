import type { NamedValue } from '../helpers/entries';
import { isListOf, isOptional, isRecord, isValue } from '../requests/answers';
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

const orderUrl = (orderId: string, query: Parameters<typeof buildQuery>[0]) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.OrderManagement,
    path: `order/${encodeSegment(orderId)}`,
    query: buildQuery(query),
  });

export const fetchOrder = (
  orderId: string,
  query: { phoneNumber: string } | { expand: 'orderItems' } = { expand: 'orderItems' },
) =>
  httpGet<{ id?: string; state?: string; attrs?: NamedValue[] }>(orderUrl(orderId, query), {
    answer: isRecord({ attrs: isOptional(isListOf()) }),
  });

/** Tells an order that waits for it who its customer is. Other answers than "success" are refusals. */
export const sendBiometricData = (orderId: string, proof: object) =>
  httpPost<{ status: string }>(orderUrl(orderId, { action: 'validateBiometricData' }), proof, {
    answer: isRecord({ status: isValue }),
  });
