import { useIsFocused } from '@react-navigation/native';
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTurn } from './reach';

/** A page of a stack or a tab, of which one is shown at a time. */
export function ShownPage({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  useTurn(view, useIsFocused());
  return (
    <View ref={view} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
