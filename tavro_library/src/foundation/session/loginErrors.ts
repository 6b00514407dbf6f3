/*
 * Turns a refused code request or a refused code into a translated subtitle and action title. The
 * two finders look an API error's code up among those with texts of their own; the message
 * function maps such a code to translation keys and translates them on each call. A code in
 * neither table ends at the general texts.
 */
import { getConfigs } from '../configuration/configs';
import type { ApiError } from '../requests/apiResponse';
import { findEnumValue } from '../values/findEnumValue';

/** Refusals of a code request that have texts of their own. */
export enum OtpCreateErrorCodesEnum {
  /** The number uses the guest programme. */
  MSISDN_BAU = '403',
  /** The number is none of the operator's. */
  MSISDN_UNKNOWN = '404',
}

/** Refusals of a code that have texts of their own. */
export enum OtpSubmitErrorCodesEnum {
  OTP_INVALID = '400',
}

/**
 * The enum holds strings while an error may carry a number, so 403 is looked up as '403'.
 */
export const findCreateErrorCode = (error?: ApiError) =>
  findEnumValue(OtpCreateErrorCodesEnum, error?.errorCode?.toString());

export const findSubmitErrorCode = (error?: ApiError) =>
  findEnumValue(OtpSubmitErrorCodesEnum, error?.errorCode?.toString());

export interface ErrorTexts {
  subtitle: string;
  actionTitle: string;
}

/**
 * Typed over the whole enum, so a new code without texts here doesn't compile.
 */
const createErrorTexts: Readonly<Record<OtpCreateErrorCodesEnum, ErrorTexts>> = {
  [OtpCreateErrorCodesEnum.MSISDN_BAU]: {
    subtitle: 'login.errors.403.subtitle',
    actionTitle: 'login.errors.403.actionTitle',
  },
  [OtpCreateErrorCodesEnum.MSISDN_UNKNOWN]: {
    subtitle: 'login.errors.404.subtitle',
    actionTitle: 'login.errors.404.actionTitle',
  },
};

const submitErrorTexts: Readonly<Record<OtpSubmitErrorCodesEnum, ErrorTexts>> = {
  [OtpSubmitErrorCodesEnum.OTP_INVALID]: {
    subtitle: 'login.errors.otp.400.subtitle',
    actionTitle: 'login.errors.otp.400.actionTitle',
  },
};

const OTHER_ERROR_TEXTS: ErrorTexts = {
  subtitle: 'error.register.getAccount.subTitle',
  actionTitle: 'error.card.label',
};

export function getLoginErrorMessages({
  errorCodeLogin,
  errorCodeOtp,
}: {
  errorCodeLogin?: OtpCreateErrorCodesEnum;
  errorCodeOtp?: OtpSubmitErrorCodesEnum;
}): ErrorTexts {
  // The code request is asked first and wins when both codes are given: '404' with '400' shows the
  // texts of 404.
  const { translate } = getConfigs();
  const { subtitle, actionTitle } =
    (errorCodeLogin && createErrorTexts[errorCodeLogin]) ??
    (errorCodeOtp && submitErrorTexts[errorCodeOtp]) ??
    OTHER_ERROR_TEXTS;
  return { subtitle: translate(subtitle), actionTitle: translate(actionTitle) };
}
