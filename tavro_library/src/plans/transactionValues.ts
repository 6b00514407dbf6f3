/** The carts that payments are for. */
export enum PaymentBasketTypeEnum {
  BASKET = 'basket',
  BUY_NOW = 'buynow',
  GIFT = 'gift',
  RENEW = 'renew',
  RECHARGE = 'recharge',
  MANAGE = 'manage_offer',
  MANAGE_ACCOUNT = 'manage_account',
  ADJUST_WALLET = 'adjust_wallet',
  MANAGE_ACCOUNT_BALANCE = 'manage_account_balance',
}

/**
 * Serves twice: matched against the direction the server sends, and written into the translation
 * key of the total's label.
 */
export enum TransactionDirectionEnum {
  OUT = 'OUT',
  IN = 'IN',
}
