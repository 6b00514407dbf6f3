import { useRef } from 'react';

/**
 * For work that a second press must not begin again: while one piece is under way the next one is left
 * out, and gives nothing.
 */
export function useOneAtATime() {
  const isUnderWay = useRef(false);
  return async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (isUnderWay.current) return undefined;
    isUnderWay.current = true;
    // Begins at once, and a throw is a rejection too.
    const run = async () => work();
    return run().finally(() => {
      isUnderWay.current = false;
    });
  };
}
