import { createContext, useContext } from 'react';
import { getJWTMsisdn } from './jwtMsisdn';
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

export const SessionContext = createContext<SessionContextValue>({
  session: emptyUserSession,
  clearUserSession: () => {},
  setSession: () => {},
  updateUserAccountRole: () => {},
  selectAccountOrSubscription: () => {},
  setTemporaryToken: () => {},
  setDeviceInfo: () => {},
  resetForcedLogout: () => {},
});

/** The session with the number that requests go out for. */
export function useSession() {
  const { session } = useContext(SessionContext);
  return { session, sessionMsisdn: session.msisdn || getJWTMsisdn() };
}
