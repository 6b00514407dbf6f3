/*
 * Draws grey blocks in the rough shape of the inbox, section titles and message cards, with no
 * props and no state.
 */
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { circle, scale } from '../../../theme';

/** Stands in for messages that still load. */
export const InboxShimmer = () => (
  <View style={styles.page}>
    <TitleRow />
    <Shimmer plain style={styles.card} />
    <TitleRow />
    <Shimmer plain style={styles.card} />
    <Shimmer plain style={styles.card} />
    <Shimmer plain style={styles.bar} />
    <Shimmer plain style={styles.card} />
  </View>
);

const TitleRow = () => (
  <View style={styles.titleRow}>
    <Shimmer plain style={styles.circle} />
    <Shimmer plain style={[styles.bar, styles.title]} />
  </View>
);

/**
 * The title bar combines two styles: bar gives it its height, and title lets it fill the row
 * beside the circle. The bar between the cards uses the first alone.
 */
const styles = StyleSheet.create({
  page: { gap: scale(12), paddingHorizontal: scale(20) },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  circle: circle(32),
  bar: { height: scale(30), borderRadius: scale(4) },
  title: { flex: 1 },
  card: { height: scale(65), borderRadius: scale(4) },
});
