import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Platform,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { isRightToLeft } from '../../platform/direction';
import { drawNow } from './drawNow';

interface ScrolledChoiceOptions {
  /** The chosen entry, at which the scroller stands. Without one it stands where it was left. */
  selected: number | undefined;
  /** Of the entries. */
  count: number;
  /** From one entry to the next, on the screen; an entry fills the scroller when not given. */
  interval?: number;
  isVertical?: boolean;
  /** Where the scroller stands, counted in entries: 0.5 is halfway to the second. */
  onMove?: ((position: number) => void) | undefined;
  /** The customer has brought another entry to the front. Without it nothing is chosen by scrolling. */
  onChoose?: ((position: number) => void) | undefined;
}

/** Browsers don't tell the end of a scroll: it is over when no more is heard of it. */
const AT_REST = 150;
const SCROLLING_KEY = /^(Arrow|Page|Home|End)/;

/**
 * For a scroller whose entry in front is a choice. It is chosen as soon as it is in front: who swipes
 * and at once presses what belongs to the choice means the entry that they see. A choice made
 * elsewhere, or one that wasn't taken, moves the scroller.
 */
export function useScrolledChoice({
  selected,
  count,
  interval,
  isVertical = false,
  onMove,
  onChoose,
}: ScrolledChoiceOptions) {
  const ref = useRef<ScrollView>(null);
  const sizes = useRef({ content: 0, shown: 0 });
  const inFront = useRef(0);
  /** The entry last reported, which may not be drawn as chosen yet. */
  const reported = useRef<number>(undefined);
  /** It is on its way to the chosen entry, past others. */
  const isFollowing = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [rests, setRests] = useState(0);
  useEffect(() => () => clearTimeout(rest.current), []);

  const bring = (position: number, animated: boolean) => {
    const { content, shown } = sizes.current;
    const offset = position * (interval ?? shown);
    ref.current?.scrollTo(
      isVertical
        ? { y: offset, animated }
        : { x: getScrollOffset(offset, content, shown), animated },
    );
  };

  const follow = useEffectEvent(() => {
    const isMovedByHand = onChoose && rest.current !== undefined && !isFollowing.current;
    // The rest of a swipe chooses nothing again: another choice may have taken its place meanwhile.
    if (isMovedByHand) return;
    reported.current = undefined;
    if (!isPlace(selected) || selected === inFront.current) return;
    // Before its first layout it has no place to leave.
    if (!sizes.current.content || !sizes.current.shown) return;
    isFollowing.current = true;
    bring(selected, true);
  });
  useEffect(() => follow(), [selected, count, rests]);

  /** What has another size has moved. */
  const keepPlace = () => {
    if (!isPlace(selected) || !sizes.current.content || !sizes.current.shown) return;
    inFront.current = selected;
    bring(selected, false);
  };
  const takeOver = () => {
    isFollowing.current = false;
  };

  return {
    ref,
    // Reached with the keyboard, the arrows move it.
    tabIndex: count > 1 ? (0 as const) : (-1 as const),
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, layoutMeasurement } = nativeEvent;
      // Browsers tell of a scroll's end also when its scroller is gone by then, and stands nowhere.
      if (!layoutMeasurement.width) return;
      const scrolled = isVertical ? contentOffset.y : getScrolledWidth(nativeEvent);
      const position = scrolled / (interval ?? layoutMeasurement.width);
      onMove?.(position);
      const front = Math.min(Math.max(0, Math.round(position)), count - 1);
      inFront.current = front;

      clearTimeout(rest.current);
      rest.current = setTimeout(() => {
        rest.current = undefined;
        if (onChoose) setRests((times) => times + 1);
      }, AT_REST);

      if (front === selected) isFollowing.current = false;
      else if (!isFollowing.current && front !== reported.current) {
        reported.current = front;
        drawNow(() => onChoose?.(front));
      }
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      const { width, height } = nativeEvent.layout;
      sizes.current.shown = isVertical ? height : width;
      keepPlace();
    },
    onContentSizeChange(width: number, height: number) {
      sizes.current.content = isVertical ? height : width;
      keepPlace();
    },
    onScrollBeginDrag: takeOver,
    ...(Platform.OS === 'web' && {
      onWheel: takeOver,
      onTouchMove: takeOver,
      onKeyDown: ({ key }: { key: string }) => {
        if (SCROLLING_KEY.test(key)) takeOver();
      },
    }),
  };
}

const isPlace = (position: number | undefined): position is number =>
  position !== undefined && position >= 0;

/** How far a row is scrolled from its start. Right-to-left, phones and browsers count differently. */
function getScrolledWidth({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  if (!isRightToLeft()) return contentOffset.x;
  return Platform.OS === 'web'
    ? -contentOffset.x
    : contentSize.width - layoutMeasurement.width - contentOffset.x;
}

/** Where a row is when it is scrolled so far from its start. */
function getScrollOffset(scrolled: number, contentWidth: number, shownWidth: number) {
  if (!isRightToLeft()) return scrolled;
  return Platform.OS === 'web' ? -scrolled : contentWidth - shownWidth - scrolled;
}
