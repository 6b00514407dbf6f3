import { ApiJourneyEnum } from '../requests/journeys';
import { raise } from '../requests/raise';
import { httpDelete, httpGet, httpPost, type RequestOptions } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import type { SessionDevice } from './userSession';

/** Answers a code request with the first two, an accepted code with the others. */
export interface AuthenticationAnswer {
  temporaryToken?: string;
  otpExpiresIn?: number | string;
  authorization?: { token?: string };
  authenticationToken?: string;
}

/** One address for every step of a sign-in: what happens depends on the body. */
export const authenticateUser = (body: Record<string, string>, options?: RequestOptions) =>
  httpPost<AuthenticationAnswer | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.User,
      path: 'users/authenticate',
      query: 'type=otp',
    }),
    body,
    options,
  );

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
  return authenticateUser({ otp, temporaryToken }, describeDevice(device));
}

/** Signs in with a code that a checkout has had checked already. */
export async function submitImplicitLoginOtp(
  msisdn: string | undefined,
  otpTransactionId: string | undefined,
  device?: SessionDevice,
) {
  if (!msisdn || !otpTransactionId) raise();
  return authenticateUser({ msisdn, otpTransactionId }, describeDevice(device));
}

export const deleteUserSession = (deviceKey = '') =>
  httpDelete(buildServiceUrl({ journey: ApiJourneyEnum.User, path: 'users/session' }), {
    headers: { 'device-key': deviceKey },
  });

/** The new token comes in the headers of the answer, where the session provider finds it. */
export const requestTokenRefresh = () =>
  httpGet(buildServiceUrl({ journey: ApiJourneyEnum.Technical, path: 'refreshToken' }));
