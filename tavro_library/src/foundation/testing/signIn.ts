import { requireAnswer } from '../requests/requireAnswer';
import { requestLoginOtp, submitLoginOtp } from '../session/authentication';
import { createSessionFromTokenV2 } from '../session/createSession';
import { createSessionWithTokens } from '../session/createSessionWithTokens';
import type { RequestTokens } from '../session/requestTokens';
import { clearUserSession, setSession } from '../session/sessionStore';

interface BackEnd {
  getCode: (msisdn: string) => Promise<string>;
}

/** The tokens that the back end gives to who types the right code. */
export async function fetchTokens(backEnd: BackEnd, msisdn: string): Promise<RequestTokens> {
  const { temporaryToken } = await requireAnswer(requestLoginOtp(msisdn));
  const otp = await backEnd.getCode(msisdn);
  const { authorization, authenticationToken } = await requireAnswer(
    submitLoginOtp(otp, temporaryToken),
  );
  return { token: authorization.token, auth: authenticationToken };
}

/** Signs in without a login screen; inside `act` when a screen is open. */
export async function signIn(backEnd: BackEnd, msisdn: string) {
  const requestsToken = await fetchTokens(backEnd, msisdn);
  const createSession = () => createSessionFromTokenV2({ requestsToken, isTvr3690Enabled: true });
  setSession(await createSessionWithTokens(requestsToken, createSession));
}

/** The session outlives a screen; call this after each test that signs in. */
export const signOut = () => clearUserSession();
