import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useNewest } from '../foundation/newest';

/** A new one for every load, so that the same selection can be loaded again. */
interface LoadRequest {
  selection?: string;
}

interface FinishedLoad<Result> {
  request: LoadRequest;
  hasFailed: boolean;
  /** Of the last load of this selection that went well. */
  result?: Result;
}

/**
 * Loads what belongs to a selection: when the screen is shown, when the selection changes and when
 * asked to. Only the newest load is heard, and nothing is shown under another selection than its
 * own. Without a selection there is nothing to load.
 */
export function useSelectionLoad<Result>(
  selection: string | undefined,
  /** Rejects when it fails. */
  load: () => Promise<Result>,
) {
  const startLoad = useNewest();
  const [request, setRequest] = useState<LoadRequest>({ selection });
  const [finished, setFinished] = useState<FinishedLoad<Result>>();
  if (request.selection !== selection) setRequest({ selection });

  const loadSelection = useEffectEvent(load);
  useEffect(() => {
    if (request.selection === undefined) return;
    const isNewest = startLoad();
    const run = async () => {
      const outcome = await loadSelection().then(
        (result) => ({ hasFailed: false, result }),
        () => ({ hasFailed: true }),
      );
      if (!isNewest()) return;
      setFinished((previous) => ({
        result: previous?.request.selection === request.selection ? previous?.result : undefined,
        ...outcome,
        request,
      }));
    };
    void run();
  }, [request, startLoad]);

  const isLoading = selection !== undefined && finished?.request !== request;
  return {
    result: finished?.request.selection === selection ? finished?.result : undefined,
    isLoading,
    hasFailed: finished?.request === request && finished.hasFailed,
    reload: useCallback(() => setRequest((previous) => ({ ...previous })), []),
  };
}
