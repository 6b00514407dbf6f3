import { randomUUID } from 'node:crypto';
import type { Clock } from './clock';
import { linesOfAccount, lineByNumber, personByNumber, personBySsoId, type Model } from './model';
import type { Person } from './records/people';

const LIFETIME_IN_SECONDS = 7 * 24 * 60 * 60;

export type TokenPair = { token: string; auth: string };

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

const decode = (token: string): { ssoId?: string; exp?: number } | undefined => {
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

export type TokenDesk = {
  issue: (model: Model, person: Person) => TokenPair;
  /** Whose token this is; nobody's when it has expired, was signed out or names no one. */
  ownerOf: (model: Model, token: string) => Person | undefined;
  signOut: (token: string) => void;
};

/** Tokens are read, not remembered, so that a page stays signed in when the sandbox restarts. */
export const createTokenDesk = (clock: Clock): TokenDesk => {
  const signedOut = new Set<string>();
  return {
    issue: (model, person) => {
      const issuedAt = Math.floor(clock.now().getTime() / 1000);
      const payload = {
        ...claimsOf(model, person),
        iat: issuedAt,
        exp: issuedAt + LIFETIME_IN_SECONDS,
        jti: randomUUID(),
      };
      return {
        token: `${encode({ alg: 'none', typ: 'JWT' })}.${encode(payload)}.`,
        auth: randomUUID(),
      };
    },
    ownerOf: (model, token) => {
      const claims = signedOut.has(token) ? undefined : decode(token);
      if (!claims?.ssoId || (claims.exp ?? 0) * 1000 < clock.now().getTime()) return undefined;
      return personBySsoId(model, claims.ssoId);
    },
    signOut: (token) => {
      signedOut.add(token);
    },
  };
};
