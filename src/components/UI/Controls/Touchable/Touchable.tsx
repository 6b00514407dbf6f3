import { type KeyboardEvent, type ReactNode } from 'react';
import {
  Platform,
  Pressable,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { beginTry } from '../../../overlay/tries';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /** What a screen reader calls it. */
  label: string | undefined;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The size it is drawn at, when that is less than a finger needs; the rest is added around it. */
  drawnSize?: { width: number; height: number } | undefined;
  /** 1 for what shows a press by other means. */
  pressedOpacity?: number;
}

const FINGER = 44;

/** Whatever can be pressed and dims meanwhile. */
export function Touchable({
  label,
  style,
  drawnSize,
  pressedOpacity = 0.2,
  onPress,
  ...props
}: TouchableProps) {
  const { width = FINGER, height = FINGER } = drawnSize ?? {};
  const horizontal = Math.max(0, (FINGER - width) / 2);
  const vertical = Math.max(0, (FINGER - height) / 2);
  const press = (event: GestureResponderEvent) => {
    beginTry();
    onPress?.(event);
  };
  return (
    <Pressable
      role="button"
      hitSlop={{ left: horizontal, right: horizontal, top: vertical, bottom: vertical }}
      {...(Platform.OS === 'web' && { onKeyDown: pressWithSpace })}
      {...props}
      onPress={onPress && press}
      aria-label={label || undefined}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    />
  );
}

/** The page's pressables take the space bar for buttons only, not for switches, choices or tabs. */
function pressWithSpace(event: KeyboardEvent<HTMLElement>) {
  const { currentTarget, key, repeat, target } = event;
  const role = currentTarget.getAttribute('role');
  if (key !== ' ' || target !== currentTarget || role === 'button' || role === 'link') return;
  // Else the page scrolls.
  event.preventDefault();
  if (!repeat) currentTarget.click();
}
