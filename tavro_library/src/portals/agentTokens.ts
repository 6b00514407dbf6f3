import { setRequestTokens } from '../foundation/session/requestTokens';
import { decodeJwtPayload, findClaims } from '../foundation/session/tokenClaims';
import {
  type AgentRequestTokens,
  type AgentSession,
  forgetAgent,
} from '../foundation/session/agentSession';

/** The groups that mark the token of an agent. */
export enum AgentGroupEnum {
  AGENT_ADMIN = '/agentAdmin',
  AGENT = '/agent',
  AGENT_SUPERVISOR = '/agentSupervisor',
  AGENT_MANAGER = '/agentManager',
}

interface AgentClaims {
  ssoId?: string;
  email?: string;
  groups?: string[];
  preferred_username?: string;
  name?: string;
}

const AGENT_GROUPS: readonly (string | undefined)[] = Object.values(AgentGroupEnum);

export const isAgentToken = (token?: string) =>
  AGENT_GROUPS.includes(findClaims<AgentClaims>(token)?.groups?.[0]);

/** From here on requests go out for the customer of the agent, if there is one, else for the agent. */
export const setAgentRequestTokens = ({ token, auth, impersonateToken }: AgentRequestTokens) =>
  setRequestTokens({ token: impersonateToken || token, auth });

/** What a token says of its agent; one that can't be read is an error. */
export function readAgentSession(token: string, auth: string): AgentSession {
  const claims = decodeJwtPayload<AgentClaims>(token);
  return {
    isAgentAuthenticated: true,
    SSOId: claims.ssoId ?? '',
    email: claims.email ?? '',
    role: claims.groups ?? [],
    msisdn: claims.preferred_username ?? '',
    username: claims.name ?? '',
    requestsToken: { token, auth },
  };
}

/** For a new login: requests carry its tokens at once. */
export function createAgentSessionFromToken(token: string, auth: string): AgentSession {
  const agentSession = readAgentSession(token, auth);
  forgetAgent();
  setAgentRequestTokens({ token, auth });
  return agentSession;
}
