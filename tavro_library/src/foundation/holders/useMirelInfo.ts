/*
 * Loads the loyalty membership of the session's number and turns the state of that request into
 * what a screen shows. A change of number or of `shouldLoadInfo` clears what is known before
 * anything loads again. `reload` runs the same request without looking at either.
 */
import { useEffect, useEffectEvent } from 'react';
import { type LoadingCallbacks, useLoadingCallbacks } from './useLoadingCallbacks';
import { RequestStatusEnum } from '../requests/requestValues';
import { useSession } from '../session/sessionContext';
import { useRequest } from '../useRequest';
import { loadMirelMembership, type MirelMembership } from '../calls/mirelAccount';

export interface MirelInfoOptions extends LoadingCallbacks {
  /** While it is off, nothing is known. */
  shouldLoadInfo?: boolean;
}

/** The loyalty points of the number that signed in. */
export function useMirelInfo({
  shouldLoadInfo = true,
  onLoadingStart,
  onLoadingDone,
}: MirelInfoOptions = {}) {
  const { msisdn } = useSession().session;
  const { status, result, run, reset } = useRequest<MirelMembership>();
  const reload = () => run(() => loadMirelMembership(msisdn));

  // `reload` is a new function on each render; as a dependency of the effect it would start load
  // after load.
  const load = useEffectEvent(reload);
  useEffect(() => {
    reset();
    if (shouldLoadInfo && msisdn) void load();
  }, [shouldLoadInfo, msisdn, reset]);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, { onLoadingStart, onLoadingDone });

  // Before a result comes, `isMember` is undefined, which counts neither as member nor as not
  // enrolled.
  return {
    mirelInfo: result?.isMember
      ? { availablePoints: result.details?.balanceRewardPoints || '0' }
      : undefined,
    reload,
    hasError: status === RequestStatusEnum.Error,
    isNotEnrolled: result?.isMember === false,
  };
}
