import { ErrorCodeEnum } from './requestValues';

export enum ResponseStatusEnum {
  SUCCESS = 'success',
  ERROR = 'error',
}

/** The statuses that callers tell apart. */
export enum HttpStatusCodeEnum {
  NO_CONTENT = 204,
  BAD_REQUEST = 400,
  UNAUTHORIZED = 401,
  FORBIDDEN = 403,
  NOT_FOUND = 404,
  CONFLICT = 409,
  UNPROCESSABLE = 422,
}

/** Names in lower case. */
export type ResponseHeaders = Record<string, string>;

/** What the back end says of a failure. Each service fills some of it. */
export interface ApiError {
  errorCode?: string | number;
  errorMessage?: string;
  description?: string;
  referenceError?: string;
  errorReference?: string;
  remainingAttempts?: number | string;
  lockPeriod?: number | string;
  nativeCode?: string | number;
}

export interface ApiSuccess<Data> {
  status: ResponseStatusEnum.SUCCESS;
  statusCode: number;
  data: Data;
  headers: ResponseHeaders;
}

export interface ApiFailure {
  status: ResponseStatusEnum.ERROR;
  /** Absent when no answer came. */
  statusCode?: number;
  headers?: ResponseHeaders;
  error: ApiError;
}

export type ApiResponse<Data = unknown> = ApiSuccess<Data> | ApiFailure;

/** Whether the back end has answered, and says no. */
export const isRefused = (response: ApiResponse) =>
  response.status === ResponseStatusEnum.ERROR &&
  response.statusCode !== undefined &&
  response.statusCode < 500 &&
  response.error.errorCode !== ErrorCodeEnum.UNEXPECTED_ERROR;

export async function unwrapResponse<Data>(
  pending: Promise<ApiResponse<Data>>,
): Promise<{ data: Data; error: null } | { data: null; error: unknown }> {
  try {
    const response = await pending;
    return response.status === ResponseStatusEnum.SUCCESS
      ? { data: response.data, error: null }
      : { data: null, error: response.error };
  } catch (error) {
    return { data: null, error };
  }
}
