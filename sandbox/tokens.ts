import { randomUUID } from 'node:crypto';
import type { Clock } from './clock';
import { linesOfAccount, lineByNumber, personByNumber, personBySsoId } from './model';
import type { Agent } from './records/agents';
import type { Model } from './records/model';
import type { Person } from './records/people';
import { agents } from './seed/agents';

const LIFETIME_IN_SECONDS = 7 * 24 * 60 * 60;

type TokenPair = { token: string; auth: string };

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

const decode = (token: string): { ssoId?: string; agentId?: string; exp?: number } | undefined => {
  try {
    return JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
  } catch {
    return undefined;
  }
};

/** Everybody who has a line in the account, in the order of its lines. */
const usersOfAccount = (model: Model, accountId: string) =>
  linesOfAccount(model, accountId).flatMap((line) => {
    const user = personByNumber(model, line.msisdn);
    return user ? [{ line, user }] : [];
  });

/** What a token says of its owner, in both generations: parallel lists and one list of users. */
const claimsOf = (model: Model, person: Person) => {
  const line = lineByNumber(model, person.msisdn);
  const users = line ? usersOfAccount(model, line.accountId) : [];
  return {
    preferred_username: person.msisdn,
    ssoId: person.ssoId,
    status: person.status,
    userType: person.userType,
    groups: [person.group],
    ...(person.customerId && { customerId: person.customerId }),
    ...(line && {
      accountId: line.accountId,
      subscriptionId: line.id,
      deviceId: [line.deviceId],
    }),
    account_groups: users.map(({ user }) => user.group),
    account_subscriptions: users.map((each) => each.line.id),
    account_msisdns: users.map(({ user }) => user.msisdn),
    account_user_status: users.map(({ user }) => user.status),
    account_user_ids: users.map(({ user }) => user.ssoId),
    accountContextUsers: users.map(({ line: { id }, user }) => ({
      msisdn: user.msisdn,
      subscriptionId: id,
      groups: [user.group],
      userStatus: user.status,
      ssoId: user.ssoId,
    })),
  };
};

const claimsOfAgent = ({ ssoId, email, msisdn, name, group }: Agent) => ({
  preferred_username: msisdn,
  ssoId,
  agentId: ssoId,
  email,
  name,
  groups: [group],
});

export type TokenDesk = {
  /** With an agent, the token is for acting in the person's place. */
  issue: (model: Model, person: Person, agent?: Agent) => TokenPair;
  issueForAgent: (agent: Agent) => TokenPair;
  /** Whose token this is; nobody's when it has expired, was signed out or names no one. */
  ownerOf: (model: Model, token: string) => Person | undefined;
  /** The agent who uses this token, be it the agent's own or a customer's. */
  agentOf: (token: string) => Agent | undefined;
  signOut: (token: string) => void;
};

/** Tokens are read, not remembered, so that a page stays signed in when the sandbox restarts. */
export const createTokenDesk = (clock: Clock): TokenDesk => {
  const signedOut = new Set<string>();

  const issue = (claims: object) => {
    const issuedAt = Math.floor(clock.now().getTime() / 1000);
    const payload = {
      ...claims,
      iat: issuedAt,
      exp: issuedAt + LIFETIME_IN_SECONDS,
      jti: randomUUID(),
    };
    return {
      token: `${encode({ alg: 'none', typ: 'JWT' })}.${encode(payload)}.`,
      auth: randomUUID(),
    };
  };

  /** Of a token that still holds. */
  const read = (token: string) => {
    const claims = signedOut.has(token) ? undefined : decode(token);
    return (claims?.exp ?? 0) * 1000 < clock.now().getTime() ? undefined : claims;
  };

  return {
    issue: (model, person, agent) =>
      issue({ ...claimsOf(model, person), ...(agent && { agentId: agent.ssoId }) }),
    issueForAgent: (agent) => issue(claimsOfAgent(agent)),
    ownerOf: (model, token) => personBySsoId(model, read(token)?.ssoId ?? ''),
    agentOf: (token) => {
      const agentId = read(token)?.agentId;
      return agents.find(({ ssoId }) => ssoId === agentId);
    },
    signOut: (token) => {
      signedOut.add(token);
    },
  };
};
