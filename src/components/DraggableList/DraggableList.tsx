/*
 * Draws items in a scroll view and lets one at a time be dragged to a new position. Taking hold of
 * a handle runs `begin`, which freezes the measured places; finger moves and scroll events both
 * run `follow`; letting go runs `drop`, which slides the item to its landing and then calls
 * `onMoveItem`. Fast-changing numbers live in refs and an animated value, so following the finger
 * needs no new render until the target changes. The order of `data` isn't changed here: the parent
 * has to pass it back reordered.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, Platform, ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { DragHandle } from '../DragHandle/DragHandle';
import { nativeDriver } from '../overlay/nativeDriver';
import { findLanding, findShift, findTarget, type Place } from './dragPlaces';

interface DraggableListProps<Item> {
  data: readonly Item[];
  getKey: (item: Item) => string;
  /** What a screen reader calls an item. */
  getName: (item: Item) => string;
  /** Draws an item. What `drawHandle` is given can be taken hold of. */
  renderItem: (
    item: Item,
    isDragged: boolean,
    drawHandle: (picture: ReactNode) => ReactNode,
  ) => ReactNode;
  /**
   * Gets the index the item should have afterwards. It isn't called when that equals the index the
   * item started from.
   */
  onMoveItem: (item: Item, position: number) => void;
  /** Between two items, on the screen. */
  gap: number;
  /** Scrolls with the items, above and below them. */
  header?: ReactNode;
  footer?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

interface Drag {
  from: number;
  /** Where the item would land now. */
  to: number;
}

/** So near to the list's edge a dragged item scrolls it, by so much with each picture. */
const EDGE = scale(24);
const SCROLL_STEP = scale(6);
/**
 * In milliseconds; shared by the landing and the rows that give way, so both take equally long.
 */
const DURATION = 200;

