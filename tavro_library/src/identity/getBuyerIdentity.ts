import type { CheckoutSummary } from '../checkout/checkoutSummary';

/** Who buys, as the steps of the checkout have found out; some checkouts have only one of them. */
export function getBuyerIdentity(summary: CheckoutSummary = {}) {
  const { identityMsisdnValidationDetails, identityIdValidationDetails } = summary;
  const checked = identityMsisdnValidationDetails?.customerId
    ? identityMsisdnValidationDetails
    : identityIdValidationDetails;
  return {
    customerId: checked?.customerId ?? '',
    customerIdType: checked?.customerIdType ?? '',
  };
}
