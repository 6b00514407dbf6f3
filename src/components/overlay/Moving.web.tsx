import { useLayoutEffect, useRef } from 'react';
import { View, type Animated } from 'react-native';
import type { MovingProps } from './Moving';
import { useCalmWay } from './useReducedMotion';

/** There is no other way that wouldn't stop the movement. */
const getValue = (value: Animated.Value) =>
  (value as unknown as { __getValue: () => number }).__getValue();

/**
 * In the browser React draws each step of an animation, and lets it wait while it draws the rest of a
 * busy page: a button then stands still for a moment and leaps away from under the finger. So the steps
 * are written into the page without it.
 */
export function Moving({ arrival, away, ...props }: MovingProps) {
  const { opacity, translateX = 0, translateY = 0 } = useCalmWay(away);
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const { style } = view.current as unknown as HTMLElement;
    const draw = (value: number) => {
      const rest = 1 - value;
      if (opacity !== undefined) style.opacity = String(1 - (1 - opacity) * rest);
      style.transform = rest ? `translate(${translateX * rest}px, ${translateY * rest}px)` : '';
    };
    draw(getValue(arrival));
    const listener = arrival.addListener(({ value }) => draw(value));
    return () => arrival.removeListener(listener);
  }, [arrival, opacity, translateX, translateY]);
  return <View {...props} ref={view} />;
}
