/*
 * Asks the back end for a new token and waits until the session in the store has changed its own,
 * so that callers find the renewed session there. The outcome is judged by comparing the store
 * with the token noted before the request.
 */
import { getConfigs } from '../configuration/configs';
import { ResponseStatusEnum } from '../requests/apiResponse';
import { requestTokenRefresh } from './authentication';
import { getRequestTokens } from './requestTokens';
import { getSession, subscribeToSession } from './sessionStore';

/** Ends at the latest when a request would. */
const waitForOtherToken = (token: string) =>
  new Promise<void>((resolve) => {
    // Uses `timer` and `unsubscribe`, which are declared further down, so the first check must
    // come after both.
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const check = () => {
      if (getSession().requestsToken.token !== token) end();
    };
    const timer = setTimeout(end, getConfigs().timeoutRequestsInMilliseconds);
    const unsubscribe = subscribeToSession(check);
    // The token may have changed before the subscription, and then no later change need follow.
    check();
  });

/** Has the session made anew from what the back end knows now; "unchanged" when no new token came. */
export async function renewSession(): Promise<'renewed' | 'unchanged' | 'failed'> {
  const { token } = getSession().requestsToken;
  const response = await requestTokenRefresh();
  if (response.status === ResponseStatusEnum.ERROR) return 'failed';
  const { newlightweighttoken: newToken = token } = response.headers;
  const isTaken = newToken === getRequestTokens().token;
  if (isTaken && newToken !== token) await waitForOtherToken(token);
  // Read again, since the user may have been signed out during the wait.
  const { isUserAuthenticated, requestsToken } = getSession();
  if (!isUserAuthenticated) return 'failed';
  return requestsToken.token === token ? 'unchanged' : 'renewed';
}
