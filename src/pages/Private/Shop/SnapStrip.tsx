import { useRef, useState, type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, type Role, type ViewStyle } from 'react-native';
import { getScrolledWidth, getScrollOffset } from '../../../components/UI/Pager/Pager';
import { useRestingChoice } from '../../../components/UI/useRestingChoice';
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
  /** Another item has come to the start. */
  onArrive?: (position: number) => void;
  /** The customer has brought another item to rest. */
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
  onArrive,
  onChoose,
  label,
  role = 'group',
}: SnapStripProps<Item>) {
  const [position, setPosition] = useState(selected ?? 0);
  const interval = itemWidth + gap;
  const strip = useRef<ScrollView>(null);
  const widths = useRef({ content: 0, shown: 0 });
  const bringSelected = (animated: boolean) => {
    const { content, shown } = widths.current;
    if (selected === undefined || selected < 0 || !content || !shown) return;
    const x = getScrollOffset(selected * interval, content, shown);
    strip.current?.scrollTo({ x, animated });
  };
  const { moves, followScroll } = useRestingChoice({
    selected,
    count: data.length,
    bringSelected: () => bringSelected(true),
    onChoose,
  });

  return (
    <ScrollView
      ref={strip}
      horizontal
      // Reached with the keyboard, the arrows move it.
      tabIndex={0}
      role={label ? role : undefined}
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      {...(Platform.OS === 'web' ? { pagingEnabled: true } : { snapToInterval: interval })}
      scrollEventThrottle={16}
      {...moves}
      onScroll={({ nativeEvent }) => {
        const arrived = Math.round(getScrolledWidth(nativeEvent) / interval);
        followScroll(arrived);
        if (arrived === position) return;
        setPosition(arrived);
        onArrive?.(arrived);
      }}
      onLayout={({ nativeEvent }) => {
        widths.current.shown = nativeEvent.layout.width;
        bringSelected(false);
      }}
      onContentSizeChange={(width) => {
        widths.current.content = width;
        bringSelected(false);
      }}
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
