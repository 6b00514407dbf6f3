import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../../../theme';
import { nativeDriver } from '../../overlay/nativeDriver';

interface ShimmerPlaceHolderProps {
  /** Colours of the band: its start, its middle and its end. */
  shimmerColors: readonly [ColorValue, ColorValue, ColorValue];
  style?: StyleProp<ViewStyle>;
}

/** A box over which a light band sweeps once a second. */
export function ShimmerPlaceHolder({ shimmerColors, style }: ShimmerPlaceHolderProps) {
  const [sweep] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);

  useEffect(() => {
    const sweeping = Animated.loop(
      Animated.timing(sweep, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        isInteraction: false,
        ...nativeDriver,
      }),
    );
    sweeping.start();
    return () => sweeping.stop();
  }, [sweep]);

  // Both ends of the band fade into the box.
  const box = StyleSheet.flatten(style)?.backgroundColor ?? shimmerColors[0];
  const translateX = sweep.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return (
    <View
      aria-hidden
      style={[styles.box, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
        <LinearGradient
          colors={[box, ...shimmerColors, box]}
          locations={[0, 0.3, 0.5, 0.7, 1]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

interface ShimmerProps {
  /** Draws the placeholder instead of the children. */
  isLoading?: boolean;
  /** Draws the placeholder in any case, as a part of a skeleton. */
  plain?: boolean;
  darker?: boolean;
  /** Size, shape and margins of the placeholder. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Stands in for content that still loads. */
export function Shimmer({
  isLoading = false,
  plain = false,
  darker = false,
  style,
  children,
}: ShimmerProps) {
  const { shimmer } = useTheme().theme;
  if (!isLoading && !plain) return children;
  return (
    <ShimmerPlaceHolder
      shimmerColors={
        darker
          ? [shimmer.darkerPrimaryColor, shimmer.darkerSecondaryColor, shimmer.darkerPrimaryColor]
          : [shimmer.primaryColor, shimmer.secondaryColor, shimmer.tertiatyColor]
      }
      style={[{ backgroundColor: shimmer.backgroundColor }, style]}
    />
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
