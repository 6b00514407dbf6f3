import { useEffect, useState } from 'react';
import { PanResponder, StyleSheet, type GestureResponderHandlers } from 'react-native';
import { isRightToLeft } from '../../platform/direction';

interface Drag {
  /** The finger has taken hold. */
  onStart?: () => void;
  /** Distance from where the finger went down; downwards, or towards the line's end, is positive. */
  onMove: (distance: number) => void;
  /** The finger has left, or a scrolling list took the gesture over, which counts as no distance. */
  onEnd: (distance: number, speed: number) => void;
}

const CLEARLY_A_DRAG = 8;

const isDragged = ({ dx, dy }: { dx: number; dy: number }, isHorizontal: boolean) => {
  const [along, across] = (isHorizontal ? [dx, dy] : [dy, dx]).map(Math.abs) as [number, number];
  return along > CLEARLY_A_DRAG && along > across;
};

function createDrag({ isHandle = false, isHorizontal = false }) {
  let drag: Drag | undefined;
  const toEnd = isRightToLeft() ? -1 : 1;
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => isHandle,
    onMoveShouldSetPanResponder: (_, move) => isHandle || isDragged(move, isHorizontal),
    onPanResponderTerminationRequest: () => !isHandle,
    onPanResponderGrant: () => drag?.onStart?.(),
    onPanResponderMove: (_, { dx, dy }) => drag?.onMove(isHorizontal ? dx * toEnd : dy),
    onPanResponderRelease: (_, { dx, dy, vx, vy }) =>
      isHorizontal ? drag?.onEnd(dx * toEnd, vx * toEnd) : drag?.onEnd(dy, vy),
    onPanResponderTerminate: () => drag?.onEnd(0, 0),
    // Lists inside the view go on scrolling and take the gesture over when they do; one around a
    // handle doesn't.
    onShouldBlockNativeResponder: () => isHandle,
  });
  return { panHandlers, reportTo: (newest: Drag) => void (drag = newest) };
}

function useDrag(drag: Drag, kind: Parameters<typeof createDrag>[0]): GestureResponderHandlers {
  const [{ panHandlers, reportTo }] = useState(() => createDrag(kind));
  useEffect(() => reportTo(drag));
  return panHandlers;
}

/** Handlers for a view that is dragged up and down; presses inside it still work. */
export const useVerticalDrag = (drag: Drag) => useDrag(drag, {});

/**
 * Handlers for what is there only to be dragged: it follows from the first touch on and lets nobody
 * take the gesture over.
 */
export const useHandleDrag = (drag: Drag, isHorizontal: boolean) =>
  useDrag(drag, { isHandle: true, isHorizontal });

const FLUNG = 40;

/** Handlers for a view that is flung aside, which tell whether towards the line's end. */
export const useFling = (onFling: (isToEnd: boolean) => void) =>
  useDrag(
    {
      onMove: () => {},
      onEnd: (distance) => {
        if (Math.abs(distance) > FLUNG) onFling(distance > 0);
      },
    },
    { isHorizontal: true },
  );

/** Handlers for what scrolls sideways within such a view: a move that begins there flings nothing. */
export const keepMoves = PanResponder.create({
  onMoveShouldSetPanResponder: (_, move) => isDragged(move, true),
  onPanResponderTerminationRequest: () => false,
  onShouldBlockNativeResponder: () => false,
}).panHandlers;

/** For what is dragged: a browser would otherwise select its texts, and end the drag for that. */
export const { dragged } = StyleSheet.create({ dragged: { userSelect: 'none' } });
