import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { createSessionFromTokenV2 } from '../../foundation/session/createSession';
import { setSession } from '../../foundation/session/sessionStore';
import { signOut } from '../../foundation/testing/signIn';
import {
  requestAgentTemporaryToken,
  requestImpersonationToken,
  submitAgentLoginOtp,
} from '../agentCalls';
import { agentSessionOperations, getAgentSession } from '../../foundation/session/agentSession';
import { createAgentSessionFromToken, setAgentRequestTokens } from '../agentTokens';

/** May do everything, only look, and nothing. */
export const SARA = { email: 'sara@care.example', msisdn: '966500000091' };
export const OMAR = { email: 'omar@care.example', msisdn: '966500000092' };
export const LINA = { email: 'lina@care.example', msisdn: '966500000093' };
export const PASSWORD = 'sandbox';

interface BackEnd {
  getCode: (msisdn: string) => Promise<string>;
}

/** Signs an agent in without a login screen; inside `act` when a screen is open. */
export async function signInAgent(backEnd: BackEnd, { email, msisdn } = SARA) {
  const { temporaryToken } = await requireAnswer(requestAgentTemporaryToken(email, PASSWORD));
  const { authorization, authenticationToken } = await requireAnswer(
    submitAgentLoginOtp(await backEnd.getCode(msisdn), temporaryToken),
  );
  agentSessionOperations.setAgentSession(
    createAgentSessionFromToken(authorization.token, authenticationToken),
  );
}

/** Has an agent act for a customer, as `contextualizesClient` does. */
export async function actForCustomer(backEnd: BackEnd, msisdn: string, agent = SARA) {
  await signInAgent(backEnd, agent);
  const { token: impersonateToken } = await requireAnswer(requestImpersonationToken(msisdn));
  const { token, auth } = getAgentSession().requestsToken;
  const customer = await createSessionFromTokenV2({
    requestsToken: { token: impersonateToken, auth },
    isTvr3690Enabled: true,
  });
  setAgentRequestTokens({ token, auth, impersonateToken });
  setSession(customer);
}

/** The sessions outlive a screen; call this after each test. */
export function signOutAgent() {
  signOut();
  agentSessionOperations.clearAgentSession();
}
