import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface MapMiddleProps {
  /** A pin, whose tip is to stand in the middle. */
  children: ReactNode;
  /** Of the pin, in device units. */
  pinHeight: number;
}

/** Lays a pin over a map, which moves below it and gets all touches. */
export const MapMiddle = ({ children, pinHeight }: MapMiddleProps) => (
  <View style={styles.middle}>
    <View style={{ marginBottom: pinHeight }}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  middle: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
