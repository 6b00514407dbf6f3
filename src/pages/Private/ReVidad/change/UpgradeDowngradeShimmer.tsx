/*
 * Mounts either the children or the skeleton, so state kept inside the children is lost whenever
 * isLoading turns true again.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { PlaceholderRow } from '../../../../components/UI/Shimmer/PlaceholderRow';
import { scale } from '../../../../theme';

interface UpgradeDowngradeShimmerProps {
  isLoading: boolean;
  children: ReactNode;
}

/** A skeleton of the plan's date, its price and its pills, in the children's place. */
export function UpgradeDowngradeShimmer({ isLoading, children }: UpgradeDowngradeShimmerProps) {
  if (!isLoading) return children;
  return (
    <View style={styles.page}>
      <PlaceholderRow count={2} box={styles.status} style={styles.statusBar} />
      <PlaceholderRow count={2} box={capsuleShape} style={styles.pills} />
    </View>
  );
}

/**
 * The side padding of 30 and the space-between repeat the row of AccountPlanStatusBar, which puts
 * the two upper boxes about where the date and the price will appear. Change them together.
 */
const styles = StyleSheet.create({
  page: { gap: scale(80), paddingTop: scale(30), paddingHorizontal: scale(30) },
  statusBar: { justifyContent: 'space-between' },
  status: { width: scale(84), height: scale(24), borderRadius: scale(4) },
  pills: { justifyContent: 'center', gap: scale(32) },
});
