import { useState } from 'react';
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { isOtpFormatValid } from '../helpers/oneTimeCodes';
import { isValidMobileNumber } from '../helpers/phoneNumbers';
import { ErrorCodeEnum, RequestStatusEnum } from '../requests/requestValues';
import { fetchAccountSubscriptions, mapTokenSubscriptions } from './accountLines';
import { buildAccountDataList, isCountableSIM } from './accountPicker';
import { createSessionByFlags } from './createSession';
import { registerDevice } from './deviceRegistration';
import { findCreateErrorCode, findSubmitErrorCode, getLoginErrorMessages } from './loginErrors';
import { followRequestUser } from './requestTokens';
import { findSelectedLine } from './selectedLine';
import { useSession } from './sessionContext';
import {
  getSession,
  resetForcedLogout,
  selectAccountOrSubscription,
  setSession,
  updateUserAccountRole,
} from './sessionStore';
import { signOut } from './signOut';
import { decodeJwtPayload } from './tokenClaims';
import { type LoginGeneration, useLogin } from './useLogin';
import { SessionProviderRoleEnum, type SSOStatusEnum } from './userSession';

const FIRST_GENERATION: LoginGeneration = {
  acceptsNumber: (msisdn, { enableSaudiNumbersRestriction }) =>
    isValidMobileNumber(msisdn, enableSaudiNumbersRestriction),
  acceptsCode: isOtpFormatValid,
  createSession: createSessionByFlags,
  getSubmissionFailure: (error) => error?.errorMessage ?? ErrorCodeEnum.UNEXPECTED_ERROR,
  reportsFailedSession: false,
};

/** Gives the session the lines that its account has now, as the role may see them. */
async function refreshLines(role: SessionProviderRoleEnum) {
  const isSameUser = followRequestUser();
  const { accountId, msisdn, requestsToken } = getSession();
  const accountLines = await fetchAccountSubscriptions(accountId);
  const lines = mapTokenSubscriptions(decodeJwtPayload(requestsToken.token), accountLines);
  const ownLine = lines.find((line) => line.msisdn === msisdn);
  const seesOwnLineOnly = ownLine && role !== SessionProviderRoleEnum.ADMIN;
  if (isSameUser())
    setSession({ ...getSession(), accountSubscriptions: seesOwnLineOnly ? [ownLine] : lines });
}

/** The session with all that screens do with it, and the first generation of the login. */
export function useSessionOperations() {
  const { session, sessionMsisdn } = useSession();
  const { enableUserAccountOption, enableNumberSuspensionADM } = useFeatureTogglesContext();
  const { codeRequest, codeSubmission, requestCode, submitCode, finishLogin, resetLoginStatus } =
    useLogin(FIRST_GENERATION);
  const [refreshSubscriptionsStatus, setRefreshStatus] = useState(RequestStatusEnum.Waiting);

  const errorCodeLogin = findCreateErrorCode(codeRequest.error);
  const errorCodeOtp = findSubmitErrorCode(codeSubmission.error);

  return {
    session,
    sessionMsisdn,
    selectedSessionSubscription: findSelectedLine(session),
    accountDataList: buildAccountDataList(session, enableUserAccountOption),
    countableSimsUnderAccount: session.accountSubscriptions.filter((line) =>
      isCountableSIM(line, enableNumberSuspensionADM),
    ).length,

    otpCreateStatus: codeRequest.status,
    otpSubmitStatus: codeSubmission.status,
    refreshSubscriptionsStatus,
    errorCodeLogin,
    errorCodeOtp,
    loginErrorMessages: getLoginErrorMessages({ errorCodeLogin, errorCodeOtp }),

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

    updateSessionSSOStatus: (SSOStatus: SSOStatusEnum, role: SessionProviderRoleEnum) =>
      setSession({ ...getSession(), SSOStatus, role }),

    /** Fetches the lines again, with the role that the user has or is about to get. */
    async refreshSessionSubscriptions(role = getSession().role) {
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
