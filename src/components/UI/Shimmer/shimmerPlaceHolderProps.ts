import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export interface ShimmerPlaceHolderProps {
  /** Colours of the band: its start, its middle and its end. */
  shimmerColors: readonly [ColorValue, ColorValue, ColorValue];
  style?: StyleProp<ViewStyle>;
}
