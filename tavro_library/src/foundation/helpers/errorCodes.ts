import { ESimActivationErrorCodeEnum } from '../values/activation';
import { findEnumValue } from '../values/findEnumValue';
import {
  CustomerValidationErrorCodeEnum,
  IdentityVerificationErrorCodeEnum,
} from '../values/internal/identity';

export const toESimActivationErrorCode = (code?: string) =>
  findEnumValue(ESimActivationErrorCodeEnum, code);

export const toIdentityValidationErrorCode = (code?: string) =>
  findEnumValue(CustomerValidationErrorCodeEnum, code);

/** Whether the number isn't registered to that identity. One service says so by number. */
export const isIdentityMismatchError = (code?: string | number) =>
  code === IdentityVerificationErrorCodeEnum.NUMBER_DID_NOT_MATCH || code === 'SUM-019';
