export enum ManageAccountCategoriesEnum {
  NUMBERS = 'numbers',
  ROLES = 'roles',
}

export enum ManageAccountEnum {
  REMOVE_NUMBER = 'remove_number',
  TRANSFER_NUMBER = 'transfer_number_to_new_account',
  MOVE_NUMBER = 'move_number_to_other_account',
  ADD_NUMBER = 'add_number',
  CHANGE_ROLE_ADMIN = 'change_role_to_admin',
  MORE_OPTIONS = 'moreOptions',
}

/** Errors of account changes that have texts of their own. */
export enum ManageAccountErrorCodeEnum {
  INVALID_TAVRO_NUMBER = 'ACM-E010',
  MAX_SUBSCRIPTIONS_REACHED = 'ACM-E003',
  DESTINATION_SAME_ACCOUNT = 'ACM-E011',
  ONLY_ACTIVE_SUBSCRIPTION = 'ACM-E012',
  INVALID_STATUS_ACCOUNT = 'ACM-E002',
  INSUFFICIENT_ACCOUNT_SUBSCRIPTIONS = 'ACM-E013',
  OFFERED_TO_NEW_OWNER = 'ACM-E014',
}

export enum TransferAccountTargetTypeEnum {
  EXISTING = 'existing',
  NEW = 'new',
}

/** Service identifiers of the balances that lines can share. */
export enum ManageBalanceOptionsId {
  ACCOUNT_BALANCE = 'SRV110005158',
  PAYG_LOCAL = 'SRV1004138',
  PAYG_ROAMING = 'SRV1004140',
}

/** Outcome of a change to a shared balance or plan. */
export enum ActionFeedbackTypeEnum {
  SUCCESS = 'success',
  ERROR = 'error',
}
