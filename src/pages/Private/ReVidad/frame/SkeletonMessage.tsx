import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';

/** Lies over the middle of a skeleton, on ground of its own on which it can be read. */
export function SkeletonMessage({ children }: { children: ReactNode }) {
  const { cover, ground } = useStyles(styles);
  return (
    <View style={cover}>
      <View style={ground}>{children}</View>
    </View>
  );
}

const styles = createStyles(({ balanceDetails }) => ({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  ground: {
    maxWidth: Metrics.screen.width * 0.9,
    borderRadius: scale(12),
    backgroundColor: balanceDetails.extrasHeaderBackground,
    boxShadow: `0 2px 12px ${balanceDetails.boxShadowColor}`,
  },
}));
