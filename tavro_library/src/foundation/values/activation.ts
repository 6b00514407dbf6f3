/**
 * Holds the fixed values of SIM activation, ownership transfer, reactivation and the biometric
 * form. Self-activation names its steps by strings and takes their order from
 * `SELF_ACTIVATION_STEPS`, while the other two journeys number theirs from 0.
 */
export enum SelfActivationStepEnum {
  SIM_DETAILS = 'simDetails',
  PERSONAL_DETAILS = 'personalDetails',
  SIM_ACTIVATION = 'simActivation',
}

/** In their order. */
export const SELF_ACTIVATION_STEPS = [
  SelfActivationStepEnum.SIM_DETAILS,
  SelfActivationStepEnum.PERSONAL_DETAILS,
  SelfActivationStepEnum.SIM_ACTIVATION,
] as const;

/** Customer information asked for when a SIM is activated. */
export enum SelfActivationFieldsEnum {
  ID_NUMBER = 'idNumber',
  ID_NUMBER_TYPE = 'idNumberType',
  BIRTHDATE = 'birthdate',
  NATIONALITY = 'nationality',
  /**
   * The value is not the member's name in camel case here, so look a field up by value.
   */
  EMAIL = 'emailAddress',
  REGION = 'region',
  CITY = 'city',
  DISTRICT = 'district',
  STREET_NAME = 'streetName',
  BUILDING_NUMBER = 'buildingNumber',
  ZIP_CODE = 'zipCode',
  ADDITIONAL_NUMBER = 'additionalNumber',
  UNIT_NUMBER = 'unitNumber',
}

/**
 * `TEXT` is 0 and therefore falsy: test for a missing type with `undefined`, not by truth.
 */
export enum SelfActivationFieldsType {
  TEXT = 0,
  NUMBER = 1,
  DROPDOWN = 2,
  DATE = 3,
}

/** Rows of the page that follows an activation. */
export enum SelfActivationSuccessFieldsEnum {
  FULLNAME = 'fullName',
  ORDER_NUMBER = 'orderNumber',
  ICCID = 'iccid',
  /**
   * This string and the next equal those in `SelfActivationFieldsEnum`, but TypeScript keeps the
   * two enums apart.
   */
  ID_NUMBER = 'idNumber',
  ID_NUMBER_TYPE = 'idNumberType',
  PHONE_NUMBER = 'phoneNumber',
  PACKAGE = 'package',
  BENEFITS = 'benefits',
}

/** Why the identity check of an eSIM's order failed. */
export enum ESimActivationErrorCodeEnum {
  NOT_ENROLLED_NIC = 'NotEnrolledInNIC',
  REACHED_MAX_ALLOWED_LIMIT = 'ReachedMaxAllowedLimit',
  INVALID_CUSTOMER_NATIONALITY = 'InvalidCustomerNationality',
  INVALID_CUSTOMER_ID_TYPE = 'InvalidCustomerIdType',
  PERSON_HAS_FINAL_EXIT = 'PersonHasFinalExit',
  PERSON_ID_EXPIRED = 'PersonIdExpired',
  PERSON_RUNAWAY = 'PersonRunaway',
  PERSON_UNDER_AGE = 'PersonUnderAge',
  NOT_ELIGIBLE = 'NotEligible',
}

/**
 * The first step is 0, so a plain truth test would take it for no step.
 */
export enum TransferOwnershipActivationStep {
  IDENTIFICATION = 0,
  NUMBER_SELECTION = 1,
  PLAN_SELECTION = 2,
}

/**
 * Same numbers as `TransferOwnershipActivationStep`, yet a separate type; a change to one does not
 * reach the other.
 */
export enum ReactivateTerminatedNumberStep {
  IDENTIFICATION = 0,
  NUMBER_SELECTION = 1,
  PLAN_SELECTION = 2,
}

export enum BiometricValidationFormFieldsEnum {
  ID_NUMBER = 'idNumber',
  PHONE_NUMBER = 'phoneNumber',
  PHONE_NUMBER_INDICATIVE = 'phoneNumberIndicative',
}
