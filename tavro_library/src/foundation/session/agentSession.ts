import { createContext, useContext } from 'react';
import { warnOfMissing } from '../configuration/warnings';
import { createStore } from '../holders/createStore';
import { createNewest } from '../newest';
import { getAgentSessionFromStorage, setAgentSessionInStorage } from './sessionStorage';
import { changeRememberedUser } from './rememberedSession';
import type { RequestTokens } from './requestTokens';

/** Also exported for portals to tell agents apart by; the library reads no role from the groups. */
export enum AgentSessionProviderRoleEnum {
  ADMIN = 'admin',
  USER = 'user',
  NONE = 'none',
}

export interface AgentRequestTokens extends RequestTokens {
  /** Of the customer for whom the agent acts; empty or absent when there is none. */
  impersonateToken?: string;
}

/** A care agent, who signs in beside the customer. */
export interface AgentSession {
  isAgentAuthenticated: boolean;
  SSOId: string;
  email: string;
  /** The agent's groups, as the token names them. */
  role: string[];
  /** Came with the right password, and goes back with the code. */
  temporaryToken?: string;
  requestsToken: AgentRequestTokens;
  msisdn: string;
  username: string;
  /** The customer for whom the agent acts or has acted last. */
  impersonatedMsisdn?: string;
  /** Set when the gateway took the agent's token no longer, until the portal has told of it. */
  wasLogoutForced?: boolean;
}

export const emptyAgentSession: Readonly<AgentSession> = {
  isAgentAuthenticated: false,
  SSOId: '',
  email: '',
  role: [],
  temporaryToken: '',
  requestsToken: { token: '', auth: '', impersonateToken: '' },
  msisdn: '',
  username: '',
};

type AgentSessionActionType =
  'SET_AGENT_SESSION' | 'UPDATE_AGENT_SESSION' | 'CLEAR_AGENT_AUTHENTICATION';

interface AgentSessionAction {
  type: AgentSessionActionType;
  agentSession: AgentSession;
}

const ACTIONS: Readonly<Record<AgentSessionActionType, true>> = {
  SET_AGENT_SESSION: true,
  UPDATE_AGENT_SESSION: true,
  CLEAR_AGENT_AUTHENTICATION: true,
};

export const agentSessionReducer = (state: AgentSession, action: AgentSessionAction) =>
  Object.hasOwn(ACTIONS, action.type) ? action.agentSession : state;

const store = createStore<AgentSession>(emptyAgentSession);

const dispatch = (type: AgentSessionActionType, agentSession: AgentSession) =>
  store.set(agentSessionReducer(store.get(), { type, agentSession }));

/** The session at this moment, which may be newer than the one on the screen. */
export const getAgentSession = store.get;
export const subscribeToAgentSession = store.subscribe;

const startAgent = createNewest();
let isSameAgent = startAgent();

/** Says, at any later moment, whether the agent of now is still signed in, by the same login. */
export const followAgent = () => isSameAgent;

/** Makes every answer to what was sent so far one for an earlier agent. */
export function forgetAgent() {
  isSameAgent = startAgent();
}

export const updateAgentSession = (changes: Partial<AgentSession>) =>
  dispatch('UPDATE_AGENT_SESSION', { ...store.get(), ...changes });

/** Signs the agent out in this portal. */
export function endAgentSession(changes: Pick<AgentSession, 'wasLogoutForced'> = {}) {
  forgetAgent();
  const before = store.get().requestsToken.token;
  changeRememberedUser({ before }, getAgentSessionFromStorage, () => setAgentSessionInStorage());
  dispatch('CLEAR_AGENT_AUTHENTICATION', { ...emptyAgentSession, ...changes });
}

export const agentSessionOperations = {
  clearAgentSession: () => endAgentSession(),
  setAgentSession: (agentSession: AgentSession) => dispatch('SET_AGENT_SESSION', agentSession),
  setTemporaryToken: (temporaryToken: string) => updateAgentSession({ temporaryToken }),
  resetForcedLogout: () =>
    dispatch('CLEAR_AGENT_AUTHENTICATION', { ...store.get(), wasLogoutForced: false }),
};

type AgentSessionContextValue = {
  agentSession: AgentSession;
} & typeof agentSessionOperations;

/** The app has no agents, and leaves it as it is. */
export const AgentSessionContext = createContext<AgentSessionContextValue>({
  agentSession: emptyAgentSession,
  clearAgentSession: () => {},
  setAgentSession: () => warnOfMissing('AgentSessionProvider'),
  setTemporaryToken: () => warnOfMissing('AgentSessionProvider'),
  resetForcedLogout: () => {},
});

/** For units that only ask who is there; `useAgentSessionOperations` signs in and out. */
export const useAgentSession = () => useContext(AgentSessionContext).agentSession;
