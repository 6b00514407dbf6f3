import { isDone, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { raise } from '../requests/raise';
import {
  type CallOptions,
  httpDelete,
  httpGet,
  httpPost,
  type RequestOptions,
} from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import type { RequestTokens } from './requestTokens';
import type { SessionDevice } from './userSession';

/** One address for every step of a sign-in: what happens depends on the body. */
export const authenticateUser = <Answer>(body: Record<string, string>, options: CallOptions) =>
  httpPost<Answer>(
    buildServiceUrl({
      journey: ApiJourneyEnum.User,
      path: 'users/authenticate',
      query: 'type=otp',
    }),
    body,
    options,
  );

/** Has a code sent to the number. */
export const requestLoginOtp = (msisdn: string) =>
  authenticateUser<{ temporaryToken: string; otpExpiresIn?: number | string }>(
    { msisdn },
    { answer: isRecord({ temporaryToken: isValue }) },
  );

export interface SignInAnswer {
  authorization: { token: string };
  authenticationToken: string;
}

export const isSignInAnswer = isRecord({
  authorization: isRecord({ token: isValue }),
  authenticationToken: isValue,
});

const signIn = (body: Record<string, string>, device?: SessionDevice) =>
  authenticateUser<SignInAnswer>(body, {
    ...describeDevice(device),
    answer: isSignInAnswer,
  });

const describeDevice = (device?: SessionDevice): RequestOptions => ({
  headers: {
    'device-key': device?.deviceKey ?? '',
    'os-version': String(device?.OSVersion ?? ''),
    'platform-version': device?.platform.version ?? '',
  },
});

/** Signs in with the code that was sent to the number. */
export async function submitLoginOtp(
  otp: string | undefined,
  temporaryToken: string | undefined,
  device?: SessionDevice,
) {
  if (!otp || !temporaryToken) raise();
  return signIn({ otp, temporaryToken }, device);
}

/** Signs in with a code that a checkout has had checked already. */
export async function submitImplicitLoginOtp(
  msisdn: string | undefined,
  otpTransactionId: string | undefined,
  device?: SessionDevice,
) {
  if (!msisdn || !otpTransactionId) raise();
  return signIn({ msisdn, otpTransactionId }, device);
}

/** Ends the session of these tokens, or of those that requests carry. Agents have no device. */
export const deleteUserSession = (deviceKey?: string, tokens?: RequestTokens) =>
  httpDelete(buildServiceUrl({ journey: ApiJourneyEnum.User, path: 'users/session' }), {
    headers: {
      ...(deviceKey !== undefined && { 'device-key': deviceKey }),
      ...(tokens && { Authorization: tokens.token, authenticationToken: tokens.auth }),
    },
    answer: isDone,
  });

/** The new token comes in the headers of the answer, where the session provider finds it. */
export const requestTokenRefresh = () =>
  httpGet(buildServiceUrl({ journey: ApiJourneyEnum.Technical, path: 'refreshToken' }), {
    answer: isDone,
  });
