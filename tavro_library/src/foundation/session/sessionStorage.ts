import { SystemEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';

const AGENT_KEY = 'AGENT_SESSION_DATA';
const ENDED_KEY = 'ENDED_SESSION_DATA';

const getSessionKey = () =>
  getConfigs().system === SystemEnum.WebPortal ? 'SESSION_DATA' : 'sessionData';

/** An absent value is removed, so that no token stays behind. */
function write(key: string, value: unknown) {
  const { set, remove } = getConfigs().localStorage;
  return value ? set(key, value) : remove(key);
}

export const getSessionFromStorage = () => getConfigs().localStorage.get(getSessionKey());

export const setSessionInStorage = (session?: unknown) => write(getSessionKey(), session);

export const getEndedSessionFromStorage = () => getConfigs().localStorage.get(ENDED_KEY);

export const setEndedSessionInStorage = (session?: unknown) => write(ENDED_KEY, session);

export const getAgentSessionFromStorage = () => getConfigs().localStorage.get(AGENT_KEY);

export const setAgentSessionInStorage = (session?: unknown) => write(AGENT_KEY, session);
