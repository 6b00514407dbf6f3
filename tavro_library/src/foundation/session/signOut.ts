import { isAppSystem } from '../configuration/configs';
import {
  type ApiResponse,
  HttpStatusCodeEnum,
  isRefused,
  ResponseStatusEnum,
} from '../requests/apiResponse';
import { createWriteQueue } from '../writeQueue';
import { deleteUserSession, type SignInAnswer } from './authentication';
import { writeRememberedSession } from './rememberedSession';
import { getRequestTokens, removeRequestTokens, type RequestTokens } from './requestTokens';
import { getEndedSessionFromStorage, setEndedSessionInStorage } from './sessionStorage';
import { clearUserSession, getSession } from './sessionStore';
import type { SessionDevice } from './userSession';

/** One that is over on this phone, as long as the back end may not know of it. */
interface EndedSession extends RequestTokens {
  /**
   * Under which the user's messages come to the phone: empty once somebody else gets theirs there,
   * missing where the session was over before the phone was known.
   */
  deviceKey?: string;
}

const getEndedSession = async () =>
  (await getEndedSessionFromStorage()) as EndedSession | null | undefined;

/** What was noted may be of somebody who has left since: only what `change` is for is changed. */
const changeNote = (change: (ended: EndedSession) => EndedSession | undefined) =>
  writeRememberedSession(async () => {
    const ended = await getEndedSession();
    if (ended) await setEndedSessionInStorage(change(ended));
  });

/** The back end hears of one after the other, and of the next sign-in after all of them. */
const queueEnd = createWriteQueue();

/** The newest sign-in, with its token once it has one. The phone's messages are for its user. */
let newestSignIn: { token?: string } = {};

const endAtBackEnd = (ended: EndedSession) =>
  queueEnd(async () => {
    const deviceKey = ended.deviceKey ?? getSession().device?.deviceKey;
    if (deviceKey === undefined) return;
    const response = await deleteUserSession(deviceKey, ended);
    // The session is over where its tokens are refused, but the messages go on coming.
    const isOver =
      isRefused(response) &&
      !(deviceKey && response.statusCode === HttpStatusCodeEnum.UNAUTHORIZED);
    if (response.status === ResponseStatusEnum.SUCCESS || isOver)
      changeNote((noted) => (noted.token === ended.token ? undefined : noted));
  });

/** Nobody waits for the back end's answer. */
function end(ended: EndedSession) {
  if (!ended.token) return;
  // Without a connection the messages would go on coming, whoever has the phone by then.
  if (ended.deviceKey !== '') writeRememberedSession(() => setEndedSessionInStorage(ended));
  void endAtBackEnd(ended);
}

/** Signs the user out here and at the back end; `forced` when that has ended the session itself. */
export function signOut(forced?: boolean) {
  const isPhoneUnknown = forced && isAppSystem();
  const deviceKey = getSession().device?.deviceKey ?? (isPhoneUnknown ? undefined : '');
  const ended = { ...getRequestTokens(), deviceKey };
  clearUserSession(forced);
  if (!forced) removeRequestTokens();
  end(ended);
}

/** For a sign-in that has come through after it was left. */
export function leaveSession(tokens: RequestTokens) {
  const isOnPhone = newestSignIn.token === tokens.token;
  end({ ...tokens, deviceKey: (isOnPhone && getSession().device?.deviceKey) || '' });
}

/** Signs in at the back end, which from then on sends the user's messages to this phone. */
export async function takePhone(
  signIn: (device?: SessionDevice) => Promise<ApiResponse<SignInAnswer>>,
) {
  const thisSignIn: typeof newestSignIn = {};
  newestSignIn = thisSignIn;
  await queueEnd(async () => {});
  const response = await signIn(getSession().device);
  if (response.status === ResponseStatusEnum.SUCCESS) {
    thisSignIn.token = response.data.authorization.token;
    changeNote((noted) => ({ ...noted, deviceKey: '' }));
  }
  return response;
}

/** Tells the back end of a session's end that it has missed. */
export async function finishSignOut() {
  const ended = await getEndedSession();
  if (ended) await endAtBackEnd(ended);
}
