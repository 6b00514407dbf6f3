import type { CheckoutSummary } from '../checkout/checkoutSummary';
import { findIdType } from './idTypes';

/** Who buys, as the steps of the checkout have found out; some checkouts have only one of them. */
export function getBuyerIdentity(summary: CheckoutSummary = {}) {
  const { identityMsisdnValidationDetails, identityIdValidationDetails } = summary;
  const checked = identityMsisdnValidationDetails?.customerId
    ? identityMsisdnValidationDetails
    : identityIdValidationDetails;
  const { customerId = '', customerIdType } = checked ?? {};
  // A cart may know the number alone.
  return { customerId, customerIdType: customerIdType || findIdType(customerId)?.id || '' };
}

/** What the buyer has told of themselves before. Who has gone back to give another identity starts anew. */
export function getEarlierPersonalData(summary: CheckoutSummary = {}) {
  const earlier = summary.personalDataDetails?.personalData;
  const { customerId } = getBuyerIdentity(summary);
  const isOfAnother = earlier?.idNumber && customerId && earlier.idNumber !== customerId;
  return isOfAnother ? undefined : earlier;
}
