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
import { getRequestTokens, type RequestTokens } from './requestTokens';
import { getEndedSessionFromStorage, setEndedSessionInStorage } from './sessionStorage';
import { clearUserSession, getSession } from './sessionStore';
import type { SessionDevice } from './userSession';

/** One that is over on this phone, as long as the back end may not know of it. */
interface EndedSession extends RequestTokens {
  /**
   * Under which the user's messages come to the phone: empty once they come there no longer, missing
   * where the session was over before the phone was known.
   */
  deviceKey?: string;
}

const findEndedSession = async () =>
  (await getEndedSessionFromStorage()) as EndedSession | null | undefined;

/** Changes what is noted, if anything is; without a result it is forgotten. */
const changeNote = (change: (ended: EndedSession) => EndedSession | undefined) =>
  new Promise<void>((resolve) =>
    writeRememberedSession(async () => {
      try {
        const ended = await findEndedSession();
        if (ended) await setEndedSessionInStorage(change(ended));
      } finally {
        resolve();
      }
    }),
  );

/** Under another key than before, nobody's messages come to the phone yet. */
export const renamePhone = (deviceKey: string) =>
  changeNote((ended) =>
    ended.deviceKey && ended.deviceKey !== deviceKey ? { ...ended, deviceKey: '' } : ended,
  );

/** So long the next user waits for an answer to the one before, in milliseconds. It may never come. */
const PATIENCE = 3000;

const queueTurn = createWriteQueue();

/** The back end hears of one sign-in or end after the other: the phone's messages are for the last user. */
function queueUser<Result>(tell: () => Promise<Result>) {
  const answer = new Promise<Result>((resolve) => {
    const takeTurn = () =>
      new Promise<void>((giveWay) => {
        const timer = setTimeout(giveWay, PATIENCE);
        const end = () => {
          clearTimeout(timer);
          giveWay();
        };
        resolve(tell().finally(end));
      });
    void queueTurn(takeTurn);
  });
  // Nobody need wait for it.
  answer.catch(() => {});
  return answer;
}

/** Tells whether the back end goes on sending the user's messages, since it takes the tokens no longer. */
const endAtBackEnd = (find: () => Promise<EndedSession | null | undefined>) =>
  queueUser(async () => {
    const ended = await find();
    const deviceKey = ended?.deviceKey ?? getSession().device?.deviceKey;
    if (!ended || deviceKey === undefined) return false;
    const response = await deleteUserSession(deviceKey, ended);
    if (response.status === ResponseStatusEnum.ERROR && !isRefused(response)) return false;
    const isHeld = deviceKey !== '' && response.statusCode === HttpStatusCodeEnum.UNAUTHORIZED;
    await changeNote((noted) => {
      // Somebody else may have signed out since.
      if (noted.token !== ended.token) return noted;
      return isHeld ? { ...noted, deviceKey } : undefined;
    });
    return isHeld;
  });

/** Nobody waits for the back end's answer. */
function end(find: () => EndedSession) {
  const { token, deviceKey } = find();
  if (!token) return;
  // Without a connection the messages would go on coming, whoever has the phone by then.
  if (deviceKey !== '') writeRememberedSession(() => setEndedSessionInStorage(find()));
  void endAtBackEnd(async () => find());
}

/**
 * Tells the back end of a session's end that it has missed. When it goes on sending the user's messages
 * all the same, which the answer tells, only another push token keeps them from the phone.
 */
export const finishSignOut = () => endAtBackEnd(findEndedSession);

/** Signs the user out here and at the back end; `forced` when that has ended the session itself. */
export function signOut(forced?: boolean) {
  const isPhoneUnknown = forced && isAppSystem();
  const deviceKey = getSession().device?.deviceKey ?? (isPhoneUnknown ? undefined : '');
  const ended = { ...getRequestTokens(), deviceKey };
  clearUserSession(forced);
  end(() => ended);
}

/**
 * The newest of the sign-ins that have come through: the phone's messages are for its user. They may be
 * for another, though, whose sign-in was sent before and came through after it.
 */
let onPhone = { order: 0, msisdn: '', tokens: [''] };

/** For a sign-in that has come through after it was left. */
export function leaveSession(tokens: RequestTokens) {
  const phone = getSession().device?.deviceKey ?? '';
  // The next user may take the phone before the back end hears of this.
  end(() => ({ ...tokens, deviceKey: onPhone.tokens.includes(tokens.token) ? phone : '' }));
}

let signIns = 0;

/** Signs in at the back end, which from then on sends the user's messages to this phone. */
export function takePhone(
  msisdn: string,
  signIn: (device?: SessionDevice) => Promise<ApiResponse<SignInAnswer>>,
) {
  const order = ++signIns;
  return queueUser(async () => {
    const response = await signIn(getSession().device);
    if (response.status === ResponseStatusEnum.ERROR) return response;
    const { token } = response.data.authorization;
    if (order > onPhone.order) {
      onPhone = { order, msisdn, tokens: [token] };
      void changeNote((noted) => ({ ...noted, deviceKey: '' }));
    } else if (msisdn !== onPhone.msisdn) onPhone.tokens.push(token);
    return response;
  });
}
