/*
 * Two wrappers that draw placeholders while loading and their children otherwise. The children are
 * not mounted during loading, so state inside them is lost when isLoading turns true again.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../../theme';
import { PILL_HEIGHT } from './PlansPill';
import { CARD_HEIGHT, CARD_WIDTH } from './ProductDetailsCard';

interface ShimmerProps {
  isLoading: boolean;
  children?: ReactNode;
}

/** Stands in for what is in a plan. */
export function PlansPageShimmer({ isLoading, children }: ShimmerProps) {
  // Outside loading the children are returned without a View around them, so the wrapper adds
  // nothing to the layout.
  if (!isLoading) return children;
  return (
    <View>
      <View style={styles.pills}>
        <Shimmer plain style={styles.pill} />
        <Shimmer plain style={styles.pill} />
      </View>
      <Shimmer plain style={styles.allowance} />
      <Shimmer plain style={styles.validity} />
    </View>
  );
}

/** Stands in for the cards of the plans. */
export function ListShimmer({ isLoading, children }: ShimmerProps) {
  if (!isLoading) return children;
  return (
    <View style={styles.cards}>
      {['first', 'second'].map((card) => (
        <Shimmer key={card} plain style={styles.card} />
      ))}
    </View>
  );
}

/**
 * Pills and cards take their sizes from the constants of the real ones, so that little moves when
 * the content arrives. The row of cards starts at scale(94) and hides its overflow, so a second
 * card that is too wide for the screen is cut off at the edge.
 */
const styles = StyleSheet.create({
  pills: { flexDirection: 'row', justifyContent: 'center', gap: scale(45) },
  pill: { width: scale(84), height: scale(PILL_HEIGHT), borderRadius: scale(60) },
  allowance: {
    width: scale(120),
    height: scale(109),
    marginTop: scale(25),
    marginStart: scale(25),
    borderRadius: scale(14),
  },
  validity: {
    alignSelf: 'center',
    width: scale(220),
    height: scale(50),
    marginTop: scale(35),
    marginBottom: scale(25),
    borderRadius: scale(4),
  },
  cards: {
    flexDirection: 'row',
    gap: scale(10),
    paddingTop: scale(5),
    paddingStart: scale(94),
    overflow: 'hidden',
  },
  card: { width: CARD_WIDTH, height: CARD_HEIGHT, borderRadius: scale(12) },
});
