import type { UserSession } from './userSession';

type Selection = Pick<UserSession, 'accountSubscriptions' | 'selectedAccountOrSubscription'>;

/** The line in view. */
export const findSelectedLine = ({
  accountSubscriptions,
  selectedAccountOrSubscription,
}: Selection) => accountSubscriptions.find(({ id }) => id === selectedAccountOrSubscription.id);

/** The line that signed in, whatever is in view. */
export const findOwnLine = ({
  accountSubscriptions,
  msisdn,
}: Pick<UserSession, 'accountSubscriptions' | 'msisdn'>) =>
  accountSubscriptions.find((line) => line.msisdn === msisdn);

/** Nothing while the account itself is in view, which a session without lines has an entry for. */
export const findSelectedNumber = (session: Selection) =>
  session.selectedAccountOrSubscription.isAccount ? undefined : findSelectedLine(session)?.msisdn;
