import { useEffect, useState } from 'react';
import { PanResponder, StyleSheet, type GestureResponderHandlers } from 'react-native';

export interface VerticalDrag {
  /** The finger has taken hold. */
  onStart?: () => void;
  /** Distance from where the finger went down; downwards is positive. */
  onMove: (distance: number) => void;
  /** The finger has left, or a scrolling list took the gesture over, which counts as no distance. */
  onEnd: (distance: number, speed: number) => void;
}

const CLEARLY_A_DRAG = 8;

function createDrag(isHandle: boolean) {
  let drag: VerticalDrag | undefined;
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => isHandle,
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      isHandle || (Math.abs(dy) > CLEARLY_A_DRAG && Math.abs(dy) > Math.abs(dx)),
    onPanResponderTerminationRequest: () => !isHandle,
    onPanResponderGrant: () => drag?.onStart?.(),
    onPanResponderMove: (_, { dy }) => drag?.onMove(dy),
    onPanResponderRelease: (_, { dy, vy }) => drag?.onEnd(dy, vy),
    onPanResponderTerminate: () => drag?.onEnd(0, 0),
    // Lists inside the view go on scrolling and take the gesture over when they do.
    onShouldBlockNativeResponder: () => false,
  });
  return { panHandlers, reportTo: (newest: VerticalDrag) => void (drag = newest) };
}

/**
 * Handlers for a view that is dragged up and down; presses inside it still work. A handle, which is
 * there for nothing else, follows from the first touch on and lets nobody take the gesture over.
 */
export function useVerticalDrag(drag: VerticalDrag, isHandle = false): GestureResponderHandlers {
  const [{ panHandlers, reportTo }] = useState(() => createDrag(isHandle));
  useEffect(() => reportTo(drag));
  return panHandlers;
}

/** For what is dragged: a browser would otherwise select its texts, and end the drag for that. */
export const { dragged } = StyleSheet.create({ dragged: { userSelect: 'none' } });
