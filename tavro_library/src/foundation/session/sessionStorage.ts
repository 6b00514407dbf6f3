import { SystemEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';

/** What the configured storage keeps under these holds tokens, and belongs where no one else can read it. */
export const tokenStorageKeys = {
  session: 'sessionData',
  portalSession: 'SESSION_DATA',
  agentSession: 'AGENT_SESSION_DATA',
  endedSession: 'ENDED_SESSION_DATA',
} as const;

const { session, portalSession, agentSession, endedSession } = tokenStorageKeys;

const getSessionKey = () =>
  getConfigs().system === SystemEnum.WebPortal ? portalSession : session;

/** An absent value is removed, so that no token stays behind. */
function write(key: string, value: unknown) {
  const { set, remove } = getConfigs().localStorage;
  return value ? set(key, value) : remove(key);
}

export const getSessionFromStorage = () => getConfigs().localStorage.get(getSessionKey());

export const setSessionInStorage = (record?: unknown) => write(getSessionKey(), record);

export const getEndedSessionFromStorage = () => getConfigs().localStorage.get(endedSession);

export const setEndedSessionInStorage = (record?: unknown) => write(endedSession, record);

export const getAgentSessionFromStorage = () => getConfigs().localStorage.get(agentSession);

export const setAgentSessionInStorage = (record?: unknown) => write(agentSession, record);
