/** How far an approval in the government's app is. */
export enum NafathAuthStatus {
  WAITING = 'waiting',
  /** The number to choose in the app is known. */
  IN_PROGRESS = 'in_progress',
  SUCCESS = 'success',
  EXPIRED = 'expired',
  AUTH_FAILED = 'auth_failed',
  NO_RESPONSE = 'no_response',
  /** The order to deliver doesn't wait for an approval. */
  AUTH_REQUEST_ORDER_ERROR = 'auth_request_order_error',
  AUTH_REQUEST_FAILED = 'auth_request_failed',
}

/** What the person approves, as the government's register names it. */
export enum NafathServiceNameEnum {
  /** A new number. */
  ISSUE_NEW_MOBILE_INDIVIDUAL = 'IssueNewMobileIndividual',
  /** A new SIM for a number that stays within the group. */
  ISSUE_NEW_SIM_INDIVIDUAL = 'IssueNewSimIndividual',
  /** A number that comes from another operator. */
  TRANSFER_MOBILE_OWNERSHIP_BETWEEN_NETWORKS = 'TransferMobileOwnershipBetweenNetworks',
}
