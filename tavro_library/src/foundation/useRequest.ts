import { useCallback } from 'react';
import { useNewest } from './newest';
import { RequestStatusEnum } from './requests/requestValues';
import { useOwnedState } from './useOwned';

export interface LoadState<Result> {
  status: RequestStatusEnum;
  /** Of the last load that went well, also while the next one is under way. */
  result?: Result;
  /** Why it failed. */
  error?: string;
}

const toText = (error: unknown) => (error instanceof Error ? error.message : String(error));

/**
 * A load that begins when the unit says so; `useSelectionLoad` is for what follows a selection. Only
 * the newest load is heard, and none that began before a reset or for another `owner`.
 */
export function useRequest<Result>(initialResult?: Result, owner?: string) {
  const startLoad = useNewest(owner);
  const [request, setRequest] = useOwnedState<LoadState<Result>>(
    () =>
      initialResult === undefined
        ? { status: RequestStatusEnum.Waiting }
        : { status: RequestStatusEnum.Success, result: initialResult },
    owner,
  );

  /** Gives nothing when the load was overtaken. `onEnd` runs in the moment in which the state changes. */
  const run = useCallback(
    async (load: () => Promise<Result>, onEnd?: (result: Result | undefined) => void) => {
      const isNewest = startLoad();
      setRequest(({ result }) => ({ status: RequestStatusEnum.InProgress, result }));
      const finish = (outcome: LoadState<Result>) => {
        if (!isNewest()) return undefined;
        setRequest(outcome);
        onEnd?.(outcome.result);
        return outcome;
      };
      try {
        return finish({ status: RequestStatusEnum.Success, result: await load() });
      } catch (error) {
        return finish({ status: RequestStatusEnum.Error, error: toText(error) });
      }
    },
    [startLoad, setRequest],
  );

  const reset = useCallback(() => {
    startLoad();
    setRequest({ status: RequestStatusEnum.Waiting });
  }, [startLoad, setRequest]);

  return { ...request, run, reset };
}
