/*
 * Draws placeholder shapes for the shop while its data is on the way. The page and category
 * components wrap the real content: as long as isLoading holds they draw shapes, and afterwards
 * they hand back their children without a view of their own around them. The component for cards
 * takes no children, so its caller decides when to put it in and when to take it out. The shapes
 * share one style sheet.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { scale } from '../../../theme';

interface ShimmerProps {
  isLoading: boolean;
  children?: ReactNode;
}

/** Stands in for the whole shop until its categories are known. */
export function ShopPageShimmer({ isLoading, children }: ShimmerProps) {
  const { top } = useInsets();
  // The hook above has to stay ahead of this return: isLoading changes between renders, and React
  // needs the same hooks called in each of them.
  if (!isLoading) return children;
  return (
    <View style={[styles.page, { marginTop: top }]}>
      <View style={styles.row}>
        <Shimmer plain style={styles.picker} />
      </View>
      <Shimmer plain style={styles.product} />
      <Shimmer plain style={styles.title} />
      <Shimmer plain style={styles.product} />
    </View>
  );
}

/** Stands in for the categories. */
export function CategoryPickerShimmer({ isLoading, children }: ShimmerProps) {
  if (!isLoading) return children;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {['first', 'second', 'third'].map((tab) => (
        <Shimmer key={tab} plain style={styles.tab} />
      ))}
    </ScrollView>
  );
}

/** Stands in for cards, in their form and place. */
export const CardsShimmer = ({ isGrid }: { isGrid: boolean }) => (
  <View style={styles.page}>
    {['first', 'second', 'third'].map((row) => (
      <View key={row} style={styles.cards}>
        <Shimmer plain style={isGrid ? styles.smallCard : styles.listCard} />
        {isGrid && <Shimmer plain style={styles.smallCard} />}
      </View>
    ))}
  </View>
);

/**
 * With flex: 1, two small cards share a row equally, less the gap between them, while a single
 * list card fills the row. Neither form needs a width of its own.
 */
const styles = StyleSheet.create({
  page: { marginHorizontal: scale(30) },
  row: { width: '100%', marginVertical: scale(20) },
  picker: { width: scale(72), height: scale(38), borderRadius: scale(20) },
  product: {
    width: '100%',
    height: scale(331),
    marginBottom: scale(40),
    borderRadius: scale(10),
  },
  title: {
    width: scale(121),
    height: scale(21),
    marginBottom: scale(22),
    borderRadius: scale(4),
  },
  tab: { width: scale(117), height: scale(30), marginStart: scale(15), borderRadius: scale(4) },
  cards: { flexDirection: 'row', gap: scale(7), marginBottom: scale(20) },
  smallCard: { flex: 1, height: scale(250), borderRadius: scale(12) },
  listCard: { flex: 1, height: scale(180), borderRadius: scale(12) },
});
