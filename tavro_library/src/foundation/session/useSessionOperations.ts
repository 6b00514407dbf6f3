/*
 * Joins the account session, the first-generation login and the refreshing of lines into one
 * object for screens. `useLogin` runs the login by the rules in `FIRST_GENERATION`, and its two
 * requests supply the statuses and errors returned here. Changes to the session go through the
 * shared store, while the refresh status is local to each use of the hook.
 */
import { useState } from 'react';
import { isOtpFormatValid } from '../helpers/oneTimeCodes';
import { isValidMobileNumber } from '../helpers/phoneNumbers';
import { ErrorCodeEnum, RequestStatusEnum } from '../requests/requestValues';
import { createSessionByFlags } from './createSession';
import { registerDevice } from './deviceRegistration';
import { findCreateErrorCode, findSubmitErrorCode, getLoginErrorMessages } from './loginErrors';
import { refreshLines } from './refreshLines';
import {
  getSession,
  resetForcedLogout,
  selectAccountOrSubscription,
  setSession,
  updateUserAccountRole,
} from './sessionStore';
import { signOut } from './signOut';
import { useAccountSession } from './useAccountSession';
import { type LoginGeneration, useLogin } from './useLogin';
import type { SessionProviderRoleEnum, SSOStatusEnum } from './userSession';

const FIRST_GENERATION: LoginGeneration = {
  acceptsNumber: (msisdn, { enableSaudiNumbersRestriction }) =>
    isValidMobileNumber(msisdn, enableSaudiNumbersRestriction),
  acceptsCode: isOtpFormatValid,
  createSession: createSessionByFlags,
  // Only a missing message gives way to the general code; an empty one is kept.
  getSubmissionFailure: (error) => error?.errorMessage ?? ErrorCodeEnum.UNEXPECTED_ERROR,
  reportsFailedSession: false,
};

/** The session with all that screens do with it, and the first generation of the login. */
export function useSessionOperations() {
  const accountSession = useAccountSession();
  const { codeRequest, codeSubmission, requestCode, submitCode, finishLogin, resetLoginStatus } =
    useLogin(FIRST_GENERATION);
  const [refreshSubscriptionsStatus, setRefreshStatus] = useState(RequestStatusEnum.Waiting);

  // Worked out anew at each render from the errors that `useLogin` holds, so the codes and the
  // messages made of them can't drift apart.
  const errorCodeLogin = findCreateErrorCode(codeRequest.error);
  const errorCodeOtp = findSubmitErrorCode(codeSubmission.error);

  return {
    ...accountSession,

    otpCreateStatus: codeRequest.status,
    otpSubmitStatus: codeSubmission.status,
    refreshSubscriptionsStatus,
    errorCodeLogin,
    errorCodeOtp,
    loginErrorMessages: getLoginErrorMessages({ errorCodeLogin, errorCodeOtp }),

    // The wrapper keeps whatever `requestCode` passes on from reaching `onCodeSent`, which takes
    // no arguments.
    generateTemporaryToken: (msisdn: string, onCodeSent?: () => void) =>
      requestCode(msisdn, () => onCodeSent?.()),
    authenticateUserByOTP: submitCode,
    finishLogin,
    clearUserSession: signOut,
    resetLoginStatus,
    updateUserAccountRole,
    selectAccountOrSubscription,
    clearForcedLogout: resetForcedLogout,
    setDeviceInfo: registerDevice,

    // Reads the store at the moment of the call, so that changes made since the last render aren't
    // overwritten with older values.
    updateSessionSSOStatus: (SSOStatus: SSOStatusEnum, role: SessionProviderRoleEnum) =>
      setSession({ ...getSession(), SSOStatus, role }),

    /** Fetches the lines again, with the role that the user has or is about to get. */
    async refreshSessionSubscriptions(role?: SessionProviderRoleEnum) {
      // A failure ends in the status and not in a rejection: whoever awaits this must read
      // `refreshSubscriptionsStatus` to learn how it went.
      setRefreshStatus(RequestStatusEnum.InProgress);
      try {
        await refreshLines(role);
        setRefreshStatus(RequestStatusEnum.Success);
      } catch {
        setRefreshStatus(RequestStatusEnum.Error);
      }
    },
  };
}
