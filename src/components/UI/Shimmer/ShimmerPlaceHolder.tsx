/*
 * Moves a gradient as wide as the box from just left of it to just right of it, over and over. The
 * layout callback supplies the width, the animated value the progress from 0 to 1, and the box
 * cuts off whatever lies outside.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { ShimmerPlaceHolderProps } from './shimmerPlaceHolderProps';

/** A box over which a light band sweeps once a second. */
export function ShimmerPlaceHolder({ shimmerColors, style }: ShimmerPlaceHolderProps) {
  const [sweep] = useState(() => new Animated.Value(0));
  // 0 until the first layout, so the band doesn't move before the box is measured.
  const [width, setWidth] = useState(0);

  // Runs once per mount because `sweep` keeps its identity; without the stop, the endless loop
  // would outlive the component.
  useEffect(() => {
    const sweeping = Animated.loop(
      Animated.timing(sweep, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: true,
      }),
    );
    sweeping.start();
    return () => sweeping.stop();
  }, [sweep]);

  // Both ends of the band fade into the box.
  const box = StyleSheet.flatten(style)?.backgroundColor ?? shimmerColors[0];
  // With a width of 300 the band goes from -300 to 300 and covers the box exactly at half time.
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

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
