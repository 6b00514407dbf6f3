/*
 * Fills the page with placeholder shapes while there is no product: a round picture in an area as
 * high as the real backdrop, then a title, a line and a block for the choices, announced together
 * as one progress bar.
 */
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { useLoadingLabel } from '../../../../components/UI/useLoadingLabel';
import { scale, useTheme } from '../../../../theme';
import { BACKDROP_HEIGHT } from './sheetHeight';

/** Keeps the places of a product that is still to come. */
export const ProductPageShimmer = () => (
  <View
    role="progressbar"
    aria-label={useLoadingLabel()}
    style={[styles.page, { backgroundColor: useTheme().theme.background }]}
  >
    <View style={styles.backdrop}>
      <Shimmer plain style={styles.picture} />
    </View>
    <Shimmer plain style={styles.title} />
    <Shimmer plain style={styles.line} />
    <Shimmer plain style={styles.choice} />
  </View>
);

/**
 * At most 60 percent of the backdrop, so that the circle fits on a low screen. With a scale of 1,
 * a backdrop of 300 gives 180, while one of 500 would give 300 and is held at 240.
 */
const PICTURE = Math.min(BACKDROP_HEIGHT * 0.6, scale(240));

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: scale(16), paddingHorizontal: scale(30) },
  backdrop: { alignItems: 'center', justifyContent: 'center', height: BACKDROP_HEIGHT },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  title: { width: '60%', height: scale(24), borderRadius: scale(8) },
  line: { height: scale(16), borderRadius: scale(8) },
  choice: { height: scale(104), marginTop: scale(8), borderRadius: scale(8) },
});
