/*
 * Stands in for the shares while they load: a title row with a unit box, then three made-up lines
 * beside a capsule. Once isLoading is false the children are returned as they are, with no view
 * around them, so the wrapper adds nothing to the layout.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { PlaceholderRow } from '../../../../components/UI/Shimmer/PlaceholderRow';
import { circle, scale } from '../../../../theme';

interface SharePlanShimmerProps {
  isLoading: boolean;
  children?: ReactNode;
}

/** A skeleton of the shares, in the children's place. */
export function SharePlanShimmer({ isLoading, children }: SharePlanShimmerProps) {
  // A caller may leave the children out, as ShareSection does: it decides about loading itself and
  // mounts this with isLoading set.
  if (!isLoading) return children;
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <PlaceholderRow count={1} box={styles.title} />
        <PlaceholderRow count={1} box={styles.unit} />
      </View>
      <View style={styles.row}>
        <View style={styles.lines}>
          {['first', 'second', 'third'].map((line) => (
            <View key={line} style={styles.line}>
              <PlaceholderRow count={1} box={styles.badge} />
              <PlaceholderRow count={1} box={styles.alias} />
              <PlaceholderRow count={1} box={styles.value} />
            </View>
          ))}
        </View>
        <PlaceholderRow count={1} box={capsuleShape} />
      </View>
    </View>
  );
}

/**
 * The capsule's box comes from capsuleShape and not from here, so a change of that shape reaches
 * the skeleton as well.
 */
const styles = StyleSheet.create({
  page: { gap: scale(40), padding: scale(20) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { width: scale(160), height: scale(24), borderRadius: scale(4) },
  unit: { width: scale(60), height: scale(24), borderRadius: scale(12) },
  lines: { gap: scale(36) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  badge: circle(26),
  alias: { width: scale(90), height: scale(18), borderRadius: scale(4) },
  value: { width: scale(50), height: scale(24), borderRadius: scale(4) },
});
