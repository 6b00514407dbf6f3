import { forgetCachedResponses } from '../requests/responseCache';
import { changeRememberedUser } from './rememberedSession';
import { forgetRequestUser, getRequestTokens, removeRequestTokens } from './requestTokens';
import { getSessionFromStorage, setSessionInStorage } from './sessionStorage';
import {
  emptyUserSession,
  type SessionDevice,
  SessionProviderRoleEnum,
  SSOStatusEnum,
  type UserSession,
} from './userSession';

/** Until someone signs in or turns out to be signed out, nobody counts as registered. */
let session: UserSession = { ...emptyUserSession, SSOStatus: SSOStatusEnum.CREATED };
const listeners = new Set<() => void>();

/** The session at this moment, which may be newer than the one on the screen. */
export const getSession = () => session;

export function subscribeToSession(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** A session made of tokens knows nothing of the device, which stays whoever signs in or out. */
export function setSession(next: UserSession) {
  session = { device: session.device, ...next };
  listeners.forEach((listener) => listener());
}

const updateSession = (changes: Partial<UserSession>) => setSession({ ...session, ...changes });

type SessionEnd = (ended: UserSession) => void;

const ends = new Set<SessionEnd>();

/**
 * Whoever keeps something of a user beside the session lets go of it here, however the session ends:
 * the next one on the phone is another. Returns what ends it.
 */
export function onSessionEnd(end: SessionEnd) {
  ends.add(end);
  return () => {
    ends.delete(end);
  };
}

/** For who acts for one user after the other: the next takes over nothing of the one before. */
export function changeUser(next: UserSession) {
  const before = session;
  if (before.isUserAuthenticated && before.msisdn !== next.msisdn) {
    forgetCachedResponses();
    ends.forEach((end) => end(before));
  }
  setSession(next);
}

/**
 * Signs out on this phone. What a visitor has begun since stays. `refusedToken` is that of whom no session
 * could be made: what another tab remembers of somebody else isn't theirs to forget.
 */
export function clearUserSession(forced?: boolean, refusedToken = '') {
  const ended = session;
  // A buyer may have tokens before there is a session of them.
  const { token } = getRequestTokens();
  const hadUser = ended.isUserAuthenticated || token !== '';
  forgetRequestUser();
  forgetCachedResponses();
  changeRememberedUser({ before: token || refusedToken }, getSessionFromStorage, () =>
    setSessionInStorage(),
  );
  if (hadUser) ends.forEach((end) => end(ended));
  // Before anybody hears of it: an agent goes on with tokens of their own.
  removeRequestTokens();
  setSession({ ...emptyUserSession, wasLogoutForced: forced });
}

export const selectAccountOrSubscription = (id: string) =>
  updateSession({
    selectedAccountOrSubscription: { id, isAccount: id === session.accountId },
  });

/** An admin begins with the account in view. */
export const updateUserAccountRole = (role: SessionProviderRoleEnum) =>
  updateSession({
    role,
    ...(role === SessionProviderRoleEnum.ADMIN && {
      selectedAccountOrSubscription: { id: session.accountId, isAccount: true },
    }),
  });

/** Until new tokens say so. */
export const markAsAdmin = (msisdn: string) =>
  updateSession({
    accountSubscriptions: session.accountSubscriptions.map((line) =>
      line.msisdn === msisdn
        ? { ...line, role: SessionProviderRoleEnum.ADMIN, isAdmin: true }
        : line,
    ),
  });

export const setTemporaryToken = (temporaryToken: string) => updateSession({ temporaryToken });

export const setSessionDevice = (device: SessionDevice) => updateSession({ device });

export const resetForcedLogout = () => updateSession({ wasLogoutForced: false });
