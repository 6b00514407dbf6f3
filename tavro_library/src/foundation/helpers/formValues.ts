import {
  BiometricValidationFormFieldsEnum,
  type SelfActivationSuccessFieldsEnum,
} from '../values/activation';

/** The error of a contact number that is the very number being bought. */
export const CONTACT_NUMBER_VALIDATION_ERROR = 'CANT_USE_CONTACT_NUMBER';

export const IDENTITY_VALIDATION_FORM_INITIAL_VALUES = {
  idNumber: '',
  birthdate: '',
  birthdateIsHijri: false,
  phoneNumber: '',
  phoneNumberIndicative: '',
  isCustomerRoaming: false,
};

export const BIOMETRIC_VALIDATION_FORM_INITIAL_VALUES = {
  [BiometricValidationFormFieldsEnum.ID_NUMBER]: '',
  [BiometricValidationFormFieldsEnum.PHONE_NUMBER]: '',
  [BiometricValidationFormFieldsEnum.PHONE_NUMBER_INDICATIVE]: '',
};

export const getDeletePlanFormInitialValues = (isRefundSupressed: boolean) => ({
  isRefundSupressed,
  selectedRefundReason: '',
});

/** The key of a row's label on the page that follows an activation. */
export const SelfActivationSuccessLabels = (field: `${SelfActivationSuccessFieldsEnum}`) =>
  `self.activation.step.success.details.${field}`;
