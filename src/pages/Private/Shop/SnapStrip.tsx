import { useState, type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, type Role, type ViewStyle } from 'react-native';
import { useScrolledChoice } from '../../../components/UI/useScrolledChoice';
import { scale } from '../../../theme';

interface SnapStripProps<Item> {
  data: readonly Item[];
  getKey: (item: Item) => string;
  renderItem: (item: Item, position: number) => ReactNode;
  /** Of each item, on the screen. */
  itemWidth: number;
  /** Between two items, on the screen. */
  gap?: number;
  /** Kept free before the first item and after the last, on the screen. */
  side?: number;
  /** Stands in the room before the first item. */
  before?: ReactNode;
  /** Brought to its place whenever it changes. */
  selected?: number;
  /** The customer has brought another item to the front. */
  onChoose?: (position: number) => void;
  /** What a screen reader calls the strip. */
  label?: string | undefined;
  role?: Role;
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
  side = SIDE,
  before,
  selected,
  onChoose,
  label,
  role = 'group',
}: SnapStripProps<Item>) {
  const [position, setPosition] = useState(selected ?? 0);
  const interval = itemWidth + gap;
  const scroller = useScrolledChoice({
    selected,
    count: data.length,
    interval,
    onMove: (moved) => setPosition(Math.round(moved)),
    onChoose,
  });

  return (
    <ScrollView
      {...scroller}
      horizontal
      role={label ? role : undefined}
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      {...(Platform.OS === 'web' ? { pagingEnabled: true } : { snapToInterval: interval })}
      // For browsers, which else bring an item to the very edge.
      style={{ scrollPaddingInline: side } as ViewStyle}
      contentContainerStyle={{ gap, paddingHorizontal: side, paddingVertical: STRIP_SPACE / 2 }}
    >
      {data.map((item, index) => (
        <View key={getKey(item)} style={{ width: itemWidth }}>
          {index === 0 && before && <View style={[styles.before, { width: side }]}>{before}</View>}
          {Math.abs(index - position) <= FILLED_AROUND && renderItem(item, index)}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ before: { position: 'absolute', top: 0, end: '100%' } });
