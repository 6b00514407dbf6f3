import { type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '../../../theme';
import { ShimmerPlaceHolder } from './ShimmerPlaceHolder';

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
