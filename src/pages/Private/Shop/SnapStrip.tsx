import { useState, type ReactNode } from 'react';
import { Platform, ScrollView, View, type ViewStyle } from 'react-native';
import { getScrolledWidth } from '../../../components/UI/Pager/Pager';
import { scale } from '../../../theme';

interface SnapStripProps<Item> {
  data: readonly Item[];
  getKey: (item: Item) => string;
  renderItem: (item: Item) => ReactNode;
  /** Of each item, on the screen. */
  itemWidth: number;
  /** Between two items, on the screen. */
  gap?: number;
  /** Another item has come to the start. */
  onArrive?: (position: number) => void;
  /** What a screen reader calls the strip. */
  label?: string | undefined;
}

/** Beyond these, an item's room is kept free but not filled. */
const FILLED_AROUND = 3;
const SIDE = scale(30);
/** Above and below the items, for their shadows. */
export const STRIP_SPACE = scale(10);

/** Cards side by side that come to rest one by one, the next of them peeking in. */
export function SnapStrip<Item>({
  data,
  getKey,
  renderItem,
  itemWidth,
  gap = 0,
  onArrive,
  label,
}: SnapStripProps<Item>) {
  const [position, setPosition] = useState(0);
  const interval = itemWidth + gap;
  return (
    <ScrollView
      horizontal
      // Reached with the keyboard, the arrows move it.
      tabIndex={0}
      role={label ? 'group' : undefined}
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      {...(Platform.OS === 'web' ? { pagingEnabled: true } : { snapToInterval: interval })}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const arrived = Math.round(getScrolledWidth(nativeEvent) / interval);
        if (arrived === position) return;
        setPosition(arrived);
        onArrive?.(arrived);
      }}
      style={snapBesideSpace}
      contentContainerStyle={{ gap, paddingHorizontal: SIDE, paddingVertical: STRIP_SPACE / 2 }}
    >
      {data.map((item, index) => (
        <View key={getKey(item)} style={{ width: itemWidth }}>
          {Math.abs(index - position) <= FILLED_AROUND && renderItem(item)}
        </View>
      ))}
    </ScrollView>
  );
}

/** For browsers, which else bring an item to the very edge. */
const snapBesideSpace = { scrollPaddingInline: SIDE } as ViewStyle;
