import { isRefused, ResponseStatusEnum } from '../requests/apiResponse';
import { deleteUserSession } from './authentication';
import { writeRememberedSession } from './rememberedSession';
import { getRequestTokens, removeRequestTokens, type RequestTokens } from './requestTokens';
import { getEndedSessionFromStorage, setEndedSessionInStorage } from './sessionStorage';
import { clearUserSession, getSession } from './sessionStore';

/** One that was left on this phone, as long as the back end may not know of it. */
interface EndedSession extends RequestTokens {
  /** Under which the user's messages come to the phone. */
  deviceKey: string;
}

async function endAtBackEnd(deviceKey: string, tokens?: RequestTokens) {
  const response = await deleteUserSession(deviceKey, tokens);
  const isKnown = response.status === ResponseStatusEnum.SUCCESS || isRefused(response);
  if (isKnown) writeRememberedSession(() => setEndedSessionInStorage());
}

/** Signs the user out here and at the back end, whose answer nobody waits for. */
export function signOut(forced?: boolean) {
  const deviceKey = getSession().device?.deviceKey ?? '';
  // Without a connection the messages would go on coming, whoever has the phone by then.
  const ended: EndedSession = { ...getRequestTokens(), deviceKey };
  if (deviceKey) writeRememberedSession(() => setEndedSessionInStorage(ended));
  // While requests still carry the user's tokens.
  void endAtBackEnd(deviceKey);
  clearUserSession(forced);
  if (!forced) removeRequestTokens();
}

/**
 * Tells the back end of a sign-out that it has missed. Whoever has signed in since gets their own
 * messages under the device's key, which then has to stay.
 */
export async function finishSignOut(isDeviceTaken = false) {
  const ended = (await getEndedSessionFromStorage()) as EndedSession | null | undefined;
  if (ended) await endAtBackEnd(isDeviceTaken ? '' : ended.deviceKey, ended);
}
