/** Errors of checking a registered number against an identity. */
export enum IdentityVerificationErrorCodeEnum {
  NUMBER_DID_NOT_MATCH = 1201,
  INVALID_ID = 702,
  INVALID_ID_TYPE = 719,
  INVALID_NATIONALITY = 718,
  INVALID_MOBILE_NUMBER = 1202,
}

/** Errors of an order's biometric validation. */
export enum OrderValidationErrorCodeEnum {
  ORDER_NOT_FOUND = 'EOC_ERROR_0801',
  NOT_ENROLLED_IN_NIC = 'NotEnrolledInNIC',
  REACHED_MAX_ALLOWED_LIMIT = 'ReachedMaxAllowedLimit',
  INVALID_CUSTOMER_NATIONALITY = 'InvalidCustomerNationality',
  INVALID_CUSTOMER_ID_TYPE = 'InvalidCustomerIdType',
  PERSON_HAS_FINAL_EXIT = 'PersonHasFinalExit',
  PERSON_ID_EXPIRED = 'PersonIdExpired',
  PERSON_RUNAWAY = 'PersonRunaway',
  PERSON_UNDER_AGE = 'PersonUnderAge',
  NOT_ELIGIBLE = 'NotEligible',
}

export enum BiometricValidationStatusEnum {
  SUCCESS = 'success',
  ERROR = 'error',
}

/** Errors of validating a customer in a checkout. */
export enum CustomerValidationErrorCodeEnum {
  COJ_E032 = 'COJ-E032',
  COJ_E033 = 'COJ-E033',
  COJ_E034 = 'COJ-E034',
  COJ_E035 = 'COJ-E035',
  COJ_E036 = 'COJ-E036',
  COJ_E037 = 'COJ-E037',
}
