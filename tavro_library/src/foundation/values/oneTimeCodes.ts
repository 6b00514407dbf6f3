/** What a code outside a checkout is for; each has a message of its own. */
export enum OtpTemplatePurposeEnum {
  PORT_IN = 'portIn',
  PORT_IN_VEK = 'portInVek',
  CHECKOUT = 'checkout',
  MANAGE_NUMBER = 'manageNumber',
  DELIVERY_CONTACT = 'deliveryContact',
  SIM_TERMINATION = 'simTermination',
  SIM_REACTIVATION = 'simReactivation',
}

export enum OtpTypeEnum {
  OTP = 'otp',
  SERVICE_OTP = 'serviceOtp',
  AUTH = 'auth',
}
