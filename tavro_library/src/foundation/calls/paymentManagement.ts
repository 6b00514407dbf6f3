/*
 * Reads a single payment or a single refund by its id. The two have different paths under the same
 * journey, and the id is encoded so that it stays one segment of the path.
 */
import type { NamedValue } from '../helpers/entries';
import { isListOf, isOptional, isRecord } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { encodeSegment } from '../requests/urlEncoding';

export interface PaymentRefund {
  id?: string;
  /**
   * May come as text, so convert it before calculating.
   */
  totalAmount?: { amount?: number | string; units?: string };
  paymentMethod?: { type?: string };
  refundDate?: string;
  status?: string;
}

export interface PaymentRecord {
  id?: string;
  totalAmount?: { amount?: number | string; units?: string };
  paymentDate?: string;
  status?: string;
  /**
   * The one field checked on arrival: it may be missing, but if present it has to be a list.
   */
  characteristic?: NamedValue[];
}

export const fetchPayment = (id: string) =>
  httpGet<PaymentRecord>(
    buildServiceUrl({
      journey: ApiJourneyEnum.PaymentManagement,
      path: `payment-management/payments/${encodeSegment(id)}`,
    }),
    { answer: isRecord({ characteristic: isOptional(isListOf()) }) },
  );

/**
 * Any record passes as an answer; none of its fields is checked.
 */
export const fetchPaymentRefund = (id: string) =>
  httpGet<PaymentRefund>(
    buildServiceUrl({
      journey: ApiJourneyEnum.PaymentManagement,
      path: `payments/refunds/${encodeSegment(id)}`,
    }),
    { answer: isRecord() },
  );
