/*
 * Looks up a voucher by its code and gives the payment means found for it, as a list and not as a
 * single voucher.
 */
import { isListOf, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';

/** What a voucher is worth. */
interface VoucherPaymentMean {
  id?: string;
  /** "0" while it is valid, "1" once it was used. */
  status: string;
  /**
   * Not covered by the check of the answer, which only asks for a status, so the worth may be
   * missing.
   */
  voucherDetails?: { value?: { amount?: number | string; units?: string }[] };
}

export const fetchVoucherPaymentMean = ({ voucherCode }: { voucherCode: string }) =>
  httpGet<VoucherPaymentMean[]>(
    buildServiceUrl({
      journey: ApiJourneyEnum.PaymentMean,
      path: 'paymentMean',
      query: buildQuery({ authorizationCode: voucherCode, type: 'voucher' }),
    }),
    { answer: isListOf(isRecord({ status: isValue })) },
  );
