import type { ApiError } from '../requests/apiResponse';
import { RequestStatusEnum, ErrorCodeEnum } from '../requests/requestValues';
import { createSessionFromTokenV2 } from './createSession';
import { findCreateErrorCode, getLoginErrorMessages, OtpCreateErrorCodesEnum } from './loginErrors';
import { type OtpErrorInfo, type ShowToast, toOtpErrorNotice } from './otpErrors';
import { signOut } from './signOut';
import { type LoginGeneration, useLogin } from './useLogin';

const SECOND_GENERATION: LoginGeneration = {
  acceptsNumber: () => true,
  acceptsCode: () => true,
  createSession: (_flags, requestsToken, msisdn) =>
    createSessionFromTokenV2({ requestsToken, msisdn, isTvr3690Enabled: true }),
  getRequestFailure: (error) => error?.errorMessage ?? '',
  getSubmissionFailure: () => ErrorCodeEnum.UNEXPECTED_ERROR,
  reportsFailedSession: true,
};

/** Without a reason of its own it would read as that of a wrong code, and none was sent. */
function describeRequestError(error: ApiError): OtpErrorInfo {
  if (error.errorReference) return error;
  const { subtitle, actionTitle } = getLoginErrorMessages({
    errorCodeLogin: findCreateErrorCode(error),
  });
  return { ...error, customTitle: actionTitle, customDescription: subtitle };
}

/** The second generation of the login. Its screens check the number and the code themselves. */
export function useSessionOperationsV2({
  showToastErrorCallback,
}: { showToastErrorCallback?: ShowToast } = {}) {
  const { codeRequest, codeSubmission, requestCode, submitCode, finishLogin, resetLoginStatus } =
    useLogin(SECOND_GENERATION, showToastErrorCallback);

  const errorCode = findCreateErrorCode(codeRequest.error);
  const otpError = codeRequest.error
    ? describeRequestError(codeRequest.error)
    : codeSubmission.error;

  return {
    createUserOtp: requestCode,
    authenticateUserByOtp: submitCode,
    finishLogin,
    logout: signOut,
    resetLoginStatus,
    otpExpiresInSeconds: codeRequest.otpExpiresIn,
    /** Why no code was sent, when the screen has a text of its own for it. */
    loginError: errorCode && {
      errorCode,
      status: RequestStatusEnum.Error,
      isGuestBauError: errorCode === OtpCreateErrorCodesEnum.MSISDN_BAU,
      ...getLoginErrorMessages({ errorCodeLogin: errorCode }),
    },
    otpError: otpError && toOtpErrorNotice(otpError),
  };
}
