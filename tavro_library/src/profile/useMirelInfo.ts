/*
 * Reads the available loyalty points of the signed-in number and tells apart who has none, who
 * hasn't joined, and who couldn't be looked up. An effect clears and reloads when the number or
 * the switch changes, and callers can also reload by hand.
 */
import { useEffect, useEffectEvent } from 'react';
import { fetchMirelAccountDetails } from '../foundation/calls/campaign';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { HttpStatusCodeEnum, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { mapMirelAccountDetails } from './mirelAccount';

/** Null for who hasn't joined the loyalty programme. */
async function loadPoints(msisdn: string) {
  // Not found is tested first, because it means not having joined and mustn't end as an error. An
  // account without a balance gets "0".
  const response = await fetchMirelAccountDetails({ msisdn });
  if (response.statusCode === HttpStatusCodeEnum.NOT_FOUND) return null;
  if (response.status === ResponseStatusEnum.ERROR || !response.data) return raise();
  return {
    availablePoints: mapMirelAccountDetails(response.data)?.balanceRewardPoints || '0',
  };
}

interface MirelInfoOptions extends LoadingCallbacks {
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
  // Undefined is not known yet, null is not enrolled, and an object holds the points.
  const { status, result, run, reset } = useRequest<{ availablePoints: string } | null>();
  const reload = () => run(() => loadPoints(msisdn));

  // Lets the effect call the latest reload without listing it as a dependency, which would run the
  // effect after each render.
  const load = useEffectEvent(reload);
  useEffect(() => {
    // Clears first, so that the points of the previous number don't stay when the next one isn't
    // loaded.
    reset();
    if (shouldLoadInfo && msisdn) void load();
  }, [shouldLoadInfo, msisdn, reset]);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, { onLoadingStart, onLoadingDone });

  return {
    mirelInfo: result ?? undefined,
    reload,
    hasError: status === RequestStatusEnum.Error,
    isNotEnrolled: result === null,
  };
}
