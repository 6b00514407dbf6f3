import { createNewest } from '../newest';
import { getDefaultHeader, setDefaultHeaders } from '../requests/httpClient';

/** The values of the headers "Authorization" and "authenticationToken". */
export interface RequestTokens {
  token: string;
  auth: string;
}

const startUser = createNewest();
let isSameUser = startUser();

/**
 * Says, at any later moment, whether requests still go out for the user they go out for now. The
 * answer to a request of an earlier user must change nothing: it may come long after the sign-out.
 * For one user it is always the same function.
 */
export const followRequestUser = () => isSameUser;

/** Makes every answer to what was sent so far one for an earlier user. */
export function forgetRequestUser() {
  isSameUser = startUser();
}

export const getRequestTokens = (): RequestTokens => ({
  token: getDefaultHeader('Authorization') ?? '',
  auth: getDefaultHeader('authenticationToken') ?? '',
});

/** From here on requests go out for the user of these tokens; empty ones are not sent. */
export function setRequestTokens(tokens?: RequestTokens) {
  if (!tokens) return;
  forgetRequestUser();
  setDefaultHeaders({ Authorization: tokens.token, authenticationToken: tokens.auth });
}

export const removeRequestTokens = () => setRequestTokens({ token: '', auth: '' });

/** Takes newer tokens of the same user. */
export const renewRequestTokens = (token: string, auth?: string) =>
  setDefaultHeaders({ Authorization: token, ...(auth && { authenticationToken: auth }) });
