import { getConfigs } from '../configuration/configs';
import { HttpStatusCodeEnum } from '../requests/apiResponse';
import { watchRequests } from '../requests/httpClient';

interface TokenWatcher {
  /** Customers and agents each follow the tokens of their own kind. */
  isOwnToken: (token?: string) => boolean;
  /** Gives what says, at any later moment, whether that user is still signed in. */
  followUser: () => () => boolean;
  /** The token that the session holds. */
  getToken: () => string;
  /** The answer has brought another token, and perhaps its counterpart. */
  onNewToken: (token: string, auth?: string) => void;
  /** The gateway takes the token no longer. */
  onRefused: () => void;
}

const isGatewayAddress = (url: string) => {
  const gateway = getConfigs().services?.apiGatewayEndpoint;
  return Boolean(gateway && url.includes(gateway));
};

/**
 * Follows what the gateway says of the signed-in user's tokens. The answer to a request that someone
 * signed out since, or that went out with tokens of its own, says nothing about them.
 */
export const watchTokens = ({
  isOwnToken,
  followUser,
  getToken,
  onNewToken,
  onRefused,
}: TokenWatcher) =>
  watchRequests(({ url, authorization, hasOwnAuthorization }) => {
    if (hasOwnAuthorization) return undefined;
    const isSameUser = followUser();
    return ({ isSuccess, status, headers }) => {
      const { newlightweighttoken: token, authenticationtoken: auth } = headers;
      const isRenewed = isSuccess && token && token !== getToken();
      const isRefused = status === HttpStatusCodeEnum.UNAUTHORIZED && isGatewayAddress(url);
      // Few answers say either, and only they are worth decoding the token for.
      if (!(isRenewed || isRefused) || !isSameUser() || !isOwnToken(authorization)) return;
      if (isRenewed) onNewToken(token, auth);
      else onRefused();
    };
  });
