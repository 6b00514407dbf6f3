import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { isCloseToBottom } from './isCloseToBottom';

type Measures = Pick<NativeScrollEvent, 'layoutMeasurement' | 'contentOffset' | 'contentSize'>;

const NOTHING = { width: 0, height: 0 };

/**
 * For a list that grows at its end: asks for more while the end is in view or within so many pages,
 * as often as it moves. One that doesn't fill its page has no end to scroll to, and asks by itself.
 */
export function useListEnd(onEnd: () => void, pagesAhead = 0) {
  const measures = useRef<Measures>({
    layoutMeasurement: NOTHING,
    contentOffset: { x: 0, y: 0 },
    contentSize: NOTHING,
  });

  const measure = (measured: Partial<Measures>) => {
    measures.current = { ...measures.current, ...measured };
    const { layoutMeasurement, contentOffset, contentSize } = measures.current;
    const { width, height } = layoutMeasurement;
    const seen = { width, height: height * (1 + pagesAhead) };
    const isNear = isCloseToBottom({ layoutMeasurement: seen, contentOffset, contentSize });
    if (height > 0 && contentSize.height > 0 && isNear) onEnd();
  };

  return {
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      // An empty list passes off the size of what it shows instead as its own.
      if (layout.height >= measures.current.layoutMeasurement.height)
        measure({ layoutMeasurement: layout });
    },
    onContentSizeChange: (width: number, height: number) =>
      measure({ contentSize: { width, height } }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      measure({ contentOffset: nativeEvent.contentOffset }),
    scrollEventThrottle: 100,
  };
}
