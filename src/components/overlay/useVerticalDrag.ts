import { useEffect, useState } from 'react';
import { PanResponder, StyleSheet, type GestureResponderHandlers } from 'react-native';
import { isRightToLeft } from '../../platform/direction';

export interface Drag {
  /** The finger has taken hold. */
  onStart?: () => void;
  /** Distance from where the finger went down; downwards, or towards the line's end, is positive. */
  onMove: (distance: number) => void;
  /** The finger has left, or a scrolling list took the gesture over, which counts as no distance. */
  onEnd: (distance: number, speed: number) => void;
}

const CLEARLY_A_DRAG = 8;

function createDrag({ isHandle = false, isHorizontal = false }) {
  let drag: Drag | undefined;
  const toEnd = isRightToLeft() ? -1 : 1;
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => isHandle,
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      isHandle || (Math.abs(dy) > CLEARLY_A_DRAG && Math.abs(dy) > Math.abs(dx)),
    onPanResponderTerminationRequest: () => !isHandle,
    onPanResponderGrant: () => drag?.onStart?.(),
    onPanResponderMove: (_, { dx, dy }) => drag?.onMove(isHorizontal ? dx * toEnd : dy),
    onPanResponderRelease: (_, { dx, dy, vx, vy }) =>
      isHorizontal ? drag?.onEnd(dx * toEnd, vx * toEnd) : drag?.onEnd(dy, vy),
    onPanResponderTerminate: () => drag?.onEnd(0, 0),
    // Lists inside the view go on scrolling and take the gesture over when they do.
    onShouldBlockNativeResponder: () => false,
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

/** For what is dragged: a browser would otherwise select its texts, and end the drag for that. */
export const { dragged } = StyleSheet.create({ dragged: { userSelect: 'none' } });
