import { useEffect, useState } from 'react';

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

/** For hooks: the same function for the life of the component, whose end makes every load late. */
export function useNewest(): StartLoad {
  const [startLoad] = useState(createNewest);
  useEffect(() => () => void startLoad(), [startLoad]);
  return startLoad;
}
