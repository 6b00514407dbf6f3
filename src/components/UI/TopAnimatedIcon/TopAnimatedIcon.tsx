import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { SimPageLogo } from '../../../assets';
import { scale } from '../../../theme';
import { useReducedMotion } from '../../overlay/useReducedMotion';

interface TopAnimatedIconProps {
  /** Draws the whole logo in one colour, for a ground on which its own can't be seen. */
  color?: string;
}

/** The logo, which gives its room to the content below within two seconds. */
export function TopAnimatedIcon({ color }: TopAnimatedIconProps) {
  const [progress] = useState(() => new Animated.Value(1));
  const isMotionReduced = useReducedMotion();

  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: 0,
      duration: 2000,
      // The drawing thread can't change heights.
      useNativeDriver: false,
    });
    movement.start();
    return () => movement.stop();
  }, [progress]);

  // The content then has its place from the first.
  if (isMotionReduced) return null;
  return (
    <Animated.Image
      source={SimPageLogo}
      resizeMode="contain"
      style={[
        styles.logo,
        color && { tintColor: color },
        {
          width: Animated.multiply(progress, scale(263)),
          height: Animated.multiply(progress, scale(87)),
          marginBottom: Animated.multiply(progress, scale(5)),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'flex-start', marginStart: scale(20) },
});
