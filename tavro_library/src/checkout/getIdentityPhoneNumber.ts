import type { CheckoutSummary } from './checkoutSummary';

/** The contact number that the identity check has accepted, in a step of its own or with the rest. */
export const getIdentityPhoneNumber = (
  summary?: Pick<
    CheckoutSummary,
    'identityIdValidationDetails' | 'identityMsisdnValidationDetails'
  >,
): string =>
  summary?.identityMsisdnValidationDetails?.phoneNumber ||
  summary?.identityIdValidationDetails?.phoneNumber ||
  '';
