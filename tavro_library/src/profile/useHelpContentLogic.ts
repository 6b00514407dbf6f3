/*
 * Loads the help page when it is first shown and again after `tryAgain`. The request status is the
 * only trigger: the effect loads while it is waiting, and resetting it sets that off again.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useHelpPageContent } from './useHelpPageContent';

/** What the help page shows. Another language counts from the next load on. */
export function useHelpContentLogic({
  language,
  ...callbacks
}: LoadingCallbacks & { language: string }) {
  const { pageContent, fetchStatus, fetchHelpPageContent, resetStatus } = useHelpPageContent({
    language,
  });
  const isLoading = fetchStatus === RequestStatusEnum.InProgress;
  useLoadingCallbacks(isLoading, callbacks);

  // An effect event sees the newest fetch function without being a dependency, so a change of
  // language alone starts no load.
  const load = useEffectEvent(() => void fetchHelpPageContent());
  useEffect(() => {
    // An error is not a waiting status, so a failed load doesn't repeat by itself.
    if (fetchStatus === RequestStatusEnum.Waiting) load();
  }, [fetchStatus]);

  return {
    content: pageContent,
    isLoading,
    hasError: fetchStatus === RequestStatusEnum.Error,
    tryAgain: resetStatus,
  };
}
