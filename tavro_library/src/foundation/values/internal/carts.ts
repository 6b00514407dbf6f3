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
