import { Animated, type ViewProps } from 'react-native';
import { useCalmWay } from './useReducedMotion';

export interface MovingProps extends ViewProps {
  /** 0 while the view is away, 1 in its place. */
  arrival: Animated.Value;
  /** How it differs from its place while it is away. */
  away: { opacity?: number; translateX?: number; translateY?: number };
}

/** A view that comes into its place and leaves it. */
export function Moving({ arrival, away, style, ...props }: MovingProps) {
  const { opacity, translateX = 0, translateY = 0 } = useCalmWay(away);
  const from = (start: number, end: number) =>
    arrival.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  return (
    <Animated.View
      {...props}
      style={[
        style,
        opacity !== undefined && { opacity: from(opacity, 1) },
        { transform: [{ translateX: from(translateX, 0) }, { translateY: from(translateY, 0) }] },
      ]}
    />
  );
}
