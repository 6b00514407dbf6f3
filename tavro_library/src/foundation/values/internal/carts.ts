/** The server's cart types; the basket type of the same name has the same value. */
export enum ShoppingCartTypeEnum {
  BASKET = 'basket',
  BUYNOW = 'buynow',
  RECHARGE = 'recharge',
  GIFT = 'gift',
  MANAGE = 'manage_offer',
  MANAGE_SUBSCRIPTION = 'manage_subscription',
  ADJUST_WALLET = 'adjust_wallet',
  MANAGE_BARRING = 'manage_barring',
  ACTIVATION = 'activation',
  REACTIVATION = 'reactivation',
  CARE_COMPENSATION = 'care_compensation',
  MANAGE_ACCOUNT_BALANCE = 'manage_account_balance',
}

/** The holder of a purchase, or the agent whose referral code was entered. */
export enum CartPartyRoleEnum {
  HOLDER = 'holder',
  REFERRAL = 'referral',
}

export enum CartPartyTypeEnum {
  MSISDN = 'msisdn',
  ACCOUNT = 'account',
  AGENT = 'agent',
}

/** Who owns a cart: a signed-in user, or a session for guests. */
export enum CartOwnerTypeEnum {
  SSO = 'sso',
  SESSION = 'session',
}

export enum CartContextKeyEnum {
  CARE_COMPENSATION = 'IS_CARE_COMPENSATION',
}

export enum ProductCharacteristicActionEnum {
  ENABLE = 'ENABLE',
  DISABLE = 'DISABLE',
  EDIT_ALIAS = 'EDIT_SIMALIAS',
}
