import { findSelectedLine } from '../foundation/session/selectedLine';
import type { UserSession } from '../foundation/session/userSession';

/** Whose profile is shown: the customer's own, or that of the line in view. */
export function getProfileOwner(session: UserSession): { msisdn: string; SSOId: string } {
  const { msisdn, SSOId, selectedAccountOrSubscription } = session;
  if (selectedAccountOrSubscription.isAccount) return { msisdn, SSOId };
  const line = findSelectedLine(session);
  return { msisdn: line?.msisdn ?? '', SSOId: line?.SSOId ?? '' };
}
