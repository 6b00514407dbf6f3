import { isAppSystem } from '../configuration/configs';
import {
  type ApiResponse,
  HttpStatusCodeEnum,
  isRefused,
  ResponseStatusEnum,
} from '../requests/apiResponse';
import { createOneAtATime } from '../useOneAtATime';
import { createWriteQueue } from '../writeQueue';
import { deleteUserSession, type SignInAnswer } from './authentication';
import { writeRememberedSession } from './rememberedSession';
import { getRequestTokens, type RequestTokens } from './requestTokens';
import { getEndedSessionFromStorage, setEndedSessionInStorage } from './sessionStorage';
import { clearUserSession, getSession } from './sessionStore';
import { areOfTwoPeople } from './tokenClaims';
import type { SessionDevice } from './userSession';

/*
 * The back end sends a user's messages to the phone on which they signed in last, until it hears that
 * they have signed out, or somebody else signs in there. A session is over on the phone at once, and noted
 * until the back end has answered: what it misses it is told again later, at the next start at the latest.
 */

/** A session that is over on the phone, as long as the back end may not know of it. */
interface EndedSession extends RequestTokens {
  /** Of the phone, as long as the user's messages may come to it. */
  deviceKey?: string;
  /** The session was over before the phone had its key: it is told of once that is known. */
  awaitsDeviceKey?: boolean;
}

/** Changes what is noted, if anything is, and gives what is noted then; without a result it is forgotten. */
const changeNote = (change: (noted: EndedSession) => EndedSession | undefined) =>
  new Promise<EndedSession | undefined>((resolve) =>
    writeRememberedSession(async () => {
      let changed: EndedSession | undefined;
      try {
        const noted = (await getEndedSessionFromStorage()) as EndedSession | null | undefined;
        if (!noted) return;
        changed = change(noted);
        await setEndedSessionInStorage(changed);
      } finally {
        resolve(changed);
      }
    }),
  );

const withoutDevice = ({ token, auth }: EndedSession): EndedSession => ({ token, auth });

/** So long a sign-in or sign-out waits for the answer to the one before, in milliseconds. It may never come. */
const PATIENCE = 3000;

const queueTurn = createWriteQueue();

/** The back end hears of one after the other, so that the phone is that of who signs in last. */
function inTurn<Result>(tell: () => Promise<Result>) {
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

const oneAtATime = createOneAtATime();

/**
 * Tells the back end of the end, once at a time. Gives whether it goes on sending the user's messages: it
 * does when it has ended the session itself, and takes nothing more from it.
 */
const tellOfEnd = (ended: EndedSession) =>
  oneAtATime(
    () =>
      inTurn(async () => {
        const response = await deleteUserSession(ended.deviceKey ?? '', ended);
        if (response.status === ResponseStatusEnum.ERROR && !isRefused(response)) return false;
        const isTooLate = response.statusCode === HttpStatusCodeEnum.UNAUTHORIZED;
        const noted = await changeNote((note) => {
          // Somebody else may have signed out since, or signed in on the phone.
          const isOpen = note.token !== ended.token || (isTooLate && note.deviceKey);
          return isOpen ? note : undefined;
        });
        return noted?.token === ended.token;
      }),
    ended.token,
  );

/** Nobody waits for the back end's answer. */
function end(ended: EndedSession) {
  if (!ended.token) return;
  // Without a connection the messages would go on coming, whoever has the phone by then.
  if (ended.deviceKey || ended.awaitsDeviceKey)
    writeRememberedSession(() => setEndedSessionInStorage(ended));
  if (!ended.awaitsDeviceKey) void tellOfEnd(ended);
}

/** Signs the user out here and at the back end; `forced` when that has ended the session itself. */
export function signOut(forced?: boolean) {
  const tokens = getRequestTokens();
  const deviceKey = getSession().device?.deviceKey;
  clearUserSession(forced);
  end({
    ...tokens,
    deviceKey,
    awaitsDeviceKey: forced && isAppSystem() && deviceKey === undefined,
  });
}

/**
 * Tells the back end of a session's end that it has missed. When it goes on sending the user's messages
 * all the same, which the answer tells, only another push token keeps them from the phone.
 */
export async function finishSignOut() {
  const ended = await changeNote((noted) => noted);
  return ended && !ended.awaitsDeviceKey ? tellOfEnd(ended) : false;
}

/** The back end knows the phone by this key. Under another than before nobody's messages come to it yet. */
export const nameDevice = (deviceKey: string) =>
  changeNote((noted) =>
    noted.awaitsDeviceKey || noted.deviceKey === deviceKey
      ? { ...withoutDevice(noted), deviceKey }
      : withoutDevice(noted),
  );

let signIns = 0;

/** Of those that have come through the one that was begun last. */
let lastSignIn = { order: 0, token: '' };

/** Signs in at the back end, which from then on sends the user's messages to this phone. */
export function takePhone(signIn: (device?: SessionDevice) => Promise<ApiResponse<SignInAnswer>>) {
  const order = ++signIns;
  return inTurn(async () => {
    const response = await signIn(getSession().device);
    if (response.status === ResponseStatusEnum.ERROR) return response;
    const { token } = response.data.authorization;
    if (order > lastSignIn.order) lastSignIn = { order, token };
    void changeNote(withoutDevice);
    return response;
  });
}

/** For a sign-in that has come through after it was left. */
export async function leaveSession(tokens: RequestTokens) {
  // The same user may have begun another one, with which the phone stays theirs.
  await inTurn(async () => {});
  const { token } = lastSignIn;
  const isBack = token !== tokens.token && !areOfTwoPeople(token, tokens.token);
  end({ ...tokens, deviceKey: isBack ? undefined : getSession().device?.deviceKey });
}
