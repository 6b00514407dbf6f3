import { waitForAccount } from './accountRenewal';
import { getRequestTokens, type RequestTokens } from './requestTokens';
import { tellsOfMove } from './tokenClaims';
import type { UserSession } from './userSession';

/**
 * Makes the session of the tokens that requests carry. Making it asks for the account's lines, whose
 * answer may bring the next token: unless it tells of a move, that one waits for the answer after it,
 * or there would be no end.
 */
export async function createNewestSession(
  isSameUser: () => boolean,
  createSession: (tokens: RequestTokens) => Promise<UserSession>,
): Promise<UserSession> {
  const tokens = getRequestTokens();
  const getNewerToken = () => {
    const { token } = getRequestTokens();
    return isSameUser() && token !== tokens.token ? token : undefined;
  };
  try {
    const session = await createSession(tokens);
    const newerToken = getNewerToken();
    if (!newerToken || !tellsOfMove(newerToken, tokens.token)) return session;
  } catch (error) {
    await waitForAccount();
    // The account may have changed while its lines were asked for: the newer token knows.
    if (!getNewerToken()) throw error;
  }
  return createNewestSession(isSameUser, createSession);
}
