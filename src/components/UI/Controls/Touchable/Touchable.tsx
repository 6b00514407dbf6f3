import { type ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop'> {
  /** What a screen reader calls it. */
  label: string | undefined;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The size it is drawn at, when that is less than a finger needs; the rest is added around it. */
  drawnSize?: { width: number; height: number } | undefined;
}

const FINGER = 44;

/** Whatever can be pressed and dims meanwhile. */
export function Touchable({ label, style, drawnSize, ...props }: TouchableProps) {
  const { width = FINGER, height = FINGER } = drawnSize ?? {};
  const horizontal = Math.max(0, (FINGER - width) / 2);
  const vertical = Math.max(0, (FINGER - height) / 2);
  return (
    <Pressable
      role="button"
      {...props}
      aria-label={label || undefined}
      hitSlop={{ left: horizontal, right: horizontal, top: vertical, bottom: vertical }}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.2 } });
