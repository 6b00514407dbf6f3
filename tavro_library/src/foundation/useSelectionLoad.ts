import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useFeatureTogglesContext } from './flags/FeatureToggles';
import { useNewest } from './newest';
import { RequestStatusEnum } from './requests/requestValues';

/** A new one for every load, so that the same selection can be loaded again. */
interface LoadRequest {
  selection?: string;
  /** Adds to what there is. */
  continues?: boolean;
}

interface FinishedLoad<Result> {
  request: LoadRequest;
  hasFailed: boolean;
  /** Of the last load of this selection that went well. */
  result?: Result;
}

interface Loads<Result> {
  request: LoadRequest;
  finished?: FinishedLoad<Result> | undefined;
}

/**
 * Loads what belongs to a selection: when the screen is shown, when the selection changes and when
 * asked to. Only the newest load is heard, and nothing is shown under another selection than its
 * own. Without a selection there is nothing to load. What is loaded may hang on a flag, so that no load
 * begins before these are known.
 */
export function useSelectionLoad<Result>(
  selection: string | undefined,
  /**
   * Rejects when it fails. Gets what there is when it is to go on from there, and may show what it
   * has before all of it is there.
   */
  load: (previous: Result | undefined, show: (result: Result) => void) => Promise<Result>,
) {
  const { isPending: areFlagsPending } = useFeatureTogglesContext();
  const startLoad = useNewest();
  const [{ request, finished }, setLoads] = useState<Loads<Result>>({ request: { selection } });
  if (request.selection !== selection) setLoads({ request: { selection }, finished });

  const result = finished?.request.selection === selection ? finished?.result : undefined;
  const loadSelection = useEffectEvent((show: (result: Result) => void) =>
    load(request.continues ? result : undefined, show),
  );
  useEffect(() => {
    if (request.selection === undefined || areFlagsPending) return;
    const isNewest = startLoad();
    const finish = (outcome: Omit<FinishedLoad<Result>, 'request'>) => {
      if (!isNewest()) return;
      setLoads((loads) => {
        const isSame = loads.finished?.request.selection === request.selection;
        const earlier = isSame ? loads.finished?.result : undefined;
        return { ...loads, finished: { result: earlier, ...outcome, request } };
      });
    };
    const show = (loaded: Result) => finish({ hasFailed: false, result: loaded });
    void loadSelection(show).then(show, () => finish({ hasFailed: true }));
  }, [request, startLoad, areFlagsPending]);

  const isLoading = selection !== undefined && finished?.request !== request;
  const hasFailed = finished?.request === request && finished.hasFailed;
  const getStatus = () => {
    if (selection === undefined) return RequestStatusEnum.Waiting;
    if (isLoading) return RequestStatusEnum.InProgress;
    return hasFailed ? RequestStatusEnum.Error : RequestStatusEnum.Success;
  };
  return {
    result,
    isLoading,
    isLoadingMore: isLoading && request.continues === true,
    hasFailed,
    status: getStatus(),
    reload: useCallback(
      () => setLoads((loads) => ({ ...loads, request: { selection: loads.request.selection } })),
      [],
    ),
    /** Does nothing while a load is under way: a list may tell of its end twice before it is drawn anew. */
    loadMore: useCallback(
      () =>
        setLoads((loads) => {
          const { selection: current } = loads.request;
          const isUnderWay = loads.finished?.request !== loads.request;
          return isUnderWay
            ? loads
            : { ...loads, request: { selection: current, continues: true } };
        }),
      [],
    ),
  };
}