/** A list that is ordered by dragging its items, or step by step with a screen reader or the keyboard. */
export function DraggableList<Item>({
  data,
  getKey,
  getName,
  renderItem,
  onMoveItem,
  gap,
  header,
  footer,
  contentContainerStyle,
}: DraggableListProps<Item>) {
  const { t } = useTranslation();
  const { landing } = useStyles(styles);
  const [drag, setDrag] = useState<Drag>();
  const [offset] = useState(() => new Animated.Value(0));
  const scroller = useRef<ScrollView>(null);
  const view = useRef({ scrolled: 0, height: 0, contentHeight: 0, listTop: 0 });
  // `isDown` turns false at the drop while `drag` stays set until the landing ends. That is what
  // stops `follow` and the edge scrolling from disturbing the landing animation.
  const finger = useRef({ distance: 0, scrolledBefore: 0, isDown: false });
  // Kept by key rather than index, so a place is still found after the items change order.
  const measured = useRef(new Map<string, Place>());
  // A copy in the order of `data`, taken when a drag begins; targets and shifts are reckoned from
  // these resting places throughout the drag.
  const [places, setPlaces] = useState<Place[]>([]);

  const begin = (from: number) => {
    // Also refuses a new hold while the last item is still landing.
    if (drag) return;
    offset.setValue(0);
    finger.current = { distance: 0, scrolledBefore: view.current.scrolled, isDown: true };
    setPlaces(data.map((item) => measured.current.get(getKey(item)) ?? { top: 0, height: 0 }));
    setDrag({ from, to: from });
  };

  /** The list may have been scrolled since, and takes the item along. */
  const getMoved = () =>
    finger.current.distance + view.current.scrolled - finger.current.scrolledBefore;

  // With the finger 40 down and the list scrolled from 100 to 160 meanwhile, the item has moved 40
  // + 60 = 100 within the list.
  const follow = () => {
    if (!drag || !finger.current.isDown) return;
    offset.setValue(getMoved());
    const to = findTarget(places, drag.from, getMoved());
    if (to !== drag.to) setDrag({ ...drag, to });
  };

  const drop = (distance: number) => {
    if (!drag || !finger.current.isDown) return;
    // The final distance has to be stored before `getMoved` is read, as it may differ from the
    // last one followed.
    finger.current = { ...finger.current, distance, isDown: false };
    const { from } = drag;
    const to = findTarget(places, from, getMoved());
    // `offset` is a translation from the item's resting place, so the landing's top is made
    // relative to it.
    const toValue = findLanding(places, from, to) - (places[from]?.top ?? 0);
    setDrag({ from, to });
    Animated.timing(offset, { toValue, duration: DURATION, ...nativeDriver }).start(() => {
      // Missing if `data` has become shorter than the dragged index during the drag.
      const item = data[from];
      setDrag(undefined);
      if (item && to !== from) onMoveItem(item, to);
    });
  };

  // As an effect event it reads the newest `places` and `drag` without being a dependency that
  // would restart the timer.
  const scrollAtEdge = useEffectEvent(() => {
    const { distance, scrolledBefore, isDown } = finger.current;
    const { scrolled, height, contentHeight, listTop } = view.current;
    const place = places[drag?.from ?? 0];
    if (!isDown || !place) return;
    // Where the item's top is within the visible area. The current scroll offset cancels out,
    // since the item travels along with the list: with listTop 50, place.top 320, distance 30 and
    // scrolledBefore 100 it is 300.
    const top = listTop + place.top + distance - scrolledBefore;
    // The direction counts too, so an item picked up close to an edge doesn't scroll the list
    // until it is moved towards that edge.
    const isAbove = distance < 0 && top < EDGE;
    const isBelow = distance > 0 && top + place.height > height - EDGE;
    if (!isAbove && !isBelow) return;
    // Kept between 0 and the furthest scroll offset, which is 0 when the content is shorter than
    // the view. The resulting scroll event runs `follow`, which moves the item and its target
    // along.
    const y = Math.min(
      Math.max(scrolled + (isAbove ? -SCROLL_STEP : SCROLL_STEP), 0),
      Math.max(contentHeight - height, 0),
    );
    if (y !== scrolled) scroller.current?.scrollTo({ y, animated: false });
  });
  const isDragging = drag !== undefined;
  // A timer is needed because a finger resting at the edge sends no moves, yet the list should go
  // on scrolling.
  useEffect(() => {
    if (!isDragging) return undefined;
    const timer = setInterval(() => scrollAtEdge(), 16);
    return () => clearInterval(timer);
  }, [isDragging]);

  return (
    <ScrollView
      ref={scroller}
      showsVerticalScrollIndicator={false}
      // A phone's list would take the finger over. A browser is told so by the handle.
      scrollEnabled={Platform.OS === 'web' || !isDragging}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        view.current.scrolled = nativeEvent.contentOffset.y;
        follow();
      }}
      onLayout={({ nativeEvent }) => (view.current.height = nativeEvent.layout.height)}
      onContentSizeChange={(_, height) => (view.current.contentHeight = height)}
      contentContainerStyle={contentContainerStyle}
    >
      {header}
      <View
        onLayout={({ nativeEvent }) => (view.current.listTop = nativeEvent.layout.y)}
        style={{ gap }}
      >
        {drag && (
          <View
            style={[
              landing,
              {
                top: findLanding(places, drag.from, drag.to),
                height: places[drag.from]?.height,
              },
            ]}
          />
        )}
        {data.map((item, index) => {
          const isDragged = drag?.from === index;
          return (
            <Row
              key={getKey(item)}
              offset={isDragged ? offset : undefined}
              shift={
                drag && !isDragged ? findShift(places, drag.from, drag.to, index, gap) : undefined
              }
              onPlace={(place) => measured.current.set(getKey(item), place)}
            >
              {renderItem(item, isDragged, (picture) => (
                <DragHandle
                  label={t('accessibility.list.move', { name: getName(item) })}
                  amount={data.length - index}
                  minimum={1}
                  maximum={data.length}
                  spoken={t('accessibility.list.position', {
                    position: index + 1,
                    length: data.length,
                  })}
                  stepNames={[t('accessibility.list.up'), t('accessibility.list.down')]}
                  onStart={() => begin(index)}
                  onMove={(distance) => {
                    // Stored first, because `follow` reads it through `getMoved`.
                    finger.current.distance = distance;
                    follow();
                  }}
                  onEnd={drop}
                  onStep={(steps) => {
                    // Positive steps lead towards the top, matching `amount`, which is greatest
                    // for the first item. One step from index 2 gives 1; one from index 0 gives
                    // -1, is held at 0 and reports nothing.
                    const target = Math.min(Math.max(index - steps, 0), data.length - 1);
                    if (target !== index) onMoveItem(item, target);
                  }}
                >
                  {picture}
                </DragHandle>
              ))}
            </Row>
          );
        })}
      </View>
      {footer}
    </ScrollView>
  );
}

interface RowProps {
  /** Follows the finger. */
  offset: Animated.Value | undefined;
  /** How far it gives way to the dragged item; absent while nothing is dragged. */
  shift: number | undefined;
  onPlace: (place: Place) => void;
  children: ReactNode;
}

function Row({ offset, shift, onPlace, children }: RowProps) {
  const { lifted } = useStyles(styles);
  const [shifted] = useState(() => new Animated.Value(0));
  // Without a drag the shift is dropped at once instead of animated, because the new order's
  // layout already puts the row where it belongs.
  useEffect(() => {
    if (shift === undefined) shifted.setValue(0);
    else Animated.timing(shifted, { toValue: shift, duration: DURATION, ...nativeDriver }).start();
  }, [shift, shifted]);
  // The plain 0 takes effect in the same render that ends the drag; `shifted` is reset only by the
  // effect after it, and would show the row displaced until then.
  const translateY = offset ?? (shift === undefined ? 0 : shifted);
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => onPlace({ top: layout.y, height: layout.height })}
      style={[{ transform: [{ translateY }] }, offset && lifted]}
    >
      {children}
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  landing: {
    position: 'absolute',
    start: 0,
    end: 0,
    borderWidth: scale(1),
    borderRadius: scale(12),
    borderColor: theme.text.orange,
  },
  lifted: { zIndex: 1 },
}));
