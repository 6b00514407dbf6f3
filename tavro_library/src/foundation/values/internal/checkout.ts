/** Characteristics of the delivery step's options. */
export enum DeliveryOptionCharacteristicEnum {
  IN_STORE = 'inStore',
  CONTACT_PHONE_NUMBER = 'contactPhoneNumber',
  CONTACT_EMAIL = 'email',
  CROSS_SELLABLE = 'isCrossSellable',
}

/** Errors of submitting a checkout that have texts of their own. */
export enum SubmitCheckoutErrorCodeEnum {
  COJ_E038 = 'COJ-E038',
}

/** Errors of the VekPay wallet that have texts of their own. */
export enum VekPayErrorCodeEnum {
  VEK_BANK_2003 = '2003',
  VEK_BANK_2028 = '2028',
  VEK_BANK_2031 = '2031',
  VEK_BANK_4013 = '4013',
  VEK_BANK_4012 = '4012',
  VEK_BANK_2008 = '2008',
}

/** Messages of the VekPay wallet, word for word; the member names are part of text keys. */
export enum VekPayErrorMessageEnum {
  NOT_FOUND = 'Not enough data to locate customer',
  REJECTED_BY_COSTUMER = 'Customer rejected the payment',
  PENDING_CUSTOMER_APPROVAL = 'Waiting customer to accept the payment',
  INVALID_OTP = 'Invalid OTP either expired or not found. Please request a new OTP',
  MAXIMUM_OTP_COUNT = 'Dear Customer, maximum OTP count exceeded. Please try again after 15 minutes later',
  CUSTOMER_PROFILE_NOT_VERIFIED = 'Please complete your Customer Information',
  INSUFFICIENT_BALANCE = 'Insufficient Balance',
}
