/** What a cart request does with an item. */
export enum CartActionEnum {
  ADD = 'add',
  MODIFY = 'modify',
  DELETE = 'delete',
  NO_CHANGE = 'no_change',
}

/** How a cart item belongs to its parent item. */
export enum CartItemRelationshipType {
  BUNDLES = 'bundles',
  ADDONS = 'addons',
  DEPENDS_ON = 'depends_on',
  SHIPPING = 'shipping',
  DETAILS = 'details',
}

export namespace CartItemRelationshipType {
  export function parseCartItemRelationshipType(text: string): CartItemRelationshipType {
    const value = text.toLowerCase();
    const type = Object.values(CartItemRelationshipType).find(
      (member): member is CartItemRelationshipType => member === value,
    );
    if (type === undefined) throw new Error('Invalid CartItemRelationshipType valid');
    return type;
  }
}

/** Marks the related entity that names a mobile number. */
export enum RelatedEntityType {
  MSISDN = 'msisdn',
}

/**
 * Names of the characteristics that cart items and account products carry, in the spelling of the
 * server.
 */
export enum ProductCharacteristicEnum {
  MSISDN_CATEGORY = 'msisdnCategory',
  MSISDN_NUMBER = 'msisdnNumber',
  CHARGE_TYPE = 'chargeType',
  PRODUCT_CATEGORY = 'productCategory',
  SET_RECURRENCE = 'setRecurrence',
  OFFER_ID = 'offerInstanceId',
  SET_GIFT_SHOP = 'setGiftShop',
  GIFT_SHOP_MESSAGE = 'giftShopMessage',
  GIFT_SHOP_PACKAGE_COLOR = 'giftShopPackageColor',
  GIFT_SHOP_RIBBON = 'giftShopRibbon',
  GIFT_SHOP_GIF = 'giftShopGif',
  GIFT_SHOP_SENDER_MSISDN = 'giftShopSenderMSISDN',
  DONOR_OPERATOR = 'donorOperator',
  OPERATOR_ID = 'operatorId',
  ACTIONS_REASON = 'actionReason',
  SIM_ALIAS = 'simAlias',
  MANDATORY = 'mandatory',
  LIST_TYPE = 'ListType',
  COUNTRY_LIST = 'CountryList',
  PHONE_NUMBER_LIST = 'PhoneNumberList',
  LAST_LIST_TYPE = 'LastListType',
  BALANCE_AMOUNT = 'balanceAmount',
}
