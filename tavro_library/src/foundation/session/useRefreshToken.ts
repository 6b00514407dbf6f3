import { useEffect, useEffectEvent, useState } from 'react';
import { getConfigs } from '../configuration/configs';
import { type LoadingCallbacks, useLoadingCallbacks } from '../holders/useLoadingCallbacks';
import { useNewest } from '../newest';
import { ResponseStatusEnum } from '../requests/apiResponse';
import { RequestStatusEnum } from '../requests/requestValues';
import { requestTokenRefresh } from './authentication';
import { followRequestUser } from './requestTokens';
import { getSession, subscribeToSession } from './sessionStore';
import { useSignOut } from './useSignOut';

/** Waits until the session holds another token; false when none comes in the time of a request. */
const waitForNewToken = (token: string) =>
  new Promise<boolean>((resolve) => {
    const end = (hasNewToken: boolean) => {
      clearTimeout(timer);
      unsubscribe();
      resolve(hasNewToken);
    };
    const check = () => {
      const session = getSession();
      if (session.requestsToken.token !== token) end(session.isUserAuthenticated);
    };
    const timer = setTimeout(() => end(false), getConfigs().timeoutRequestsInMilliseconds);
    const unsubscribe = subscribeToSession(check);
    check();
  });

interface RefreshTokenOptions extends LoadingCallbacks {
  /** Called once the session says what the new token says. */
  onFinish?: () => void;
}

/** Has the session made anew from what the back end knows now. */
export function useRefreshToken({
  onLoadingStart,
  onLoadingDone,
  onFinish,
}: RefreshTokenOptions = {}) {
  const [status, setStatus] = useState(RequestStatusEnum.Waiting);
  const startRefresh = useNewest();
  const signOut = useSignOut();
  const isLoading = status === RequestStatusEnum.InProgress;
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  const finish = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    if (status === RequestStatusEnum.Success) finish();
  }, [status]);

  return {
    async refreshToken() {
      const isNewest = startRefresh();
      const isSameUser = followRequestUser();
      const { token } = getSession().requestsToken;
      setStatus(RequestStatusEnum.InProgress);
      const response = await requestTokenRefresh();
      const isRefused = response.status === ResponseStatusEnum.ERROR;
      if (isRefused && isSameUser()) signOut(true);
      const hasNewToken = !isRefused && (await waitForNewToken(token));
      if (isNewest()) setStatus(hasNewToken ? RequestStatusEnum.Success : RequestStatusEnum.Error);
    },
  };
}
