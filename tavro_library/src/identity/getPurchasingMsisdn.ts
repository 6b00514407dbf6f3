import type { CheckoutSummary } from '../checkout/checkoutSummary';

/** The number that a checkout is about: the line that gets an eSIM, else the one that is bought. */
export const getPurchasingMsisdn = (
  summary?: Pick<CheckoutSummary, 'invoiceDetails' | 'numberSelectionDetails'>,
): string | undefined =>
  summary?.invoiceDetails?.itemRows.find(({ esimSwapNumberInfo }) => esimSwapNumberInfo?.msisdn)
    ?.esimSwapNumberInfo?.msisdn ??
  summary?.numberSelectionDetails?.selectedNumbers[0]?.phoneNumber;
