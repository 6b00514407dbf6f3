import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ShimmerPlaceHolderProps } from './shimmerPlaceHolderProps';

/**
 * A box over which a light band sweeps once a second. The browser moves it by itself: a page that is
 * still loading has other work to do.
 */
export function ShimmerPlaceHolder({ shimmerColors, style }: ShimmerPlaceHolderProps) {
  // Both ends of the band fade into the box.
  const box = StyleSheet.flatten(style)?.backgroundColor ?? shimmerColors[0];
  const [start, middle, end] = shimmerColors.map(String);
  const backgroundImage = `linear-gradient(90deg, ${String(box)}, ${start} 30%, ${middle} 50%, ${end} 70%, ${String(box)})`;
  return (
    <View aria-hidden style={[styles.box, style]}>
      <View style={[StyleSheet.absoluteFill, sweep, { backgroundImage } as ViewStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });

/** Only the browser knows these. */
const sweep = {
  animationKeyframes: {
    from: { transform: 'translateX(-100%)' },
    to: { transform: 'translateX(100%)' },
  },
  animationDuration: '1s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as ViewStyle;
