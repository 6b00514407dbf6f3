/** Steps of a checkout, as the server lists them; compare by value, since several names differ. */
export enum CheckoutStepIdentifierEnum {
  NumberSelection = 'number_selection',
  Delivery = 'delivery_method',
  Payment = 'payment',
  ServiceVerification = 'service_verification',
  PersonalData = 'personal_data',
  /**
   * Easily confused: 'number_validation' is this step, 'registered_number_validation' is
   * `RegisteredNumberValidation`, and plain 'otp' is `Otp`.
   */
  ContactOtp = 'number_validation',
  GovernmentVerification = 'government_verification',
  IdentityIdValidation = 'identity_id_validation',
  IdentityMsisdnValidation = 'identity_msisdn_validation',
  RegisteredNumberValidation = 'registered_number_validation',
  IamAuthentication = 'iam_authentication',
  AdminSelection = 'account_admin_selection',
  Otp = 'otp',
  SubmitSummary = 'submit_summary',
  SubscriptionDesignation = 'target_subscription_designation',
  DiscountSelection = 'discount_selection',
}

export enum CheckoutJourneyStatus {
  Waiting = 'Waiting',
  Initializing = 'Initializing',
  Steps = 'Steps',
  Complete = 'Complete',
  Error = 'Error',
}

/**
 * The first two strings also occur in `CheckoutStepIdentifierEnum`, while 'refund' exists only
 * here. TypeScript does not accept a member of one enum for the other, even where the strings
 * agree.
 */
export enum DeletePlanCheckoutStepIdentifierEnum {
  Payment = 'payment',
  ServiceVerification = 'service_verification',
  Refund = 'refund',
}

/** Status of the order on the summary after a checkout. */
export enum PuchaseSummaryOrderStatus {
  RECEIVED = 'received',
  COMPLETE = 'complete',
  /**
   * Camel case, unlike the 'inprogress' that `useRequest` reports for a load.
   */
  IN_PROGRESS = 'inProgress',
  CANCELLED = 'cancelled',
}

/** COJ-E034: the customer still has pending orders. */
export enum CheckoutErrorCodesEnum {
  COJ_E034 = 'COJ-E034',
}

/**
 * Mixes camel case ('idType') with snake case ('otp_invalid'), so spell the values exactly.
 */
export enum ServiceVerificationErrorEnum {
  MSISDN = 'msisdn',
  ID_TYPE = 'idType',
  OTP_INVALID = 'otp_invalid',
  OTP_ERROR = 'otp_error',
}

/**
 * Has the same members and strings as `ServiceVerificationErrorEnum`, but as a type of its own;
 * keep both in mind when one changes.
 */
export enum RegisteredNumberValidationErrorEnum {
  MSISDN = 'msisdn',
  ID_TYPE = 'idType',
  OTP_INVALID = 'otp_invalid',
  OTP_ERROR = 'otp_error',
}

/** Why an order's identity check was refused. */
export enum ShoppingCartOrderValidationEnum {
  /**
   * The only value here that begins with a small letter; an exact comparison with 'MissingOrder'
   * fails.
   */
  MissingOrder = 'missingOrder',
  /**
   * From here on the nine strings are those of `ESimActivationErrorCodeEnum`, under other member
   * names.
   */
  NotEnrolledInNIC = 'NotEnrolledInNIC',
  ReachedMaxAllowedLimit = 'ReachedMaxAllowedLimit',
  InvalidCustomerNationality = 'InvalidCustomerNationality',
  InvalidCustomerIdType = 'InvalidCustomerIdType',
  PersonHasFinalExit = 'PersonHasFinalExit',
  PersonIdExpired = 'PersonIdExpired',
  PersonRunaway = 'PersonRunaway',
  PersonUnderAge = 'PersonUnderAge',
  NotEligible = 'NotEligible',
}
