/**
 * Names the categories, filters, entry kinds, statuses and icons of the history. Texts in the
 * server's spelling stand beside the app's own, and the two differ in wording and case, so a value
 * has to be mapped from one enum to the other. TypeScript doesn't accept a member of one string
 * enum for another, even where their texts are equal.
 */
export enum HistoryCategoryEnum {
  USAGE = 'usage',
  TRANSACTIONS = 'transactions',
  PLANS = 'plandAddons',
  SIMCARDS = 'simCards',
  LOYALTY = 'loyaltyPoints',
}

export enum HistoryFilterOverlayTypeEnum {
  FILTER = 'filter',
  DATE = 'dates',
}

/** Filter groups; the values are the query keys of the history requests. */
export enum HistoryFilterTypeEnum {
  USAGE = 'usageType',
  PLANS = 'consumedOffers',
  SENT_PLAN = 'sentOffers',
  OFFERS = 'offers',
  SIM_STATUS = 'status',
  TRANSACTION_TYPE = 'transactionType',
  TRANSACTION_PAYMENT_METHOD = 'paymentMethods',
}

/**
 * Values of several filter groups share this enum, and their case varies: 'OUT', 'Remove', 'cart'.
 * Comparisons have to use the exact text.
 */
export enum HistoryFilterValueEnum {
  DATA = 'DATA',
  VOICE = 'VOICE',
  SMS = 'SMS',
  TRANS_OUT = 'OUT',
  TRANS_IN = 'IN',
  SIM_REMOVED = 'Remove',
  SIM_ADDED = 'Add',
  CART = 'cart',
  GIFT = 'gift',
  RENEWAL = 'renewal',
  RECHARGE = 'recharge',
  APPLE_PAY = 'applepay',
  CC = 'creditcard',
  DC = 'debitcard',
  DELIVERY = 'delivery',
  WALLET = 'wallet',
  VKE_PAY = 'vkepay',
  VAS = 'VAS',
  MMS = 'MMS',
}

/**
 * Kinds of entries. An incoming call carries the code of data usage, so a look-up by value finds
 * `DATA`.
 */
export enum HistoryTypeElementEnum {
  DATA = 'DATA',
  INCOMING_CALL = 'DATA',
  OUTGOING_CALL = 'OUTGOING_CALL',
  INCOMING_ROAMING_CALL = 'INCOMING_ROAMING_CALL',
  RECHARGE = 'RECHARGE',
  SHOPPING_CART = 'SHOPPING_CART',
  GIFT = 'GIFT',
  PLAN = 'PLAN',
  RENEW = 'RENEW',
  MANAGE_OFFER = 'MANAGE_OFFER',
  OTHER = 'OTHER',
  WALLET_ADJUSTMENT = 'WALLET_ADJUSTMENT',
  MANAGE_ACCOUNT_BALANCE = 'MANAGE_ACCOUNT_BALANCE',
}

/**
 * 'KB' and 'KILOBYTES' are separate members, so a check for one doesn't catch the other.
 */
export enum HistoryUsageDataEnum {
  GB = 'GB',
  MB = 'MB',
  KB = 'KB',
  KILOBYTES = 'KILOBYTES',
  BYTES = 'BYTES',
}

export enum CallType {
  IN = 'in',
  OUT = 'out',
}

export enum SummaryUnitType {
  DAYS = 'Days',
  HOURS = 'Hours',
}

export enum SimHistoryItemStatusEnum {
  Registered = 'registered',
  Transferred = 'transferred',
  Removed = 'removed',
}

/** The server's events of a SIM card. */
export enum GetSimHistoryProductServerEnum {
  Add = 'Add',
  Remove = 'Remove',
}

export enum GetSimHistoryProductCategoryEnum {
  SIM = 'SIM',
}

/**
 * Not the server's texts: `PreActive` is 'preActive' here but 'Pre-Active' in
 * `PlansHistoryServerItemEnum`, which also has no 'paused' or 'deactivated'.
 */
export enum PlanHistoryStatusEnum {
  Active = 'active',
  Paused = 'paused',
  Deactivated = 'deactivated',
  PreActive = 'preActive',
}

/** The server's status of a plan in the history. */
export enum PlansHistoryServerItemEnum {
  Active = 'Active',
  Inactive = 'Inactive',
  Suspended = 'Suspended',
  PreActive = 'Pre-Active',
}

export enum PlanHistoryItemAllowanceEnum {
  Data = 'Data',
  Voice = 'Voice',
  Other = 'Other',
}

/**
 * Joins the texts of `SimHistoryItemStatusEnum` and `PlanHistoryStatusEnum`, three and four of
 * them, without overlap. A status added to either needs its counterpart here to keep the union
 * complete.
 */
export enum DetailsStatusEnum {
  ACTIVE = 'active',
  REGISTERED = 'registered',
  PAUSED = 'paused',
  TRANSFERRED = 'transferred',
  DEACTIVATED = 'deactivated',
  REMOVED = 'removed',
  PREACTIVE = 'preActive',
}

export enum DetailsIconTypeEnum {
  INTERNET = 'internet',
  VOICE = 'voice',
  SMS = 'sms',
  RENEW = 'renew',
  CALL = 'call',
  CREDIT_CARD = 'credit-card',
  SHOPPING_ITEM = 'shopping-item',
  INCOMING_CALL = 'income-call',
  OUTGOING_CALL = 'outcome-call',
  SIM_CARD = 'sim-card',
  OTHER = 'other',
  /**
   * Differs in case from the filter value 'applepay', so neither text can stand in for the other.
   */
  APPLE_PAY = 'applePay',
  PAY_ON_DELIVERY = 'pay-on-delivery',
  WALLET = 'wallet',
  DOVI = 'dovi',
}
