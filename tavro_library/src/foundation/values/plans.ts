/** Category of an account product: the first and third are plans, the others extras. */
export enum CategoryEnum {
  plan = 'PLAN',
  addon = 'ALLOWANCE_ADDON',
  byop = 'BYOP',
  cardsncodes = 'CARDSNCODES',
  rewards = 'REWARDCOUPON',
}

/** Status of a line. The same digits mean other states in `AccountProductServerStatusEnum`. */
export enum ProductStatus {
  ACTIVE = '1',
  PRE_ACTIVE = '2',
  OG_BARED = '3',
  FULL_BARED = '4',
  TERMINATED = '5',
  VOLUNTARY_FULL_BARED = '6',
  VOLUNTARY_OG_BARED = '7',
}

/** Status of a plan. The same digits mean other states in `ProductStatus`. */
export enum AccountProductServerStatusEnum {
  ACTIVE = '1',
  IN_CANCELLATION = '2',
  INACTIVE = '3',
  SUSPENDED = '4',
  PRE_ACTIVE = '5',
  GRACE = '6',
  RECOVERABLE = '7',
  SUSPENDED_GRACE = '8',
  SUSPENDED_RECOVERABLE = '9',
  SUSPENDED_PRE_ACTIVE = '10',
}

export enum PlanLifecycleStatusEnum {
  NOT_AVAILABLE = 'NOT_AVAILABLE',
  AVAILABLE = 'AVAILABLE',
}

/** Status of a special-offer product. */
export enum SdfProductStatusEnum {
  ACTIVE = 'active',
  INACTIVE = 'inactive',
}

/** The "@type" of a product in sharing and bucket requests. */
export enum ProductTypeServerEnum {
  SUBSCRIPTION = 'subscription',
  ALLOWANCE = 'allowance',
}

export enum RelatedEntitiesTypeEnum {
  allowance = 'allowance',
  subscription = 'subscription',
}

export enum ActionButtonIdEnum {
  AutoRenew = 'autoRenew',
  Pause = 'pause',
  Play = 'play',
  SharePlan = 'sharePlan',
  RenewNow = 'renewNow',
  ExtendPlan = 'extendPlan',
  SendBenefits = 'sendBenefits',
  UpgradeDowngrade = 'upgradeDowngrade',
  BuyAgain = 'buyAgain',
  Details = 'details',
}

export enum ActionComponentTypesEnum {
  Switch = 'Switch',
  RoundButton = 'RoundButton',
  ActionButton = 'ActionButton',
}

export enum BalanceCardTypeEnum {
  Extra = 'extra',
  Used = 'used',
  Sent = 'sent',
}

/** Asks for the account's shared buckets or for those of one line. */
export enum AccountBucketsFilterEnum {
  ACCOUNT = 'groupSubscription',
  SUBCRIPTION = 'subscription',
}

/** The "@type" of a bucket. */
export enum BucketTypeServerEnum {
  ACCOUNT_BALANCE = 'wallet',
  PAYG_LOCAL = 'paygo-local',
  PAYG_ROAMING = 'paygo-roaming',
  SHARE_OFFER = 'sharing-offer',
}
