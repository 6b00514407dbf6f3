import { useEffect, useRef, type KeyboardEvent, type ReactNode } from 'react';
import { Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { isRightToLeft } from '../../platform/direction';
import { dragged, useHandleDrag } from '../overlay/useVerticalDrag';

interface DragHandleProps {
  /** What a screen reader calls that which is changed. */
  label: string;
  /** What it comes to now, of how much, and how that is read aloud. */
  amount: number;
  minimum?: number;
  maximum: number;
  spoken: string;
  onStart: () => void;
  /** Is dragged along the line instead of up and down. */
  isHorizontal?: boolean;
  /** Distance from where the finger went down; downwards, or towards the line's end, is positive. */
  onMove: (distance: number) => void;
  onEnd: (distance: number) => void;
  /** Without dragging: a step more, or less when negative; a bigger one counts for several. */
  onStep: (steps: number) => void;
  /** What a screen reader calls a step more and a step less, where these need names of their own. */
  stepNames?: readonly [more: string, less: string];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Else a browser scrolls the page with the finger. */
const unscrolled = { touchAction: 'none' } as ViewStyle;

const FORWARD = isRightToLeft() ? -1 : 1;
const STEPS_OF_KEYS: Partial<Record<string, number>> = {
  ArrowUp: 1,
  ArrowDown: -1,
  ArrowRight: FORWARD,
  ArrowLeft: -FORWARD,
  PageUp: 10,
  PageDown: -10,
};

/** Is dragged; a screen reader's gestures and the arrow keys do the same in steps. */
export function DragHandle({
  label,
  amount,
  minimum = 0,
  maximum,
  spoken,
  isHorizontal = false,
  onStart,
  onMove,
  onEnd,
  onStep,
  stepNames,
  style,
  children,
}: DragHandleProps) {
  const drag = useHandleDrag({ onStart, onMove, onEnd }, isHorizontal);
  const handle = useRef<View>(null);
  const wasStepped = useRef(false);
  const stepWithKey = (event: KeyboardEvent<HTMLElement>) => {
    const steps = STEPS_OF_KEYS[event.key];
    if (!steps) return;
    // Else the page scrolls.
    event.preventDefault();
    wasStepped.current = true;
    onStep(steps);
  };
  useEffect(() => {
    // A browser forgets what has the keyboard when that takes another place on the page.
    if (wasStepped.current) handle.current?.focus();
    wasStepped.current = false;
  }, [amount]);
  return (
    <View
      ref={handle}
      {...drag}
      accessible
      role="slider"
      aria-label={label}
      aria-valuenow={amount}
      aria-valuemin={minimum}
      aria-valuemax={maximum}
      aria-valuetext={spoken}
      tabIndex={0}
      accessibilityActions={[
        { name: 'increment' },
        { name: 'decrement' },
        ...(stepNames
          ? [
              { name: 'more', label: stepNames[0] },
              { name: 'less', label: stepNames[1] },
            ]
          : []),
      ]}
      onAccessibilityAction={({ nativeEvent }) =>
        onStep(['increment', 'more'].includes(nativeEvent.actionName) ? 1 : -1)
      }
      {...(Platform.OS === 'web' && { onKeyDown: stepWithKey })}
      style={[dragged, unscrolled, style]}
    >
      {children}
    </View>
  );
}
