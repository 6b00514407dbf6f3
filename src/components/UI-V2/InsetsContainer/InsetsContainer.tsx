import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from './useInsets';

interface InsetsContainerProps {
  children?: ReactNode;
  /** Fills the strip below the content, so that a bar at its end runs down to the screen's edge. */
  insetsBackgroundColors?: { bottom?: string | undefined } | undefined;
}

/** Keeps a screen clear of the status bar and the home indicator. */
export function InsetsContainer({ children, insetsBackgroundColors }: InsetsContainerProps) {
  const { top, bottom } = useInsets();
  const backgroundColor = insetsBackgroundColors?.bottom;
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: backgroundColor ? 0 : bottom }]}>
      {children}
      {backgroundColor ? <View style={{ height: bottom, backgroundColor }} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
