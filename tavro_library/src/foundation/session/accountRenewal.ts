import { ResponseStatusEnum } from '../requests/apiResponse';
import { requestTokenRefresh } from './authentication';
import { getRequestTokens } from './requestTokens';
import { findClaims, tellsOfMove } from './tokenClaims';

/** The last token that need not be asked about again, and the renewal that began with it. */
let last = { token: '', renewal: Promise.resolve() };

/**
 * A line that has moved leaves its session with a token that names the account before, which is refused
 * from then on. The new token names the one that the line is in, and the session is made anew from it.
 * One that was refused for another reason is renewed only once, or there would be no end.
 */
export function followAccount(url: string, token = '') {
  const accountId = findClaims(token)?.accountId;
  const isNewest = token === getRequestTokens().token;
  if (!accountId || !url.includes(`/${accountId}/`) || !isNewest || token === last.token) return;
  const current = { token, renewal: Promise.resolve() };
  current.renewal = requestTokenRefresh().then(({ status }) => {
    const { token: newest } = getRequestTokens();
    if (status === ResponseStatusEnum.ERROR) current.token = '';
    else if (!tellsOfMove(newest, token)) current.token = newest;
  });
  last = current;
}

/** For who was refused, and may have better luck with a new token. */
export const waitForAccount = () => last.renewal;
