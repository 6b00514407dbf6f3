/** Kind of a catalogue product's content. */
export enum ContentTypeEnum {
  PLAN = 'plans',
  SIM_PLANS = 'sim-plans',
  CARDSNCODES = 'card-codes',
  REWARDS = 'rewards',
  ADDON = 'addons',
  SUBSCRIPTIONS = 'subscriptions',
  DEVICE = 'devices',
}

/** Whether an offer is for the whole account or for one line. */
export enum ProvisioningTypeEnum {
  ACCOUNT = 'ACCOUNT',
  SUBSCRIPTION = 'SUBSCRIPTION',
}

export enum SubscriptionTypeEnum {
  Plan = 'plan',
}

/** How a product's variants are offered. */
export enum ProductVariantRepresentationType {
  Normal = 'NORMAL',
  ColorPicker = 'COLOR_PICKER',
}

export enum ProductVariantType {
  DeviceCapacity = 'CAPACITY',
  DeviceColor = 'COLOR',
  SimComboSimType = 'SIM_TYPE',
}

/** The plan lists for a physical SIM and for an eSIM. */
export enum PlanListTypeEnum {
  SIM = 'SIM',
  ESIM = 'ESIM',
}

/** Renditions of a content picture. */
export enum AssetRenditionEnum {
  THUMBNAIL_SMALL = 'THUMBNAIL_SMALL',
  THUMBNAIL_MEDIUM = 'THUMBNAIL_MEDIUM',
  WEB = 'WEB',
  ORIGINAL = 'ORIGINAL',
  THUMBNAIL_BIG = 'THUMBNAIL_BIG',
}
