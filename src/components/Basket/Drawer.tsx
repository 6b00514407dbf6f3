import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, View } from 'react-native';
import { createStyles, scale, useStyles } from '../../theme';
import { Moving } from '../overlay/Moving';
import { nativeDriver } from '../overlay/nativeDriver';

/** Comes out of the upper edge of what stands below it, and goes back there. */
export function Drawer({ isOut, children }: { isOut: boolean; children: ReactNode }) {
  const { room } = useStyles(styles);
  const [out] = useState(() => new Animated.Value(0));
  const [isInSight, setIsInSight] = useState(isOut);
  const [height, setHeight] = useState(0);
  if (isOut && !isInSight) setIsInSight(true);

  useEffect(() => {
    const movement = Animated.timing(out, {
      toValue: isOut ? 1 : 0,
      duration: 220,
      easing: Easing.out(Easing.cubic),
      ...nativeDriver,
    });
    movement.start(({ finished }) => {
      if (finished && !isOut) setIsInSight(false);
    });
    return () => movement.stop();
  }, [isOut, out]);

  if (!isInSight) return null;
  return (
    <View aria-live="polite" style={room} pointerEvents="box-none">
      <Moving
        arrival={out}
        away={{ translateY: height }}
        // Unseen until it is known how far it has to come.
        style={{ opacity: height ? 1 : 0 }}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {children}
      </Moving>
    </View>
  );
}

const styles = createStyles(() => ({
  room: {
    position: 'absolute',
    bottom: '100%',
    start: 0,
    end: 0,
    overflow: 'hidden',
    // Room for the shadow.
    paddingTop: scale(16),
  },
}));
