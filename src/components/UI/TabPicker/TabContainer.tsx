import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics, scale } from '../../../theme';

/** The row below a screen's title in which its tabs stand. */
export const TabContainer = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: { width: Metrics.screen.width, marginTop: scale(10), paddingHorizontal: scale(20) },
});
