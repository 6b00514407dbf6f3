import { useEffect } from 'react';
import { createNewest } from './newest';
import { useOwned } from './useOwned';

interface Piece {
  what: string;
  end: Promise<unknown>;
}

/** For work that goes on when its screen has gone; `useOneAtATime` is for all other. */
export function createOneAtATime() {
  const startPiece = createNewest();
  let underWay: Piece | undefined;

  const run = <Result>(
    /** Learns, at any later moment, whether it is still the newest, and nobody has left it. */
    work: (isNewest: () => boolean) => Promise<Result>,
    what = '',
  ): Promise<Result> => {
    // What is the same work brings the same.
    if (underWay?.what === what) return underWay.end as Promise<Result>;
    const isNewest = startPiece();
    // Begins at once, and a throw is a rejection too.
    const begin = async () => work(isNewest);
    const end = begin().finally(() => {
      if (underWay?.end === end) underWay = undefined;
    });
    underWay = { what, end };
    return end;
  };

  return Object.assign(run, {
    /** What is under way counts no more, and the next press begins anew. */
    leave() {
      startPiece();
      underWay = undefined;
    },
  });
}

/**
 * For work that a press begins and a second one must not begin again: that one waits for the first,
 * and gets what it brings. Other work than that may be told apart by `what` it is for, such as the
 * number that a code is sent to, and takes its place. What is done for one `owner` holds up none for
 * the next, who is told nothing of it.
 */
export function useOneAtATime(owner?: string) {
  const oneAtATime = useOwned(createOneAtATime, owner);
  useEffect(() => oneAtATime.leave, [oneAtATime]);
  return oneAtATime;
}
