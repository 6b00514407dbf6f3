import { type ApiError, type ApiResponse, ResponseStatusEnum } from './apiResponse';
import { RequestStatusEnum } from './requestValues';

/** A request that a screen follows, with what the back end said against it. */
export interface RequestState {
  status: RequestStatusEnum;
  error?: ApiError;
  /** It was to change something, and whether that happened can't be told yet. */
  isUnclear?: boolean;
}

export const WAITING: RequestState = { status: RequestStatusEnum.Waiting };
export const IN_PROGRESS: RequestState = { status: RequestStatusEnum.InProgress };
export const SUCCESS: RequestState = { status: RequestStatusEnum.Success };
export const FAILED: RequestState = { status: RequestStatusEnum.Error };
export const UNCLEAR: RequestState = { ...FAILED, isUnclear: true };

export const toFailure = (response: ApiResponse): RequestState =>
  response.status === ResponseStatusEnum.ERROR ? { ...FAILED, error: response.error } : FAILED;
