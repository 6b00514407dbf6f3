import type { RequestTokens } from './requestTokens';
import { SessionGroupEnum, type TokenClaims } from './tokenClaims';
import {
  type AccountSubscription,
  type SelectedAccountOrSubscription,
  SessionProviderRoleEnum,
  SSOStatusEnum,
  type UserSession,
} from './userSession';

interface SessionFields {
  claims: TokenClaims;
  requestsToken: RequestTokens;
  msisdn: string;
  role: SessionProviderRoleEnum;
  lines: AccountSubscription[];
  isAccountOnly?: boolean;
}

/** Goes on showing what was shown before, as long as the session has a line of that id. */
export const keepSelection = (
  session: UserSession,
  previous: SelectedAccountOrSubscription,
): UserSession =>
  session.accountSubscriptions.some(({ id }) => id === previous.id)
    ? { ...session, selectedAccountOrSubscription: previous }
    : session;

/** What is shown as long as nothing else was chosen: the user's own line. */
export const chooseFirstLine = (
  lines: readonly AccountSubscription[],
  msisdn: string,
): SelectedAccountOrSubscription => ({
  id: lines.find((line) => line.msisdn === msisdn)?.id || lines[0]?.id || '',
  isAccount: false,
});

export function buildSession({
  claims,
  requestsToken,
  msisdn,
  role,
  lines,
  isAccountOnly = false,
}: SessionFields): UserSession {
  return {
    isUserAuthenticated: true,
    SSOId: claims.ssoId ?? '',
    msisdn,
    accountId: claims.accountId ?? '',
    role,
    accountSubscriptions: lines,
    selectedAccountOrSubscription: {
      ...chooseFirstLine(lines, msisdn),
      isAccount: isAccountOnly,
    },
    requestsToken,
    SSOStatus: claims.status ?? SSOStatusEnum.ACTIVE,
    customerId: claims.customerId,
    userType: claims.userType || undefined,
  };
}

/** The user's own entry, made from nothing but the token. */
export const describeOwnLine = (
  claims: TokenClaims,
  role: SessionProviderRoleEnum,
  { id = '', deviceId = '' }: { id?: string; deviceId?: string } = {},
): AccountSubscription => ({
  id,
  deviceId,
  msisdn: claims.preferred_username ?? '',
  canBuyESimSwap: false,
  role,
  isAdmin: role === SessionProviderRoleEnum.ADMIN,
  SSOStatus: claims.status,
});

export const isGuestBau = ({ groups }: TokenClaims) =>
  groups?.includes(SessionGroupEnum.GUEST_BAU) ?? false;

/** A session that shows the account itself, since there are no lines to show. */
export function createAccountSession(
  requestsToken: RequestTokens,
  claims: TokenClaims,
): UserSession {
  const role = isGuestBau(claims)
    ? SessionProviderRoleEnum.GUEST_BAU
    : SessionProviderRoleEnum.ADMIN;
  return buildSession({
    claims,
    requestsToken,
    msisdn: claims.preferred_username ?? '',
    role,
    lines: [describeOwnLine(claims, role, { id: claims.accountId })],
    isAccountOnly: true,
  });
}
