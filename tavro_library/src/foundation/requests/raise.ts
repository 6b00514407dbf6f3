import { ErrorCodeEnum } from './requestValues';

/** Ends a step that can't go on. Also stands where a value is wanted: `lines ?? raise()`. */
export function raise(code = ErrorCodeEnum.UNEXPECTED_ERROR): never {
  throw new Error(code);
}
