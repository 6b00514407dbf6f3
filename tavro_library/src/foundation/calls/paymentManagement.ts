import { isRecord } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { encodeSegment } from '../requests/urlEncoding';

export interface PaymentRefund {
  id?: string;
  totalAmount?: { amount?: number | string; units?: string };
  paymentMethod?: { type?: string };
  refundDate?: string;
  status?: string;
}

export const fetchPaymentRefund = (id: string) =>
  httpGet<PaymentRefund>(
    buildServiceUrl({
      journey: ApiJourneyEnum.PaymentManagement,
      path: `payments/refunds/${encodeSegment(id)}`,
    }),
    { answer: isRecord() },
  );
