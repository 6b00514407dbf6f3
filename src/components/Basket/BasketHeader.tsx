import { useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { createStyles, scale, useStyles } from '../../theme';
import { nativeDriver } from '../overlay/nativeDriver';
import { dragged, useVerticalDrag } from '../overlay/useVerticalDrag';

interface BasketHeaderProps {
  children: ReactNode;
  /** Less high, as above the tab bar. */
  miniBasket?: boolean;
  /** The sheet has come out above it, and is one with it. */
  isOpen?: boolean;
  /** Space that the phone keeps for itself below. */
  bottomInset?: number;
  /** It was pulled up. */
  onPullUp?: (() => void) | undefined;
  /** It was pushed away; without this it can't be. */
  onPushDown?: (() => void) | undefined;
}

const FAR_ENOUGH = 20;
const FAST_ENOUGH = 0.3;
/** How far it gives way upwards, where the sheet then takes over. */
const GIVE = scale(16);

/** What stays in sight of a basket sheet while the rest is down. */
export function BasketHeader({
  children,
  miniBasket = false,
  isOpen = false,
  bottomInset = 0,
  onPullUp,
  onPushDown,
}: BasketHeaderProps) {
  const drawn = useStyles(styles);
  const [moved] = useState(() => new Animated.Value(0));
  const drag = useVerticalDrag({
    onMove: (distance) =>
      moved.setValue(Math.max(onPushDown ? distance : Math.min(distance, 0), -GIVE)),
    onEnd: (distance, speed) => {
      if (distance < -FAR_ENOUGH || speed < -FAST_ENOUGH) onPullUp?.();
      else if (onPushDown && (distance > FAR_ENOUGH || speed > FAST_ENOUGH)) return onPushDown();
      Animated.spring(moved, { toValue: 0, bounciness: 0, ...nativeDriver }).start();
    },
  });
  return (
    <Animated.View
      style={[
        drawn.header,
        !isOpen && drawn.rounded,
        (onPullUp || onPushDown) && dragged,
        {
          minHeight: scale(miniBasket ? 60 : 80) + bottomInset,
          paddingBottom: bottomInset,
          transform: [{ translateY: moved }],
        },
      ]}
      {...((onPullUp || onPushDown) && drag)}
    >
      {children}
      <View style={drawn.below} />
    </Animated.View>
  );
}

const styles = createStyles(({ basket }) => ({
  header: {
    width: '100%',
    justifyContent: 'center',
    backgroundColor: basket.contentBackgroundMiniBasket,
  },
  rounded: {
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    boxShadow: `0 0 ${scale(12)}px rgba(0, 0, 0, 0.12)`,
  },
  // Keeps the ground closed while it is pulled up.
  below: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    height: GIVE,
    backgroundColor: basket.contentBackgroundMiniBasket,
  },
}));
