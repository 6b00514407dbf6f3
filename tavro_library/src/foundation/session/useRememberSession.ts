import { useEffect, useEffectEvent, useRef } from 'react';
import { getConfigs } from '../configuration/configs';
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { isUnanswered } from '../requests/raise';
import { createNewestSession } from './createNewestSession';
import { createSessionByFlags } from './createSession';
import { createSessionWithTokens } from './createSessionWithTokens';
import { changeRememberedUser } from './rememberedSession';
import { followRequestUser, getRequestTokens, type RequestTokens } from './requestTokens';
import { useSession } from './sessionContext';
import { getSessionFromStorage } from './sessionStorage';
import { clearUserSession, getSession, setSession } from './sessionStore';
import { finishSignOut } from './signOut';
import { findClaims } from './tokenClaims';
import { isUserRegistered } from './userSession';

/** The tokens that sign the user in again at the next start. */
export interface RememberedSession {
  authToken: string;
  authenticationToken: string;
  savedEnv: string;
}

export interface RememberSessionOptions {
  /** The host's writer; without a record it forgets the session. */
  setUserData: (session?: RememberedSession) => unknown;
  /** On the care portal nothing is written: agents have a session of their own. */
  isCCP?: boolean;
}

function findTokens(stored: unknown): RequestTokens | undefined {
  const { authToken: token, authenticationToken: auth } = (stored ??
    {}) as Partial<RememberedSession>;
  return token && auth ? { token, auth } : undefined;
}

/** Keeps the user signed in from one start to the next. */
export function useRememberSession({ setUserData, isCCP = false }: RememberSessionOptions) {
  const flags = useFeatureTogglesContext();
  const { session } = useSession();
  const { isUserAuthenticated, SSOStatus, requestsToken } = session;
  const userToken = useRef('');

  const write = useEffectEvent((before: string, record?: RememberedSession) =>
    changeRememberedUser({ before, now: record?.authToken }, getSessionFromStorage, () =>
      setUserData(record),
    ),
  );

  useEffect(() => {
    if (isCCP) return;
    const before = userToken.current;
    if (isUserAuthenticated) {
      // Making the session may have brought newer ones than it was made of.
      const { token, auth } = getRequestTokens();
      userToken.current = token;
      if (!isUserRegistered(SSOStatus)) return;
      write(before, { authToken: token, authenticationToken: auth, savedEnv: getConfigs().env });
    } else if (before) {
      userToken.current = '';
      write(before);
    }
  }, [isCCP, isUserAuthenticated, SSOStatus, requestsToken.token, requestsToken.auth]);

  return {
    /**
     * Signs in with what the host has stored, or makes sure that nobody is signed in. False when the
     * lines didn't come: everything is as before then, and another try may go well. `onAccount` may
     * ask for more of the account, beside the lines that the session needs.
     */
    async loadUserData(
      load: () => Promise<unknown>,
      onAccount?: (accountId: string) => void,
    ): Promise<boolean> {
      let tokens: RequestTokens | undefined;
      try {
        tokens = findTokens(await load());
        void finishSignOut();
        if (tokens) {
          const accountId = findClaims(tokens.token)?.accountId;
          const createSession = () => {
            if (accountId) onAccount?.(accountId);
            return createNewestSession(followRequestUser(), (newest) =>
              createSessionByFlags(flags, newest),
            );
          };
          setSession(await createSessionWithTokens(tokens, createSession));
          return true;
        }
      } catch (error) {
        if (isUnanswered(error) && !getSession().wasLogoutForced) return false;
      }
      // An app that starts anew after a failure still sends the tokens of the run before.
      clearUserSession(undefined, tokens?.token);
      return true;
    },
  };
}
