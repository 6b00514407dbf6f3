import { raise } from '../requests/raise';
import {
  followRequestUser,
  getRequestTokens,
  type RequestTokens,
  setRequestTokens,
} from './requestTokens';
import type { UserSession } from './userSession';

interface SignInOptions {
  /** A checkout goes on with the number in the token, even when no session can be made of it. */
  keepsTokens?: () => boolean;
}

/**
 * Makes the session of new tokens. Requests carry them from the start, since the account's lines are
 * asked for with them; when no session comes of it, requests go out as before.
 */
export async function createSessionWithTokens(
  tokens: RequestTokens,
  createSession: () => Promise<UserSession>,
  { keepsTokens = () => false }: SignInOptions = {},
): Promise<UserSession> {
  const earlierTokens = getRequestTokens();
  setRequestTokens(tokens);
  const isSameUser = followRequestUser();
  try {
    const session = await createSession();
    if (!isSameUser()) raise();
    return session;
  } catch (error) {
    if (!keepsTokens() && isSameUser()) setRequestTokens(earlierTokens);
    throw error;
  }
}
