import { SystemEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';
import { createWriteQueue } from '../writeQueue';

/** The tokens that sign the user in again at the next start. */
export interface RememberedSession {
  authToken: string;
  authenticationToken: string;
  savedEnv: string;
}

const AGENT_KEY = 'AGENT_SESSION_DATA';

const getSessionKey = () =>
  getConfigs().system === SystemEnum.WebPortal ? 'SESSION_DATA' : 'sessionData';

/** Also for the host's own writer of the session: tokens must not come back after a sign-out. */
export const queueSessionWrite = createWriteQueue();

const write = (key: string, value: unknown) =>
  queueSessionWrite(() => {
    const { set, remove } = getConfigs().localStorage;
    return value ? set(key, value) : remove(key);
  });

export const getSessionFromStorage = () => getConfigs().localStorage.get(getSessionKey());

/** Without a value the session is forgotten. */
export const setSessionInStorage = (session?: unknown) => write(getSessionKey(), session);

export const getAgentSessionFromStorage = () => getConfigs().localStorage.get(AGENT_KEY);

export const setAgentSessionInStorage = (session?: unknown) => write(AGENT_KEY, session);
