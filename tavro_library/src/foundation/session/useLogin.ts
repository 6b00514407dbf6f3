import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsEventNamesEnum } from '../analytics/eventNames';
import { useAnalytics } from '../analytics/useAnalytics';
import type { FeatureFlags } from '../flags/featureFlags';
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { useFeedbackOperations } from '../holders/feedback';
import { useLoadingCallbacks } from '../holders/useLoadingCallbacks';
import { useLiveState } from '../useLiveState';
import { useOneAtATime } from '../useOneAtATime';
import { type ApiError, ResponseStatusEnum } from '../requests/apiResponse';
import { raise } from '../requests/raise';
import {
  FAILED,
  IN_PROGRESS,
  type RequestState,
  SUCCESS,
  toFailure,
  WAITING,
} from '../requests/requestState';
import { ErrorCodeEnum, RequestStatusEnum } from '../requests/requestValues';
import { requestLoginOtp, submitImplicitLoginOtp, submitLoginOtp } from './authentication';
import { createSessionWithTokens } from './createSessionWithTokens';
import { type ShowToast, showOtpErrorToast, toOtpExpirySeconds } from './otpErrors';
import { writeRememberedSession } from './rememberedSession';
import type { RequestTokens } from './requestTokens';
import { setSessionInStorage } from './sessionStorage';
import { getSession, setSession, setTemporaryToken } from './sessionStore';
import { finishSignOut, leaveSession, takePhone } from './signOut';
import { emptyUserSession, isUserRegistered, type UserSession } from './userSession';

/** What the two generations of the login do differently. */
export interface LoginGeneration {
  acceptsNumber: (msisdn: string, flags: FeatureFlags) => boolean;
  acceptsCode: (otp: string) => boolean;
  createSession: (
    flags: FeatureFlags,
    tokens: RequestTokens,
    msisdn: string,
  ) => Promise<UserSession>;
  /** Why a code was not sent, for the analytics; without it they learn nothing of it. */
  getRequestFailure?: (error?: ApiError) => string;
  /** Why a code was refused, for the analytics. */
  getSubmissionFailure: (error?: ApiError) => string;
  /** Whether the screen is told when the code was right and yet no session came of it. */
  reportsFailedSession: boolean;
}

export interface LoginCredentials {
  otp: string;
  msisdn: string;
  /** Signs in during a checkout, which has had the code checked already. */
  otpTransactionId?: string;
  onSuccess?: (isRegistered: boolean) => void;
  onError?: () => void;
}

interface CodeRequestState extends RequestState {
  /** Lifetime of the code in seconds. */
  otpExpiresIn?: number;
}

/** Everything else is done before: the session may take the screen away. */
function replaceSession(session: UserSession) {
  // Whoever had the phone before is remembered no longer, also where the next user isn't yet.
  writeRememberedSession(() => setSessionInStorage());
  setSession(session);
}

function submit({ otp, msisdn, otpTransactionId }: LoginCredentials) {
  const { temporaryToken } = getSession();
  return takePhone((device) =>
    otpTransactionId
      ? submitImplicitLoginOtp(msisdn, otpTransactionId, device)
      : submitLoginOtp(otp, temporaryToken, device),
  );
}

/** A code that was right. It can't be sent again, but what it has brought is still good. */
interface AcceptedCode {
  credentials: LoginCredentials;
  tokens: RequestTokens;
}

