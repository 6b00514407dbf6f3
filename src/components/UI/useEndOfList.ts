import { useCallback, useEffect, useRef } from 'react';
import type { FlatListProps } from 'react-native';

type Viewable = Parameters<NonNullable<FlatListProps<unknown>['onViewableItemsChanged']>>[0];

/**
 * For a list that goes on loading at its end. The list looks for the end while it moves; flung there at
 * once it rests before the last rows are drawn, so these tell of the end as well.
 */
export function useEndOfList(rowCount: number, onEndReached: (() => void) | undefined) {
  const latest = useRef({ rowCount, onEndReached });
  useEffect(() => {
    latest.current = { rowCount, onEndReached };
  });
  // The list never takes another function for this.
  const onViewableItemsChanged = useCallback(({ viewableItems }: Viewable) => {
    const list = latest.current;
    if (viewableItems.at(-1)?.index === list.rowCount - 1) list.onEndReached?.();
  }, []);
  return { onEndReached, onViewableItemsChanged };
}
