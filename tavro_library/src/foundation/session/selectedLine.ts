import type { UserSession } from './userSession';

type Selection = Pick<UserSession, 'accountSubscriptions' | 'selectedAccountOrSubscription'>;

/** The line in view. */
export const findSelectedLine = ({
  accountSubscriptions,
  selectedAccountOrSubscription,
}: Selection) => accountSubscriptions.find(({ id }) => id === selectedAccountOrSubscription.id);

/** Nothing while the account itself is in view, which a session without lines has an entry for. */
export const findSelectedNumber = (session: Selection) =>
  session.selectedAccountOrSubscription.isAccount ? undefined : findSelectedLine(session)?.msisdn;
