import { Children, useRef, useState, type ReactNode } from 'react';
import {
  Platform,
  ScrollView,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { Metrics } from '../../../theme';

interface PagerProps {
  /** One child a page. */
  children: ReactNode;
  /** The page that is shown first, counted from 0. */
  firstPage?: number;
  /** Where the pages stand, counted from the first: 0.5 is halfway to the second. */
  onMove?: (position: number) => void;
  /** A page has come to rest, or as good as; a swipe that springs back reports nothing new. */
  onArrive?: (page: number) => void;
  /** Turns swiping off. */
  isLocked?: boolean;
  /** What a screen reader calls the pages. */
  label?: string | undefined;
}

/** Pages side by side, each as wide as the pager. The first is the one at the start of the line. */
export function Pager({
  children,
  firstPage = 0,
  onMove,
  onArrive,
  isLocked = false,
  label,
}: PagerProps) {
  const [width, setWidth] = useState(Metrics.screen.width);
  const strip = useRef<ScrollView>(null);
  const page = useRef(firstPage);

  /** Pages that have become wider have moved. */
  const keepPage = (contentWidth: number) => {
    if (page.current === 0) return;
    const x = getScrollOffset(page.current * width, contentWidth, width);
    strip.current?.scrollTo({ x, animated: false });
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const position = getScrolledWidth(nativeEvent) / width;
    onMove?.(position);
    const arrived = getArrivedPage(position);
    if (arrived === undefined) return;
    page.current = arrived;
    onArrive?.(arrived);
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      pagingEnabled
      // Reached with the keyboard, the arrows turn its pages.
      tabIndex={0}
      role={label ? 'group' : undefined}
      aria-label={label}
      scrollEnabled={!isLocked}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      onContentSizeChange={keepPage}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || Metrics.screen.width)}
    >
      {Children.map(children, (child) => (
        <View style={{ width }}>{child}</View>
      ))}
    </ScrollView>
  );
}

/** How far a row is scrolled from its start. Right-to-left, phones and browsers count differently. */
export function getScrolledWidth({
  contentOffset,
  contentSize,
  layoutMeasurement,
}: NativeScrollEvent) {
  if (!isRightToLeft()) return contentOffset.x;
  return Platform.OS === 'web'
    ? -contentOffset.x
    : contentSize.width - layoutMeasurement.width - contentOffset.x;
}

/** Where a row is when it is scrolled so far from its start. */
export function getScrollOffset(scrolled: number, contentWidth: number, shownWidth: number) {
  if (!isRightToLeft()) return scrolled;
  return Platform.OS === 'web' ? -scrolled : contentWidth - shownWidth - scrolled;
}

/** On some screens a page comes to rest a hair beyond its place. */
const BEYOND = 0.001;
const SHORT_OF = 0.01;

function getArrivedPage(position: number): number | undefined {
  const page = Math.max(0, Math.ceil(position - BEYOND));
  return page - position < SHORT_OF ? page : undefined;
}
