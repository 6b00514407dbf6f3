/*
 * Hands the session and the operations on it to components through a React context. Without a
 * provider they get a default with an empty session and operations that do nothing.
 */
import { createContext, useContext } from 'react';
import { warnOfMissing } from '../configuration/warnings';
import { getJWTMsisdn } from './jwtMsisdn';
import { getSession } from './sessionStore';
import {
  emptyUserSession,
  type SessionDevice,
  type SessionProviderRoleEnum,
  type UserSession,
} from './userSession';

export interface SessionContextValue {
  session: UserSession;
  /** Signs out on this phone only; `useSessionOperations` also tells the back end. */
  clearUserSession: (forced?: boolean) => void;
  setSession: (session: UserSession) => void;
  updateUserAccountRole: (role: SessionProviderRoleEnum) => void;
  selectAccountOrSubscription: (id: string) => void;
  setTemporaryToken: (token: string) => void;
  setDeviceInfo: (device: SessionDevice) => void;
  resetForcedLogout: () => void;
}

/**
 * Also the mark of a missing provider: `useSession` compares by identity, so a provider must pass
 * an object of its own.
 */
const NO_PROVIDER: SessionContextValue = {
  session: emptyUserSession,
  clearUserSession: () => {},
  setSession: () => {},
  updateUserAccountRole: () => {},
  selectAccountOrSubscription: () => {},
  setTemporaryToken: () => {},
  setDeviceInfo: () => {},
  resetForcedLogout: () => {},
};

export const SessionContext = createContext(NO_PROVIDER);

/** The session with the number that requests go out for. */
export function useSession() {
  const value = useContext(SessionContext);
  // Without a signed-in user in the store the default is accepted silently.
  if (value === NO_PROVIDER && getSession().isUserAuthenticated) warnOfMissing('SessionProvider');
  const { session } = value;
  // An empty number in the session gives way to the one from the token.
  return { session, sessionMsisdn: session.msisdn || getJWTMsisdn() };
}
