import { isRecord, isValue } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { raise } from '../foundation/requests/raise';
import { httpPost } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import {
  authenticateUser,
  isSignInAnswer,
  type SignInAnswer,
} from '../foundation/session/authentication';

/** Has a code sent to the agent whose password this is. */
export const requestAgentTemporaryToken = (email: string, password: string) =>
  authenticateUser<{ temporaryToken: string }>(
    { email, password },
    { headers: { channel: 'care' }, answer: isRecord({ temporaryToken: isValue }) },
  );

/** Signs an agent in with the code that was sent. */
export async function submitAgentLoginOtp(otp?: string, temporaryToken?: string) {
  if (!otp || !temporaryToken) raise();
  return authenticateUser<SignInAnswer>({ otp, temporaryToken }, { answer: isSignInAnswer });
}

/** Gives an agent the token of a customer. */
export async function requestImpersonationToken(msisdn?: string) {
  if (!msisdn) raise();
  return httpPost<{ token: string }>(
    buildServiceUrl({ journey: ApiJourneyEnum.User, path: 'users/impersonate' }),
    { msisdn },
    { answer: isRecord({ token: isValue }) },
  );
}