/** The login by one-time code, behind the hooks of both generations. */
export function useLogin(generation: LoginGeneration, showToast?: ShowToast) {
  const flags = useFeatureTogglesContext();
  const { logEvent, logLogin } = useAnalytics();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [codeRequest, setCodeRequest] = useState<CodeRequestState>(WAITING);
  const [codeSubmission, setCodeSubmission] = useState(WAITING);
  const accepted = useLiveState<{ code: AcceptedCode | undefined }>(() => ({ code: undefined }));
  const setAcceptedCode = (code?: AcceptedCode) => accepted.change({ code });
  const oneCodeRequest = useOneAtATime();
  /** What comes of a sign-in that was left, or begun anew, signs nobody in. */
  const oneSignIn = useOneAtATime();

  const isLoading = [codeRequest, codeSubmission].some(
    ({ status }) => status === RequestStatusEnum.InProgress,
  );
  useLoadingCallbacks(isLoading, { onLoadingStart: showLoading, onLoadingDone: hideLoading });

  const logFailure = (reason: string) => logEvent(AnalyticsEventNamesEnum.LOGIN_FAILED, { reason });

  /** Nobody goes on with it: a checkout's tokens stay with its purchase. */
  const forgetAcceptedCode = () => {
    const { code } = accepted.getState();
    if (code && !code.credentials.otpTransactionId) leaveSession(code.tokens);
    setAcceptedCode();
  };
  const leaveScreen = useEffectEvent(forgetAcceptedCode);
  useEffect(() => () => leaveScreen(), []);

  const fail = ({ otpTransactionId, onError }: LoginCredentials, error?: ApiError) => {
    // A sign-in during a checkout is no login to the analytics.
    if (!otpTransactionId) logFailure(generation.getSubmissionFailure(error));
    setCodeSubmission({ ...FAILED, error });
    if (error || generation.reportsFailedSession) onError?.();
    showOtpErrorToast(error, showToast);
  };

  const openSession = async (code: AcceptedCode, isOpen: () => boolean) => {
    const { credentials, tokens } = code;
    const { msisdn, otpTransactionId, onSuccess } = credentials;
    setCodeSubmission(IN_PROGRESS);
    let session: UserSession;
    try {
      session = await createSessionWithTokens(
        tokens,
        async () => {
          const created = await generation.createSession(flags, tokens, msisdn);
          return isOpen() ? created : raise();
        },
        { keepsTokens: () => isOpen() && Boolean(otpTransactionId) },
      );
    } catch {
      if (!isOpen()) {
        leaveSession(tokens);
        return;
      }
      setAcceptedCode(code);
      // A checkout goes on with the tokens of another number than the session's.
      if (otpTransactionId && getSession().isUserAuthenticated) replaceSession(emptyUserSession);
      fail(credentials);
      return;
    }
    setAcceptedCode();
    replaceSession(session);
    if (!otpTransactionId)
      logLogin({ login_method: 'phone_number', used_pass_code: false }, session);
    setCodeSubmission(SUCCESS);
    onSuccess?.(isUserRegistered(session.SSOStatus));
  };

  const { code } = accepted.state;
  return {
    codeRequest,
    codeSubmission,

    requestCode: (msisdn: string, onCodeSent?: (lifetime: number) => void) =>
      oneCodeRequest(async (isNewest) => {
        oneSignIn.leave();
        setCodeSubmission(WAITING);
        forgetAcceptedCode();
        if (!generation.acceptsNumber(msisdn, flags)) {
          setCodeRequest(FAILED);
          return;
        }
        setCodeRequest(IN_PROGRESS);
        void finishSignOut();
        const response = await requestLoginOtp(msisdn);
        if (!isNewest()) return;

        if (response.status === ResponseStatusEnum.ERROR) {
          setCodeRequest(toFailure(response));
          if (generation.getRequestFailure)
            logFailure(generation.getRequestFailure(response.error));
          return;
        }
        const otpExpiresIn = toOtpExpirySeconds(response.data.otpExpiresIn);
        setTemporaryToken(response.data.temporaryToken);
        setCodeRequest({ ...SUCCESS, otpExpiresIn });
        try {
          onCodeSent?.(otpExpiresIn);
        } catch (error) {
          setCodeRequest(FAILED);
          logFailure(error instanceof Error ? error.message : ErrorCodeEnum.UNEXPECTED_ERROR);
        }
      }, msisdn),

    submitCode: (credentials: LoginCredentials) =>
      oneSignIn(async (isOpen) => {
        if (!generation.acceptsCode(credentials.otp)) {
          setCodeSubmission(FAILED);
          return;
        }
        setCodeSubmission(IN_PROGRESS);
        setAcceptedCode();
        const response = await submit(credentials).catch(() => undefined);
        if (response?.status !== ResponseStatusEnum.SUCCESS) {
          if (isOpen()) fail(credentials, response?.error);
          return;
        }
        const { authorization, authenticationToken } = response.data;
        const tokens = { token: authorization.token, auth: authenticationToken };
        if (isOpen()) await openSession({ credentials, tokens }, isOpen);
        else leaveSession(tokens);
      }, credentials.otp),

    /** After a right code of which no session came: makes one, without another code. */
    finishLogin: code && (() => oneSignIn((isOpen) => openSession(code, isOpen))),

    resetLoginStatus() {
      oneCodeRequest.leave();
      oneSignIn.leave();
      setCodeRequest(WAITING);
      setCodeSubmission(WAITING);
      forgetAcceptedCode();
      setTemporaryToken('');
    },
  };
}
