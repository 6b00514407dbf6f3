/**
 * Declares the labels for payment types, number and SIM choices; they hold capitals and spaces, so
 * a comparison needs the exact text.
 */
export enum EComercePaymentTypeEnum {
  CARD = 'Card',
  DOVI = 'Dovi',
  VEK = 'Vek Pay',
  APPLEPAY = 'Apple Pay',
  DELIVERY = 'On Delivery',
  TRANSFER = 'Bank Transfer',
  WALLET = 'Wallet',
}

export enum EComerceNumberType {
  NEW = 'New',
  EXISTING = 'Existing',
}

export enum ItemSimTypeEnum {
  NEW = 'New',
  OLD = 'Old',
  SECONDARY = 'Secondary',
}

export enum ItemNumberCategoryEnum {
  REGULAR = 'Regular',
  BRONZE = 'Bronze',
  ECONOMY = 'Economy',
  SPECIAL = 'Special',
}
