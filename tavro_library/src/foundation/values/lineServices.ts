/** A line's further options: call control, light or full, and transfer of ownership. */
export enum MoreOptionActionEnum {
  CONTROL_LITE = 'controlLite',
  CONTROL = 'control',
  TOO = 'transferOfOwnership',
}

export enum MoreOptionsStatusEnum {
  NOT_DEFINED = 'notDefined',
  SUBSCRIBED = 'subscribed',
  IN_PROGRESS = 'inProgress',
}

export enum CorvelActionsType {
  SWITCH = 'switch',
  DESCRIPTION = 'description',
}

export enum ProductActionEnum {
  INTERNATIONAL_CALLS = 'internationalCalls',
  INTERNATIONAL_SMS = 'internationalSMS',
  BLOCK_ALL_OPTIONS = 'blockAll',
  CORVEL_DESCRIPTION = 'corvelDescription',
  CORVEL_MANAGE = 'corvelManage',
}

export enum ServiceActionEnum {
  MANAGE = 'manage',
  UNSUBSCRIBE = 'unsubscribe',
}

/** The two lists of the call control. */
export enum ServiceManagementTabEnum {
  BLACKLIST = 'blacklist',
  WHITELIST = 'whitelist',
}

export enum ServiceManagementActionIconsEnum {
  FLAG = 'flag',
  FORBIDDEN = 'forbidden',
}

export enum ServiceManagementActionEnum {
  ENABLE_BLACKLIST = 'enable-blacklist',
  ENABLE_BLACKLIST_SMS = 'enable-blacklist-sms',
  ENABLE_WHITELIST = 'enable-whitelist',
}

export enum ServiceManagementBlockingTypeEnum {
  CALLS = 'calls',
  SMS = 'sms',
}

export enum ManagementServiceListItemType {
  NUMBER = 'number',
  COUNTRY = 'country',
}

/** Kind of entry that is being added to a list. */
export enum ServiceManagemenEnabledActionEnum {
  COUNTRY = 'country',
  NUMBER = 'number',
}

/** By which a plan is bought for a line that comes from another owner, or comes back. */
export const OWNER_TRANSFER_PRODUCT = 'SRV1110005546';
export const REACTIVATION_PRODUCT = 'SRV1110007066';

export const LINE_FEES: readonly string[] = [OWNER_TRANSFER_PRODUCT, REACTIVATION_PRODUCT];
