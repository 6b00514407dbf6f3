import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../theme';

interface ShimmerProps {
  isLoading: boolean;
  children: ReactNode;
}

/** Stands in for the list of orders. */
export function MyOrderShimmer({ isLoading, children }: ShimmerProps) {
  // Returned without a wrapper, so the loaded content brings no extra view into the layout. The
  // caller still builds the children's elements while loading, so their props have to bear data
  // that isn't there yet.
  if (!isLoading) return children;
  return (
    <View style={styles.list}>
      {[0, 1].map((position) => (
        <View key={position} style={styles.section}>
          <Shimmer plain style={styles.title} />
          <Shimmer plain style={styles.card} />
        </View>
      ))}
    </View>
  );
}

/**
 * Widths before scaling, a short bar above a longer one. Bars passes them through scale, so
 * scaling them here would do it twice.
 */
const PAIR = [120, 190];
const PRODUCT = [120, 190, 190, 56];

/** Stands in for the details of an order. */
export function MyOrderDetailShimmer({ isLoading, children }: ShimmerProps) {
  // The same switch as in the list: nothing of the placeholder is mounted once loading is over.
  if (!isLoading) return children;
  return (
    <View style={styles.details}>
      <View style={styles.product}>
        <Shimmer plain style={styles.picture} />
        <Bars widths={PRODUCT} />
      </View>
      <Shimmer plain style={styles.divider} />
      <Bars widths={[...PAIR, ...PAIR]} />
      <Shimmer plain style={styles.divider} />
      <Bars widths={[...PAIR, ...PAIR, ...PAIR, ...PAIR, 120]} />
      <View style={styles.options}>
        {[0, 1, 2].map((position) => (
          <Shimmer key={position} plain style={styles.option} />
        ))}
      </View>
    </View>
  );
}

/**
 * One bar under the other. Positions serve as keys because the widths are fixed lists, where
 * values repeat and nothing moves. PRODUCT gives four bars: 4 × 14 high with 3 gaps of 8 make 80,
 * about the 77 of the picture beside them.
 */
const Bars = ({ widths }: { widths: readonly number[] }) => (
  <View style={styles.bars}>
    {widths.map((width, position) => (
      <Shimmer key={position} plain style={[styles.bar, { width: scale(width) }]} />
    ))}
  </View>
);

/**
 * The option's radius of 16 is half its side of 32, which makes it a circle.
 */
const styles = StyleSheet.create({
  list: { gap: scale(30), padding: scale(20) },
  section: { gap: scale(16) },
  title: { width: '50%', height: scale(30), borderRadius: scale(4) },
  card: { width: '100%', height: scale(281), borderRadius: scale(12) },
  details: { gap: scale(16) },
  product: { flexDirection: 'row', gap: scale(12) },
  picture: { width: scale(60), height: scale(77), borderRadius: scale(4) },
  bars: { gap: scale(8) },
  bar: { height: scale(14), borderRadius: scale(4) },
  divider: { width: '100%', height: 1 },
  options: { flexDirection: 'row', gap: scale(24) },
  option: { width: scale(32), height: scale(32), borderRadius: scale(16) },
});
