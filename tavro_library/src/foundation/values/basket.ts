export enum BasketTypeEnum {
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
  MANAGE_ACCOUNT_BALANCE = 'manage_account_balance',
  CARE_COMPENSATION = 'care_compensation',
}

/** The server writes "open" in any letter case; `parseBasketState` is the way in. */
export enum BasketStateEnum {
  OPEN = 'OPEN',
  SUBMITTED = 'submitted',
  PAYMENT_PROCESSING = 'paymentProcessing',
  FAILED = 'failed',
}

export namespace BasketStateEnum {
  export function parseBasketState(status: string): BasketStateEnum {
    if (status.toLowerCase() === 'open') return BasketStateEnum.OPEN;
    throw new Error('Invalid status valid');
  }
}

/** What an item of the basket is, or becomes when it is added. */
export enum BasketProductType {
  BUNDLE = 0,
  MSISDN_NUMBER = 1,
  PRODUCT = 2,
  BYOP = 3,
  SIMSWAP = 4,
  ESIMSWAP = 5,
}

/** Delivery methods as the basket names them. */
export enum BasketShippingTypesEnum {
  STANDARD = 'STANDARD',
  PICK_UP = 'PICKUP',
}

export enum BasketCouponTypeEnum {
  referral = 'referral',
  promo = 'promo',
}

/** Charge type of a coupon's price alteration. */
export enum ChargeTypeEnum {
  discount = 'discount',
}

export enum BasketItemValidationTypeEnum {
  INCOMPATIBLE_PRODUCT = 'incompatible',
  MANDATORY_PRODUCT = 'mandatory',
}

/**
 * Validation codes of the shopping-cart service; any code outside this set counts as `ERROR_OTHER`.
 */
export enum BasketMessagesErrorCodeEnum {
  ERROR_006 = 'SCM-006',
  ERROR_007 = 'SCM-007',
  ERROR_008 = 'SCM-008',
  ERROR_009 = 'SCM-009',
  ERROR_010 = 'SCM-010',
  ERROR_011 = 'SCM-011',
  ERROR_016 = 'SCM-016',
  ERROR_023 = 'SCM-023',
  ERROR_017 = 'SCM-017',
  ERROR_OTHER = 'SCM-OTHER',
  ERROR_BYOP_DOWNGRADE = 'SCM-021',
  ERROR_WALLET_ADJUSTMENT = 'SCM-022',
  PURCHASE_NOT_ALLOWED_ERROR_024 = 'SCM-024',
}

export enum BasketValidationMessageTypeEnum {
  ERROR = 'error',
  WARNING = 'warning',
}

export enum DeletePlanBasketStatusEnum {
  INIT = 'init',
  UPDATED = 'updated',
  ERROR = 'error',
}

export enum PackageOptionEnum {
  PACKAGE = 'package',
  RIBBON = 'ribbon',
  MESSAGE = 'message',
}
