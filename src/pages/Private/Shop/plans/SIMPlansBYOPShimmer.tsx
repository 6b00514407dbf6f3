/*
 * Draws grey blocks in the order title, two SIM types, two pills, validity and three extras. It
 * takes no props and holds no state, so whoever renders it decides when it gives way to the real
 * content.
 */
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { Metrics, scale } from '../../../../theme';
import { PILL_HEIGHT } from './PlansPill';

/** Stands in for a plan that is about to be put together. */
export const SIMPlansBYOPShimmer = () => (
  <View style={styles.page}>
    <Shimmer plain style={styles.title} />
    <View style={[styles.row, styles.simTypes]}>
      <Shimmer plain style={styles.simType} />
      <Shimmer plain style={styles.simType} />
    </View>
    <View style={[styles.row, styles.pills]}>
      <Shimmer plain style={styles.pill} />
      <Shimmer plain style={styles.pill} />
    </View>
    <Shimmer plain style={styles.validity} />
    <View style={[styles.row, styles.extras]}>
      {['first', 'second', 'third'].map((extra) => (
        <Shimmer key={extra} plain style={styles.extra} />
      ))}
    </View>
  </View>
);

/**
 * The pill height is imported, so the blocks follow when that constant changes. On a 375 wide
 * screen a SIM type is (375 - 60) / 2 - 10 = 147.5 wide. The three extras need 30 + 3 * 120 + 2 *
 * 10 = 410 before scaling, more than such a screen, and the page's hidden overflow cuts off the
 * rest.
 */
const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  row: { flexDirection: 'row' },
  title: { height: scale(29), marginHorizontal: 30, borderRadius: scale(4) },
  simTypes: { gap: scale(16), marginTop: scale(45), marginHorizontal: 30 },
  simType: { width: (Metrics.screen.width - 60) / 2 - 10, height: scale(40), borderRadius: 9 },
  pills: { justifyContent: 'center', gap: scale(45), marginTop: scale(25) },
  pill: { width: scale(84), height: scale(PILL_HEIGHT), borderRadius: scale(60) },
  validity: {
    alignSelf: 'center',
    width: scale(220),
    height: scale(40),
    marginVertical: scale(30),
    borderRadius: scale(8),
  },
  extras: { gap: scale(10), paddingStart: 30 },
  extra: { width: scale(120), height: scale(109), borderRadius: scale(14) },
});
