import { fetchAccountSubscriptions, mapTokenSubscriptions } from './accountLines';
import { chooseFirstLine, keepSelection } from './buildSession';
import { followRequestUser } from './requestTokens';
import { getSession, setSession } from './sessionStore';
import { decodeJwtPayload } from './tokenClaims';
import { SessionProviderRoleEnum } from './userSession';

/** Gives the session the lines that its account has now, as the role may see them. Rejects when it fails. */
export async function refreshLines(role = getSession().role) {
  const isSameUser = followRequestUser();
  const { accountId, msisdn, requestsToken } = getSession();
  const accountLines = await fetchAccountSubscriptions(accountId);
  const lines = mapTokenSubscriptions(decodeJwtPayload(requestsToken.token), accountLines);
  const ownLine = lines.find((line) => line.msisdn === msisdn);
  const seesOwnLineOnly = ownLine && role !== SessionProviderRoleEnum.ADMIN;
  if (!isSameUser()) return;
  const accountSubscriptions = seesOwnLineOnly ? [ownLine] : lines;
  const session = { ...getSession(), accountSubscriptions };
  const { selectedAccountOrSubscription: shown } = session;
  const first = chooseFirstLine(accountSubscriptions, msisdn);
  setSession(
    // The line that is shown may have left.
    shown.isAccount
      ? session
      : keepSelection({ ...session, selectedAccountOrSubscription: first }, shown),
  );
}
