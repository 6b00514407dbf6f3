import { HttpStatusCodeEnum } from '../requests/apiResponse';
import { watchRequests } from '../requests/httpClient';
import { buildServiceUrl } from '../requests/serviceUrl';
import { isSuccessor } from './tokenClaims';

interface TokenWatcher {
  /** Customers and agents each follow the tokens of their own kind. */
  isOwnToken: (token?: string) => boolean;
  /** Gives what says, at any later moment, whether that user is still signed in. */
  followUser: () => () => boolean;
  /** The token that the session was made of. */
  getToken: () => string;
  /** The last that was taken; the session may still be being made of it. */
  getNewestToken: () => string;
  /** The answer has brought another token, and perhaps its counterpart. */
  onNewToken: (token: string, auth?: string) => void;
  /** The gateway takes the token no longer. */
  onRefused: () => void;
  /** It takes the token, but not for this address. */
  onForbidden?: (url: string, token?: string) => void;
}

const isGatewayAddress = (url: string) => url.startsWith(buildServiceUrl({}));

/**
 * Follows what the gateway says of the signed-in user's tokens. The answer to a request that someone
 * signed out since, or that went out with tokens of its own, says nothing about them; nor does one
 * that a phone or a server on the way has kept, which may name whoever asked before.
 */
export const watchTokens = ({
  isOwnToken,
  followUser,
  getToken,
  getNewestToken,
  onNewToken,
  onRefused,
  onForbidden,
}: TokenWatcher) =>
  watchRequests(({ url, authorization, hasOwnAuthorization }) => {
    if (hasOwnAuthorization || !isGatewayAddress(url)) return undefined;
    const isSameUser = followUser();
    return ({ isSuccess, status, headers }) => {
      const { newlightweighttoken: token, authenticationtoken: auth } = headers;
      const isRenewed = isSuccess && token && token !== getToken();
      const isRefused = status === HttpStatusCodeEnum.UNAUTHORIZED;
      const isForbidden = onForbidden && status === HttpStatusCodeEnum.FORBIDDEN;
      // Few answers say any of it, and only they are worth decoding the token for.
      if (!(isRenewed || isRefused || isForbidden) || !isSameUser() || !isOwnToken(authorization))
        return;
      if (isRefused) onRefused();
      else if (isForbidden) onForbidden(url, authorization);
      else if (isRenewed && isSuccessor(token, getNewestToken())) onNewToken(token, auth);
    };
  });
