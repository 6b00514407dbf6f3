/** Keys of the context in which offers are asked for. */
export enum OfferContextKeyEnum {
  CUSTOMER_TYPE = 'CUSTOMER_TYPE',
  CAMPAIGN_SEGMENT = 'CAMPAIGN_SEGMENT',
  REWARD_ID = 'REWARD_ID',
  PRICING_MODEL = 'PRICING_MODEL',
  CARE_COMPENSATION = 'IS_CARE_COMPENSATION',
  SELF_ACTIVATION = 'SELF_ACTIVATION',
}

/** What an offer is read together with. */
export enum OfferExpandEnum {
  ALLOWANCE = 'allowance',
  BUNDLED_PRODUCT_OFFERING = 'bundledProductOffering',
}

/** Offers paid in riyals, and offers paid in loyalty points. */
export enum PricingModelEnum {
  MONETARY = 'MONETARY',
  LOYALTY = 'LOYALTY',
}

/** Products of the whole account, and products of one line. */
export enum ProductOfferTypeEnum {
  GROUP_OFFER = 'groupOffer',
  SUBSCRIPTION_OFFER = 'subscriptionOffer',
}

/** Says what an offer is for, and what a part of a bundle is. */
export enum ProductTagEnum {
  /** An allowance that is part of the plan. */
  IN_PLAN = 'INPLAN',
  /** A plan that the customer puts together. */
  BYOP = 'BYOP',
  SIM_SWAP = 'SWAPSIMBNDL',
  ESIM_SWAP = 'SWAPESIMBNDL',
  SIM_BUNDLE = 'SIMBUNDLE',
  ESIM = 'ESIM',
  SIM_CARD = 'SIMCARD',
  SHIPPING = 'shipping',
}

/** The parts of bundles that come in variants. */
export enum BundleOfferingCategoryEnum {
  SIMCARD = 'SIMCARD',
  DEVICE = 'MOBILEDEVICE',
}
