import { writeRememberedSession } from './rememberedSession';
import { forgetRequestUser, removeRequestTokens } from './requestTokens';
import { setSessionInStorage } from './sessionStorage';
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

/** Signs out on this phone. */
export function clearUserSession(forced?: boolean) {
  forgetRequestUser();
  writeRememberedSession(() => setSessionInStorage());
  setSession({ ...emptyUserSession, wasLogoutForced: forced });
}

/** What follows when the gateway takes the user's tokens no longer. */
export function forceLogout() {
  removeRequestTokens();
  clearUserSession(true);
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

export const setTemporaryToken = (temporaryToken: string) => updateSession({ temporaryToken });

export const setSessionDevice = (device: SessionDevice) => updateSession({ device });

export const resetForcedLogout = () => updateSession({ wasLogoutForced: false });
