/** What an agent may do beside looking. */
export type AgentRight = 'actForCustomers' | 'moveMoney';

/** Somebody of the operator's who helps customers, and signs in with a password and a code. */
export type Agent = {
  ssoId: string;
  email: string;
  password: string;
  /** Gets the codes. */
  msisdn: string;
  name: string;
  group: '/agentAdmin' | '/agent' | '/agentSupervisor' | '/agentManager';
  rights: AgentRight[];
};
