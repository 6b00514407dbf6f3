/** Who asks for offers and carts: a signed-in customer or a guest. */
export enum CustomerTypeEnum {
  EXISTING = 'EXISTING',
  GUEST = 'GUEST',
}

/** Where the one-time code of an account change goes. */
export enum CustomerContactsEnum {
  EMAIL = 'email',
  PHONE_NUMBER = 'phoneNumber',
}
