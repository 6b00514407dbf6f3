/*
 * Turns the claims of a decoded token into a user session, along one of two paths chosen by a
 * flag. Both paths fetch the account's lines when the token names an account, then match them with
 * what the token says of its users. When there are no lines to match, both settle for an account
 * session made of the claims alone; when the role is unknown or the match comes out empty, they
 * raise.
 */
import { raise } from '../requests/raise';
import { ErrorCodeEnum } from '../requests/requestValues';
import {
  fetchAccountSubscriptions,
  mapAccountContextUsers,
  mapTokenSubscriptions,
} from './accountLines';
import { buildSession, createAccountSession, describeOwnLine, isGuestBau } from './buildSession';
import type { RequestTokens } from './requestTokens';
import {
  decodeJwtPayload,
  hasMandatoryTokenClaims,
  SessionGroupEnum,
  type TokenClaims,
  toRole,
} from './tokenClaims';
import { SessionProviderRoleEnum, UserAccountType, type UserSession } from './userSession';

/** First generation: the token lists the account's users side by side. */
export async function createSessionFromToken(
  token: string,
  auth: string,
  typedMsisdn?: string,
): Promise<UserSession> {
  const claims = decodeJwtPayload(token);
  const requestsToken = { token, auth };
  const { accountId, status, groups, subscriptionId, preferred_username: msisdn } = claims;
  // The status is needed in either case, while a missing account is accepted only from a guest
  // that isGuestBau recognises.
  if (!status || !(accountId || isGuestBau(claims))) raise(ErrorCodeEnum.INVALID_DATA);

  const accountLines = accountId ? await fetchAccountSubscriptions(accountId) : [];
  if (accountLines.length === 0) return createAccountSession(requestsToken, claims);

  const lines = mapTokenSubscriptions(claims, accountLines);
  const role = toRole(groups?.[0]);
  if (!role || lines.length === 0) raise(ErrorCodeEnum.INVALID_DATA);
  // The own line must have the token's subscription id and also carry the typed number or the
  // token's. Failing that, it is described from the claims, so a session can still be built.
  const ownLine =
    lines.find(
      (line) =>
        line.id === subscriptionId && (line.msisdn === typedMsisdn || line.msisdn === msisdn),
    ) ?? describeOwnLine(claims, role, { id: subscriptionId, deviceId: claims.deviceId?.[0] });
  // A plain user gets just the own line, even when the account has several.
  return buildSession({
    claims,
    requestsToken,
    msisdn: ownLine.msisdn,
    role: ownLine.role,
    lines: role === SessionProviderRoleEnum.USER ? [ownLine] : lines,
  });
}

/**
 * The element type admits undefined so that includes accepts groups?.[0] from a token without
 * groups.
 */
const GUEST_GROUPS: readonly (string | undefined)[] = [
  SessionGroupEnum.INITIAL,
  SessionGroupEnum.GUEST_BAU,
];

/** A guest who has yet to buy: the back end holds nothing to show. */
const createInitialGuestSession = (requestsToken: RequestTokens, claims: TokenClaims) =>
  buildSession({
    claims: { ...claims, customerId: '' },
    requestsToken,
    msisdn: claims.preferred_username ?? '',
    role: SessionProviderRoleEnum.INITIAL,
    lines: [describeOwnLine(claims, SessionProviderRoleEnum.INITIAL)],
    isAccountOnly: true,
  });

interface SessionRequest {
  requestsToken: RequestTokens;
  /** The number typed at login. */
  msisdn?: string;
  /** Whether guests who have yet to buy get a role of their own. */
  isTvr3690Enabled: boolean;
}

/** Second generation: the token describes each user of the account, and a guest may have none. */
export async function createSessionFromTokenV2({
  requestsToken,
  msisdn: typedMsisdn,
  isTvr3690Enabled,
}: SessionRequest): Promise<UserSession> {
  const claims = decodeJwtPayload(requestsToken.token);
  const { accountId, groups, userType, preferred_username: msisdn } = claims;

  const isGuest = userType === UserAccountType.GUEST && GUEST_GROUPS.includes(groups?.[0]);
  // This has to come before the account check: a guest of the INITIAL group without an account
  // would otherwise raise MANDATORY_DATA, as happens when the flag is off.
  if (isTvr3690Enabled && isGuest) return createInitialGuestSession(requestsToken, claims);
  if (!accountId) {
    if (groups?.[0] !== SessionGroupEnum.GUEST_BAU) raise(ErrorCodeEnum.MANDATORY_DATA);
    return createAccountSession(requestsToken, claims);
  }

  const accountLines = await fetchAccountSubscriptions(accountId);
  // An empty typed number also falls back to the token's, which ?? would not do.
  const shownMsisdn = typedMsisdn || msisdn;
  if (!accountLines.some((line) => line.msisdn === shownMsisdn))
    return createAccountSession(requestsToken, claims);

  const role = toRole(groups?.[0]);
  const users = claims.accountContextUsers ?? [];
  const lines = mapAccountContextUsers(users, accountLines, msisdn, role);
  // Checked only here, so that missing claims don't stop the account session above.
  if (!hasMandatoryTokenClaims(claims) || !msisdn || !role || lines.length === 0)
    raise(ErrorCodeEnum.MANDATORY_DATA);
  return buildSession({ claims, requestsToken, msisdn, role, lines });
}

interface SessionFlags {
  enableAcountContextUsersJWTExtension: boolean;
  isTvr3690Enabled: boolean;
}

/** The generation that the flags choose. */
export const createSessionByFlags = (
  { enableAcountContextUsersJWTExtension, isTvr3690Enabled }: SessionFlags,
  requestsToken: RequestTokens,
  /** The number typed at login. */
  msisdn?: string,
) =>
  enableAcountContextUsersJWTExtension
    ? createSessionFromTokenV2({ requestsToken, msisdn, isTvr3690Enabled })
    : createSessionFromToken(requestsToken.token, requestsToken.auth, msisdn);
