/*
 * Shows one of three things: the children alone once loading is over, the skeleton alone, or the
 * skeleton with the children laid over its pills. isLoading is looked at first, so
 * displayChildrenWithLoading has no effect when nothing loads.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { PlaceholderRow } from '../../../../components/UI/Shimmer/PlaceholderRow';
import { circle, scale } from '../../../../theme';
import { SkeletonMessage } from './SkeletonMessage';

interface ReVidadPageShimmerProps {
  isLoading: boolean;
  /**
   * Not mounted during plain loading. They sit at another place in the tree when laid over the
   * skeleton, so going from there to the loaded page mounts them anew.
   */
  children: ReactNode;
  /** Lays the children over the middle of the skeleton, which then stays and keeps still. */
  displayChildrenWithLoading?: boolean;
}

/** A skeleton in the shape of the account home, in the children's place. */
export function ReVidadPageShimmer({
  isLoading,
  children,
  displayChildrenWithLoading = false,
}: ReVidadPageShimmerProps) {
  if (!isLoading) return children;
  // Handed to each row; one left out would go on moving behind the message.
  const isStill = displayChildrenWithLoading;
  // SkeletonMessage fills its parent absolutely, so the inner View around the pills limits it to
  // their area. It comes after the row in order to be drawn on top of it.
  return (
    <View>
      <View style={styles.statusBar}>
        {['start', 'middle', 'end'].map((place) => (
          <View key={place} style={styles.status}>
            <PlaceholderRow isStill={isStill} count={1} box={styles.badge} />
            <PlaceholderRow isStill={isStill} count={1} box={styles.label} />
          </View>
        ))}
      </View>
      <PlaceholderRow isStill={isStill} count={2} box={styles.balance} style={styles.balances} />
      <View>
        <PlaceholderRow isStill={isStill} count={2} box={styles.pill} style={styles.pills} />
        {displayChildrenWithLoading && <SkeletonMessage>{children}</SkeletonMessage>}
      </View>
      <PlaceholderRow isStill={isStill} count={1} box={styles.extrasTitle} />
      <PlaceholderRow isStill={isStill} count={3} box={styles.extra} style={styles.extras} />
    </View>
  );
}

/**
 * An extra is 121 by 106, the width and least height of the card in ExtrasCard. Start and end
 * margins, unlike left and right, swap sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  statusBar: { flexDirection: 'row', justifyContent: 'center', paddingTop: scale(14) },
  status: { alignItems: 'center', gap: scale(8), marginHorizontal: scale(15) },
  badge: circle(24),
  label: { width: scale(74), height: scale(16), borderRadius: scale(4) },
  balances: {
    justifyContent: 'space-between',
    marginTop: scale(40),
    marginBottom: scale(55),
    paddingHorizontal: scale(20),
  },
  balance: { width: scale(84), height: scale(24), borderRadius: scale(4) },
  pills: { justifyContent: 'center' },
  pill: { ...capsuleShape, marginHorizontal: scale(15) },
  extrasTitle: {
    width: scale(121),
    height: scale(29),
    marginTop: scale(90),
    marginStart: scale(30),
    borderRadius: scale(4),
  },
  extras: { marginTop: scale(20), paddingStart: scale(30), paddingBottom: scale(20) },
  extra: {
    width: scale(121),
    height: scale(106),
    marginEnd: scale(15),
    borderRadius: scale(14),
  },
});
