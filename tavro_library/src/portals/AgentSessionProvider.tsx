import { type ReactNode, useLayoutEffect, useMemo, useSyncExternalStore } from 'react';
import {
  getRequestTokens,
  removeRequestTokens,
  renewRequestTokens,
} from '../foundation/session/requestTokens';
import { getSession, subscribeToSession } from '../foundation/session/sessionStore';
import { watchTokens } from '../foundation/session/watchTokens';
import {
  AgentSessionContext,
  agentSessionOperations,
  endAgentSession,
  followAgent,
  getAgentSession,
  subscribeToAgentSession,
  updateAgentSession,
} from '../foundation/session/agentSession';
import { isAgentToken, readAgentSession, setAgentRequestTokens } from './agentTokens';

const getAgentToken = () => getAgentSession().requestsToken.token;

/** Takes a newer token of the same agent, who may act for a customer by now and go on doing so. */
function takeNewToken(token: string) {
  if (isAgentToken(getRequestTokens().token)) renewRequestTokens(token);
  const { isAgentAuthenticated, requestsToken, impersonatedMsisdn } = getAgentSession();
  const { auth, impersonateToken } = requestsToken;
  try {
    const { requestsToken: tokens, ...agent } = readAgentSession(token, auth);
    updateAgentSession({
      ...agent,
      isAgentAuthenticated,
      temporaryToken: undefined,
      requestsToken: { ...tokens, ...(impersonateToken && { impersonateToken }) },
      impersonatedMsisdn: impersonateToken ? impersonatedMsisdn : undefined,
    });
  } catch {
    // What was known of the agent stays good.
  }
}

/** When the gateway or a page has ended the session of the customer, that of the agent goes on. */
function returnToAgent() {
  const { requestsToken } = getAgentSession();
  if (getSession().isUserAuthenticated || !requestsToken.impersonateToken) return;
  const tokens = { ...requestsToken, impersonateToken: '' };
  updateAgentSession({ requestsToken: tokens });
  setAgentRequestTokens(tokens);
}

/**
 * Shows the agent's session to a portal, and keeps it in step with what the gateway says of its
 * tokens. It stands beside the `SessionProvider` of the customer for whom the agent acts.
 */
export function AgentSessionProvider({ children }: { children?: ReactNode }) {
  const agentSession = useSyncExternalStore(
    subscribeToAgentSession,
    getAgentSession,
    getAgentSession,
  );

  // Before the effects of the screens inside, whose first requests must not go unwatched.
  useLayoutEffect(
    () =>
      watchTokens({
        isOwnToken: isAgentToken,
        followUser: followAgent,
        getToken: getAgentToken,
        getNewestToken: getAgentToken,
        onNewToken: takeNewToken,
        onRefused: () => {
          removeRequestTokens();
          endAgentSession({ wasLogoutForced: true });
        },
      }),
    [],
  );
  useLayoutEffect(() => subscribeToSession(returnToAgent), []);

  const value = useMemo(() => ({ agentSession, ...agentSessionOperations }), [agentSession]);
  return <AgentSessionContext value={value}>{children}</AgentSessionContext>;
}
