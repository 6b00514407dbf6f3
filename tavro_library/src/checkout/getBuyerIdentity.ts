import type { CheckoutSummary } from './checkoutSummary';
import { findIdType } from './idTypes';

/**
 * Who buys, as the steps of the checkout have found out, some checkouts having only one of them, or
 * as the cart says that is taken up again.
 */
export function getBuyerIdentity(summary: CheckoutSummary = {}) {
  const { identityMsisdnValidationDetails, identityIdValidationDetails } = summary;
  const checked = [identityMsisdnValidationDetails, identityIdValidationDetails].find(
    (details) => details?.customerId,
  );
  const { idNumber = '', idNumberType } = summary.personalDataDetails?.personalData ?? {};
  const { customerId, customerIdType } = checked ?? {
    customerId: idNumber,
    customerIdType: idNumberType,
  };
  // A cart may know the number alone.
  return { customerId, customerIdType: customerIdType || findIdType(customerId)?.id || '' };
}
