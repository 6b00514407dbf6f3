/** Codes of baskets, checkout payments and the payment history. */
export enum PaymentMethodEnum {
  CreditCard = 'CC',
  DebitCard = 'DC',
  Mada = 'MADA',
  Vek = 'VEKPAY',
  ApplePay = 'APPLEPAY',
  PayOnDelivery = 'DELIVERY',
  Dovi = 'DOVI',
  /** The account's balance, when a recharge is paid from it. */
  Balance = 'BALANCE',
  /** The account's balance, in a checkout. */
  Wallet = 'WALLET',
  NotRequired = 'NOTREQUIRED',
  Exempt = 'EXEMPT',
  External = 'EXTERNAL',
  Loyalty = 'LOYAL',
}

export enum PaymentMethodStatusEnum {
  ACTIVE = 'ACTIVE',
  INACTIVE = 'INACTIVE',
}

/** What a saved card can be switched to. */
export enum ManagePaymentOptionsId {
  AUTO_PAY = 'autoPay',
  NOTIFY_ME = 'notifyMe',
  DEFAULT = 'preferred',
}

export enum WalletActionEnum {
  Recharge = 'recharge',
  DoviRecharge = 'dovi_recharge',
  Manage = 'manage',
}

/** Card brands as the detection of the card number names them. */
export enum CreditCardTypes {
  AMEX = 'american-express',
  VISA = 'visa',
  MASTERCARD = 'mastercard',
  MADA = 'mada',
}

/** Payment errors that have texts of their own. */
export enum CheckoutPaymentErrorCodeEnum {
  COJ_030 = 'COJ-030',
  PMS_E005 = 'PMS-E005',
  PMS_E006 = 'PMS-E006',
  PMS_E012 = 'PMS-E012',
  PMS_E013 = 'PMS-E013',
  PMS_E014 = 'PMS-E014',
  PMS_E015 = 'PMS-E015',
  PMS_E016 = 'PMS-E016',
  PMS_E017 = 'PMS-E017',
  PMS_E018 = 'PMS-E018',
  PMS_E019 = 'PMS-E019',
  PMS_E020 = 'PMS-E020',
  PMS_E021 = 'PMS-E021',
  PMS_E022 = 'PMS-E022',
  PMS_E023 = 'PMS-E023',
  PMS_E024 = 'PMS-E024',
  PMS_E025 = 'PMS-E025',
  PMS_E027 = 'PMS-E027',
  PMS_E028 = 'PMS-E028',
  PMS_E029 = 'PMS-E029',
  PMS_E030 = 'PMS-E030',
  PMS_E031 = 'PMS-E031',
  PMS_E032 = 'PMS-E032',
}

/** Commands of the card gateway's requests. */
export enum PayforServiceCommandEnum {
  TOKENIZATION = 'TOKENIZATION',
  AUTHORIZATION = 'AUTHORIZATION',
  PURCHASE = 'PURCHASE',
  CREATE_TOKEN = 'CREATE_TOKEN',
}

/** What the card gateway takes money for; each has credentials of its own. */
export enum GatewayServicePurposeEnum {
  TOP_UP = 'topUp',
  HANDSET = 'handset',
  TOP_UP_APPLE_PAY = 'topUpApplePay',
}

/** Response codes of the card gateway, each after "PAYFORT_". */
export enum PayfortErrorCodeEnum {
  PAYFORT_10030 = 'PAYFORT_10030',
}

/** Card types as the Apple Pay sheet numbers them. */
export enum ApplePayPaymentMethodTypeEnum {
  Debit = 1,
  Credit = 2,
  Prepaid = 3,
  Store = 4,
  Unknown = 0,
}
