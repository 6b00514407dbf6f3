import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale } from '../../../theme';

/** What stands below the top bar of a page; its last child, mostly the main button, at the bottom. */
export const PageV2ContentContainer = ({ children }: { children?: ReactNode }) => (
  <View style={styles.content}>{children}</View>
);

const styles = StyleSheet.create({
  content: {
    flex: 1,
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: '5%',
    paddingBottom: scale(24),
  },
});
