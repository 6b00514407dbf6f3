/**
 * Declares the fixed values that name a profile's parts, its documents, the message media and the
 * actions on them. It has no logic.
 */
export enum ProfileCategoriesEnum {
  DETAILS = 'details',
  ADDRESSES = 'addresses',
  SOCIAL = 'social',
  DOCUMENTS = 'documents',
  COMMUNICATION_PREFERENCES = 'communicationPreferences',
}

/**
 * Numbered from 0, so TEXT is falsy: a plain truth test would take it for a missing type.
 */
export enum ProfileCategoryContentTypeEnum {
  TEXT = 0,
  DATE = 1,
  EMAIL = 2,
  ADDRESS = 3,
  CONTRACT = 4,
  ACTIVATION_CODE = 5,
  INVOICE = 6,
}

/** Document types, in the letter case of the document service. */
export enum DocumentTypeEnum {
  INVOICE = 'INVOICE',
  CONTRACT = 'Contract',
  CONTRACT_ACTIVATION = 'ContractActivation',
  QRCODE = 'QRCODE',
  DEVICE = 'DEVICE',
}

export enum MediumTypeEnum {
  SMS = 'sms',
  EMAIL = 'email',
  PUSH = 'push',
  TWITTER = 'twitter',
  WHATSAPP = 'whatsapp',
}

export enum CommunicationPreferencesActionsEnum {
  CONNECT = 'connect',
  DISCONNECT = 'disconnect',
  UPDATE_PREFERENCES = 'updatePreferences',
}

export enum CommunicationPreferencesActionStatusEnum {
  SUCCESS = 'success',
  ERROR = 'error',
}
