import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { nativeDriver } from './nativeDriver';
import { Overlay } from './Overlay';
import { dragged, useVerticalDrag } from './useVerticalDrag';

export type SheetPosition = 'top' | 'rest' | 'closed';

export interface SnapSheetProps {
  /** Where the sheet goes whenever this changes; in between, the user drags it. */
  position: SheetPosition;
  /** Height at the top position. */
  height: number;
  /** Height that stays in sight when the sheet isn't up; without one it closes fully. */
  restHeight?: number | undefined;
  children?: ReactNode;
  /** Drawn over the sheet, where its own style puts it. */
  floatingElement?: ReactNode;
  handleColor?: ColorValue | undefined;
  /** Dims the screen while the sheet is up. */
  overlayColor?: ColorValue | undefined;
  /** Style of the sheet's frame. */
  style?: StyleProp<ViewStyle>;
  /** The sheet has come to rest there, moved by its owner or by the user. */
  onReach?: ((position: SheetPosition) => void) | undefined;
}

const FLUNG = 0.5;

/** A sheet with two heights that leaves the screen below it usable until it is pulled up. */
export function SnapSheet({
  position,
  height,
  restHeight = 0,
  children,
  floatingElement,
  handleColor,
  overlayColor = '#00000080',
  style,
  onReach,
}: SnapSheetProps) {
  const lowered: SheetPosition = restHeight > 0 ? 'rest' : 'closed';
  const depths: Record<SheetPosition, number> = {
    top: 0,
    rest: height - restHeight,
    closed: height,
  };
  const [asked, setAsked] = useState(position);
  const [goal, setGoal] = useState(position);
  if (asked !== position) {
    setAsked(position);
    setGoal(position);
  }
  const goalDepth = depths[goal];
  const [depth] = useState(() => new Animated.Value(goalDepth));
  const reached = useRef(position);

  const settle = useEffectEvent(() => {
    Animated.spring(depth, { toValue: goalDepth, bounciness: 0, ...nativeDriver }).start(
      ({ finished }) => {
        if (!finished || reached.current === goal) return;
        reached.current = goal;
        onReach?.(goal);
      },
    );
  });
  useEffect(() => settle(), [goal, goalDepth]);

  const drag = useVerticalDrag({
    onMove: (moved) => depth.setValue(Math.min(Math.max(goalDepth + moved, 0), depths[lowered])),
    onEnd: (moved, speed) => {
      const isBelowHalf = goalDepth + moved > depths[lowered] / 2;
      const goesDown = Math.abs(speed) > FLUNG ? speed > 0 : isBelowHalf;
      setGoal(goesDown ? lowered : 'top');
      // Already bound there, the sheet only has to go back.
      Animated.spring(depth, { toValue: goesDown ? depths[lowered] : 0, ...nativeDriver }).start();
    },
  });

  const dimming = depth.interpolate({
    inputRange: [0, Math.max(depths[lowered], 1)],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });

  return (
    <Overlay kind="floating" placement="fill" motion="none" avoidKeyboard={goal === 'top'}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: overlayColor, opacity: dimming }]}
        pointerEvents={goal === 'top' ? 'auto' : 'none'}
      >
        <Pressable
          style={styles.whole}
          accessible={false}
          aria-hidden
          tabIndex={-1}
          onPress={() => setGoal(lowered)}
        />
      </Animated.View>
      <Animated.View
        style={[styles.sheet, dragged, { height, transform: [{ translateY: depth }] }, style]}
        {...drag}
      >
        {children}
        <View style={[styles.handle, { backgroundColor: handleColor }]} pointerEvents="none" />
      </Animated.View>
      {floatingElement}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  sheet: { position: 'absolute', bottom: 0, start: 0, end: 0, maxHeight: '100%' },
  handle: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    width: 45,
    height: 5,
    borderRadius: 5,
  },
});
