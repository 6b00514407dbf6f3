import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { isRightToLeft } from '../platform/direction';

/** Fills the screen. The web page mirrors "start" and "end" only below a view that says so. */
export const LayoutRoot = ({ children }: { children: ReactNode }) => (
  <View
    {...(Platform.OS === 'web' && { dir: isRightToLeft() ? 'rtl' : 'ltr' })}
    style={styles.root}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
