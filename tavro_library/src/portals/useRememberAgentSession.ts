import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { getConfigs } from '../foundation/configuration/configs';
import { changeRememberedUser } from '../foundation/session/rememberedSession';
import { removeRequestTokens } from '../foundation/session/requestTokens';
import { getAgentSessionFromStorage } from '../foundation/session/sessionStorage';
import type { RememberedSession } from '../foundation/session/useRememberSession';
import { AgentSessionContext, followAgent } from '../foundation/session/agentSession';
import { createAgentSessionFromToken } from './agentTokens';

/** The agent's own tokens, never those of a customer. */
export interface RememberedAgentSession extends RememberedSession {
  /** The portal may act for this customer again; the library doesn't by itself. */
  impersonatedMSISDN?: string;
}

/** Keeps an agent signed in from one visit of the portal to the next. */
export function useRememberAgentSession({
  setUserData,
}: {
  /** The portal's writer; without a record it forgets the agent. */
  setUserData: (agent?: RememberedAgentSession) => unknown;
}) {
  const { agentSession, setAgentSession, clearAgentSession } = useContext(AgentSessionContext);
  const { isAgentAuthenticated, requestsToken } = agentSession;
  const agentToken = useRef('');
  const restoredMsisdn = useRef<string>(undefined);

  const write = useEffectEvent((before: string, agent?: RememberedAgentSession) =>
    changeRememberedUser({ before, now: agent?.authToken }, getAgentSessionFromStorage, () =>
      setUserData(agent),
    ),
  );

  useEffect(() => {
    const before = agentToken.current;
    if (isAgentAuthenticated) {
      const impersonatedMSISDN = restoredMsisdn.current;
      restoredMsisdn.current = undefined;
      agentToken.current = requestsToken.token;
      write(before, {
        authToken: requestsToken.token,
        authenticationToken: requestsToken.auth,
        savedEnv: getConfigs().env,
        ...(impersonatedMSISDN && { impersonatedMSISDN }),
      });
    } else if (before) {
      agentToken.current = '';
      write(before);
    }
  }, [isAgentAuthenticated, requestsToken]);

  return {
    /** Signs the agent in with what the portal has stored, or makes sure that none is signed in. */
    async loadUserData(stored: unknown) {
      const isSameAgent = followAgent();
      const agent = (await Promise.resolve(stored).catch(() => undefined)) as
        Partial<RememberedAgentSession> | null | undefined;
      // Somebody was quicker than the store.
      if (!isSameAgent()) return;
      const { authToken, authenticationToken, impersonatedMSISDN } = agent ?? {};
      if (!authToken || !authenticationToken) {
        clearAgentSession();
        return;
      }
      try {
        const session = createAgentSessionFromToken(authToken, authenticationToken);
        restoredMsisdn.current = impersonatedMSISDN;
        setAgentSession(session);
      } catch {
        removeRequestTokens();
        clearAgentSession();
      }
    },
  };
}
