import { StyleSheet, View } from 'react-native';
import { scale } from '../../../theme';
import { PlaceholderRow } from '../Shimmer/PlaceholderRow';

const GROUPS = 2;
const LINES = 3;

/** Stands in for a history that still loads. */
export const EnvelopeShimmer = () => (
  <View style={styles.page}>
    <PlaceholderRow count={1} box={styles.title} />
    {Array.from({ length: GROUPS }, (_, group) => (
      <View key={group}>
        <PlaceholderRow count={1} box={styles.period} />
        {Array.from({ length: LINES }, (__, line) => (
          <View key={line} style={styles.line}>
            <PlaceholderRow count={1} box={styles.picture} />
            <PlaceholderRow count={1} box={styles.text} />
          </View>
        ))}
      </View>
    ))}
  </View>
);

const bar = { height: scale(20), borderRadius: scale(5) };

const styles = StyleSheet.create({
  page: { paddingHorizontal: scale(30) },
  title: { ...bar, width: scale(200) },
  period: { ...bar, width: scale(160), marginVertical: scale(30) },
  line: {
    flexDirection: 'row',
    gap: scale(5),
    marginBottom: scale(14),
    paddingHorizontal: scale(10),
  },
  picture: { width: scale(15), height: scale(15), borderRadius: scale(5) },
  text: { width: scale(150), height: scale(15), borderRadius: scale(5) },
});
