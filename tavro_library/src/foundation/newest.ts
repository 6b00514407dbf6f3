import { useEffect } from 'react';
import { useOwned } from './useOwned';

/**
 * Tells late answers apart. Call it when a load starts; what it returns says, at any later moment,
 * whether that load is still the newest:
 *
 *     const isNewest = startLoad();
 *     const answer = await fetchPlans(lineId);
 *     if (!isNewest()) return;
 */
export type StartLoad = () => () => boolean;

/** For plain code. Starting a load without using its answer drops the one that is under way. */
export function createNewest(): StartLoad {
  let newest = 0;
  return () => {
    const load = ++newest;
    return () => load === newest;
  };
}

/**
 * For hooks: the same function for the life of the component, whose end makes every load late. So does
 * another `owner`, if the loads are one's.
 */
export function useNewest(owner?: string): StartLoad {
  const startLoad = useOwned(createNewest, owner);
  useEffect(() => () => void startLoad(), [startLoad]);
  return startLoad;
}
