import { fetchAccountProducts } from '../calls/account';
import { getConfigs } from '../configuration/configs';
import { hasId, isRecord, isValue } from '../requests/answers';
import { requireAnswer } from '../requests/requireAnswer';
import { ProductStatus } from '../values/plans';
import { type AccountContextUser, type TokenClaims, toRole } from './tokenClaims';
import { type AccountLine, type AccountSubscription, SessionProviderRoleEnum } from './userSession';

/** A line as the account lists its products. */
interface DeviceProduct {
  id: string;
  msisdn: string;
  activationCode?: string;
  /** The offer that its SIM card came with. */
  simEpcOfferId?: string;
  relatedEntity: { id: string; alias?: string; status?: ProductStatus };
  productOffering?: { id?: string; resourceId?: string };
}

const hasPhysicalSim = (offerId?: string) =>
  Boolean(offerId && getConfigs().physicalSimIds?.split(';').includes(offerId));

const toAccountLine = ({
  id,
  msisdn,
  activationCode,
  simEpcOfferId,
  relatedEntity,
  productOffering,
}: DeviceProduct): AccountLine => ({
  id: relatedEntity.id,
  msisdn,
  alias: relatedEntity.alias,
  deviceId: id,
  status: relatedEntity.status,
  activationCode,
  canBuyESimSwap: hasPhysicalSim(simEpcOfferId),
  mobileLinePO: productOffering?.id,
  mobileLinePOInstanceId: productOffering?.resourceId,
});

/** The lines of an account, without what their users may do. */
export async function fetchAccountSubscriptions(accountId: string): Promise<AccountLine[]> {
  const answer = await requireAnswer(
    fetchAccountProducts<DeviceProduct>({
      accountId,
      type: 'device',
      product: isRecord({ msisdn: isValue, relatedEntity: hasId }),
    }),
  );
  return answer?.products.map(toAccountLine) ?? [];
}

/** Someone who uses a line of the account, as the token names them. */
interface LineUser {
  lineId: string;
  msisdn: string;
  role?: SessionProviderRoleEnum;
  SSOStatus?: string;
  SSOId?: string;
}

/** Older tokens: five lists side by side, where a gap in one of the first four voids the position. */
function readListedUsers({
  account_groups: groups,
  account_subscriptions: lineIds,
  account_msisdns: msisdns,
  account_user_status: statuses,
  account_user_ids: ssoIds,
}: TokenClaims): LineUser[] {
  return (lineIds ?? []).flatMap((lineId, position) => {
    const group = groups?.[position];
    const msisdn = msisdns?.[position];
    const SSOStatus = statuses?.[position];
    if (!lineId || !group || !msisdn || !SSOStatus) return [];
    return { lineId, msisdn, role: toRole(group), SSOStatus, SSOId: ssoIds?.[position] };
  });
}

/** Newer tokens: a record for each user. */
const readContextUsers = (users: AccountContextUser[]): LineUser[] =>
  users.map(({ subscriptionId, msisdn, groups, userStatus, ssoId }) => ({
    lineId: subscriptionId,
    msisdn,
    role: toRole(groups?.[0]),
    SSOStatus: userStatus,
    SSOId: ssoId,
  }));

/** Gives each line the role of its user; a line without one is not for this session. */
function joinLinesWithUsers(
  lines: AccountLine[],
  users: LineUser[],
  getRole: (line: AccountLine, user?: LineUser) => SessionProviderRoleEnum | undefined,
): AccountSubscription[] {
  return lines.flatMap((line) => {
    const user = users.find(({ lineId, msisdn }) => lineId === line.id && msisdn === line.msisdn);
    const role = getRole(line, user);
    if (!role || line.status === ProductStatus.TERMINATED) return [];
    return {
      ...line,
      role,
      isAdmin: role === SessionProviderRoleEnum.ADMIN,
      SSOStatus: user?.SSOStatus,
      SSOId: user?.SSOId,
    };
  });
}

const isOwnLine = (line: AccountLine, claims: TokenClaims) =>
  line.msisdn === claims.preferred_username && line.id === claims.subscriptionId;

/** First generation. The user's own line counts even when the token doesn't list its user. */
export const mapTokenSubscriptions = (claims: TokenClaims, lines: AccountLine[]) =>
  joinLinesWithUsers(
    lines,
    readListedUsers(claims),
    (line, user) =>
      user?.role ?? (isOwnLine(line, claims) ? toRole(claims.groups?.[0]) : undefined),
  );

const SEES_ALL_LINES: readonly (SessionProviderRoleEnum | undefined)[] = [
  SessionProviderRoleEnum.ADMIN,
  SessionProviderRoleEnum.NONE,
];

/** Second generation. Lines without a status are left out; a plain user sees only the own number. */
export const mapAccountContextUsers = (
  users: AccountContextUser[],
  lines: AccountLine[],
  msisdn: string | undefined,
  role: SessionProviderRoleEnum | undefined,
) =>
  joinLinesWithUsers(lines, readContextUsers(users), (_, user) => user?.role).filter(
    (line) => line.status && (SEES_ALL_LINES.includes(role) || line.msisdn === msisdn),
  );
