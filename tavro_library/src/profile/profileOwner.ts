import { findSelectedLine } from '../foundation/session/selectedLine';
import type { UserSession } from '../foundation/session/userSession';

/** Whose profile is shown: the customer's own, or that of the line in view. */
export function getProfileOwner(session: UserSession): { msisdn: string; SSOId: string } {
  const { msisdn, SSOId, selectedAccountOrSubscription } = session;
  const line = findSelectedLine(session);
  // Not every token says whose the lines are.
  const isOwn = selectedAccountOrSubscription.isAccount || line?.msisdn === msisdn;
  return isOwn ? { msisdn, SSOId } : { msisdn: line?.msisdn ?? '', SSOId: line?.SSOId ?? '' };
}
