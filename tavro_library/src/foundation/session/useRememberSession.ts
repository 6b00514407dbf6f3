import { useEffect, useEffectEvent, useRef } from 'react';
import { getConfigs } from '../configuration/configs';
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { createSessionByFlags } from './createSession';
import { createSessionWithTokens } from './createSessionWithTokens';
import { removeRequestTokens } from './requestTokens';
import { useSession } from './sessionContext';
import { queueSessionWrite, type RememberedSession } from './sessionStorage';
import { clearUserSession, setSession } from './sessionStore';
import { isUserRegistered } from './userSession';

interface RememberSessionOptions {
  /** The host's writer; without a record it forgets the session. */
  setUserData: (session?: RememberedSession) => unknown;
  /** On the care portal nothing is written: agents have a session of their own. */
  isCCP?: boolean;
}

/** Keeps the user signed in from one start to the next. */
export function useRememberSession({ setUserData, isCCP = false }: RememberSessionOptions) {
  const flags = useFeatureTogglesContext();
  const { session } = useSession();
  const { isUserAuthenticated, SSOStatus, requestsToken } = session;
  const { token, auth } = requestsToken;
  const hasSession = useRef(false);

  const write = useEffectEvent((record?: RememberedSession) => {
    // The host reports its own failures; what was stored before stays.
    queueSessionWrite(async () => setUserData(record)).catch(() => {});
  });

  useEffect(() => {
    if (isCCP) return;
    if (isUserAuthenticated) {
      hasSession.current = true;
      if (isUserRegistered(SSOStatus))
        write({ authToken: token, authenticationToken: auth, savedEnv: getConfigs().env });
    } else if (hasSession.current) {
      hasSession.current = false;
      write();
    }
  }, [isCCP, isUserAuthenticated, SSOStatus, token, auth]);

  return {
    /** Signs in with what the host has stored, or makes sure that nobody is signed in. */
    async loadUserData(
      load: () => Promise<Partial<RememberedSession> | null | undefined>,
    ): Promise<void> {
      const { authToken, authenticationToken } = (await load()) ?? {};
      if (!authToken || !authenticationToken) return clearUserSession();
      const tokens = { token: authToken, auth: authenticationToken };
      try {
        setSession(
          await createSessionWithTokens(tokens, () => createSessionByFlags(flags, tokens)),
        );
      } catch {
        removeRequestTokens();
        clearUserSession();
      }
    },
  };
}
