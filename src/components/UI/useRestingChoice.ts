import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform } from 'react-native';

interface RestingChoiceOptions {
  /** The chosen entry, which the scroller follows. */
  selected: number | undefined;
  /** Of the entries. */
  count: number;
  /** Brings the chosen entry to its place. */
  bringSelected: () => void;
  /** The customer has brought another entry to rest. Without it nothing is chosen by scrolling. */
  onChoose?: ((position: number) => void) | undefined;
}

/** Browsers don't tell the end of a scroll: it is over when no more is heard of it. */
const AT_REST = 150;
const SCROLLING_KEY = /^(Arrow|Page|Home|End)/;

/**
 * For a scroller whose resting place is a choice. That counts only after the customer has moved it:
 * it also scrolls by itself, and a busy phone pauses on the way.
 */
export function useRestingChoice({
  selected,
  count,
  bringSelected,
  onChoose,
}: RestingChoiceOptions) {
  const isMovedByHand = useRef(false);
  const chosenByRest = useRef<number>(undefined);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  const follow = useEffectEvent(() => {
    // It is there, or on its way to another one.
    const needsMove = selected !== chosenByRest.current;
    chosenByRest.current = undefined;
    if (!needsMove) return;
    isMovedByHand.current = false;
    bringSelected();
  });
  useEffect(() => follow(), [selected, count]);

  const startMove = () => {
    isMovedByHand.current = true;
  };
  return {
    /** For the scroller. */
    moves: {
      onScrollBeginDrag: startMove,
      ...(Platform.OS === 'web' && {
        onWheel: startMove,
        onTouchMove: startMove,
        onKeyDown: ({ key }: { key: string }) => {
          isMovedByHand.current = SCROLLING_KEY.test(key);
        },
      }),
    },
    /** Takes where the scroller is, at each of its steps. */
    followScroll(position: number) {
      clearTimeout(rest.current);
      if (!onChoose) return;
      rest.current = setTimeout(() => {
        if (!isMovedByHand.current || position === selected || position >= count) return;
        chosenByRest.current = position;
        onChoose(position);
      }, AT_REST);
    },
  };
}
