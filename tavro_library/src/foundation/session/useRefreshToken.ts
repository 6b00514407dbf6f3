import { useEffect, useEffectEvent, useState } from 'react';
import { type LoadingCallbacks, useLoadingCallbacks } from '../holders/useLoadingCallbacks';
import { useNewest } from '../newest';
import { RequestStatusEnum } from '../requests/requestValues';
import { renewSession } from './renewSession';
import { followRequestUser } from './requestTokens';
import { signOut } from './signOut';

export interface RefreshTokenOptions extends LoadingCallbacks {
  /** Called once the session says what the new token says. */
  onFinish?: () => void;
  /** Called when there is no new token to be had; the user stays signed in. */
  onUnchanged?: () => void;
}

/** Has the session made anew from what the back end knows now. */
export function useRefreshToken({
  onLoadingStart,
  onLoadingDone,
  onFinish,
  onUnchanged,
}: RefreshTokenOptions = {}) {
  const [status, setStatus] = useState(RequestStatusEnum.Waiting);
  const startRefresh = useNewest();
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
      setStatus(RequestStatusEnum.InProgress);
      const renewal = await renewSession();
      if (renewal === 'failed' && isSameUser()) signOut(true);
      if (!isNewest()) return;
      setStatus(renewal === 'renewed' ? RequestStatusEnum.Success : RequestStatusEnum.Error);
      if (renewal === 'unchanged') onUnchanged?.();
    },
  };
}
