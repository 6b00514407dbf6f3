import { createContext, useContext } from 'react';

interface AgentSession {
  /** A care agent acts for the customer. */
  isAgentAuthenticated: boolean;
}

/** The app has no agents, and leaves it as it is. */
export const AgentSessionContext = createContext<AgentSession>({ isAgentAuthenticated: false });

export const useAgentSessionOperations = () => ({ agentSession: useContext(AgentSessionContext) });
