import { useOwned } from './useOwned';

function createOneAtATime() {
  let isUnderWay = false;
  return async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (isUnderWay) return undefined;
    isUnderWay = true;
    // Begins at once, and a throw is a rejection too.
    const run = async () => work();
    return run().finally(() => {
      isUnderWay = false;
    });
  };
}

/**
 * For work that a second press must not begin again: while one piece is under way the next one is left
 * out, and gives nothing. What is done for one `owner` holds up none for the next.
 */
export const useOneAtATime = (owner?: string) => useOwned(createOneAtATime, owner);
