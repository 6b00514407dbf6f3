import { SessionProviderRoleEnum, type SSOStatusEnum, type UserAccountType } from './userSession';

/** The groups that mark the token of a customer. */
export enum SessionGroupEnum {
  ADMIN = '/admin',
  USER = '/users',
  INITIAL = '/initial',
  GUEST_BAU = '/guestBau',
}

const rolesByGroup: ReadonlyMap<string | undefined, SessionProviderRoleEnum> = new Map([
  [SessionGroupEnum.ADMIN, SessionProviderRoleEnum.ADMIN],
  [SessionGroupEnum.USER, SessionProviderRoleEnum.USER],
  [SessionGroupEnum.INITIAL, SessionProviderRoleEnum.NONE],
  [SessionGroupEnum.GUEST_BAU, SessionProviderRoleEnum.GUEST_BAU],
]);

export interface AccountContextUser {
  msisdn: string;
  subscriptionId: string;
  groups?: string[];
  userStatus?: string;
  ssoId?: string;
}

/** What the gateway says of the user in the token. Any claim may be missing. */
export interface TokenClaims {
  preferred_username?: string;
  accountId?: string;
  customerId?: string;
  ssoId?: string;
  status?: SSOStatusEnum;
  groups?: string[];
  subscriptionId?: string;
  deviceId?: string[];
  userType?: UserAccountType;
  /** When the gateway has made the token, in seconds. */
  iat?: number;
  /** The users of the account, in older tokens as lists side by side … */
  account_groups?: string[];
  account_subscriptions?: string[];
  account_msisdns?: string[];
  account_user_status?: string[];
  account_user_ids?: string[];
  /** … and in newer ones as records. */
  accountContextUsers?: AccountContextUser[];
}

function decodeBase64Url(text: string) {
  const bytes = atob(text.replaceAll('-', '+').replaceAll('_', '/'));
  // The bytes are UTF-8, which this reads everywhere; not every phone has a decoder for it.
  return decodeURIComponent(
    Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''),
  );
}

export function findClaims<Claims = TokenClaims>(token?: string): Claims | undefined {
  try {
    const claims: unknown = JSON.parse(decodeBase64Url(token?.split('.')[1] ?? ''));
    return typeof claims === 'object' && claims !== null ? (claims as Claims) : undefined;
  } catch {
    return undefined;
  }
}

/** Reads the claims without checking the signature, which is the gateway's to do. */
export function decodeJwtPayload<Claims = TokenClaims>(token: string): Claims {
  const claims = findClaims<Claims>(token);
  // The parser's own message would quote the token.
  if (!claims) throw new Error('The token can not be read');
  return claims;
}

/** A number can change, and a guest may have nothing else. */
const isSamePerson = (one: TokenClaims, other: TokenClaims) =>
  one.ssoId && other.ssoId
    ? one.ssoId === other.ssoId
    : one.preferred_username === other.preferred_username;

/** Whether two tokens are known to be of two people. */
export function areOfTwoPeople(token?: string, otherToken?: string) {
  const [one, other] = [findClaims(token), findClaims(otherToken)];
  return one !== undefined && other !== undefined && !isSamePerson(one, other);
}

/** Whether a token can take the place of another: one of the same person, and not an older one. */
export function isSuccessor(token: string, earlierToken: string) {
  const now = findClaims(token);
  const before = findClaims(earlierToken);
  if (!now || !before) return false;
  const isOlder = now.iat && before.iat && now.iat < before.iat;
  return isSamePerson(now, before) && !isOlder;
}

/** Whether the user was registered, or came to another account, between two tokens. */
export function tellsOfMove(token: string, earlierToken: string) {
  const now = findClaims(token);
  const before = findClaims(earlierToken);
  return now?.status !== before?.status || now?.accountId !== before?.accountId;
}

export const toRole = (group?: string) => rolesByGroup.get(group);

export const isSessionToken = (token?: string) =>
  toRole(findClaims(token)?.groups?.[0]) !== undefined;

export const hasMandatoryTokenClaims = ({
  status,
  preferred_username: msisdn,
  ssoId,
  groups,
}: TokenClaims) => Boolean(status && msisdn && ssoId && groups?.length);
