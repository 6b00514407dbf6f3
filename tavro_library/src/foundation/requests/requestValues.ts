/** The state of a request, as a logic unit keeps it. */
export enum RequestStatusEnum {
  Waiting = 'waiting',
  InProgress = 'inprogress',
  Success = 'success',
  Error = 'error',
}

/** What logic units raise when a step can't go on; the first also stands for "no answer came". */
export enum ErrorCodeEnum {
  UNEXPECTED_ERROR = 'An unexpected error has ocurred.',
  MANDATORY_DATA = 'Mandatory data not available.',
  INVALID_DATA = 'Invalid data',
  OUT_OF_STOCK = 'Out of stock',
}
