import { raise } from '../foundation/requests/raise';
import { renewSession } from '../foundation/session/renewSession';
import { getSession } from '../foundation/session/sessionStore';
import { isUserRegistered } from '../foundation/session/userSession';

/** The session, if its line turns out to be registered. Rejects when that can't be told now. */
export async function findRegisteredSession() {
  if ((await renewSession()) !== 'renewed') raise();
  const session = getSession();
  return isUserRegistered(session.SSOStatus) ? session : undefined;
}
