/** Why a reactivation is refused. */
export enum ReactivationErrorCodeEnum {
  NATIONAL_ID_DOES_NOT_MATCH_REQUEST = 'SUM-019',
}

/** Why a number can't come back. */
export enum ReactivationValidationErrorCodeEnum {
  INVALID_MSISDN_STATUS = 'APIM-40000',
  OPEN_ORDERS = 'APIM-40003',
  PENDING_REACTIVATION_ORDERS = 'APIM-40004',
}

/** The reasons that agents are warned of. */
export enum ReactivationReasonCodeEnum {
  TERMINATED_BY_EXECUTIVE_OFFICER = 'rr07',
}
