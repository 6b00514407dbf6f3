import { ErrorCodeEnum } from './requestValues';

/** Ends a step that can't go on. Also stands where a value is wanted: `lines ?? raise()`. */
export function raise(code = ErrorCodeEnum.UNEXPECTED_ERROR): never {
  throw new Error(code);
}

/** Whether a step ended since a call has failed, and not since its data say otherwise. */
export const isUnanswered = (error: unknown) =>
  error instanceof Error && error.message === ErrorCodeEnum.UNEXPECTED_ERROR;
