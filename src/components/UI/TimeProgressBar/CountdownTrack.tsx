import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale } from '../../../theme';

interface CountdownTrackProps {
  percentLeft: number;
  color: string;
  /** Colour of what has passed. */
  elapsedColor?: string;
  /** The time in figures, which rides along with the moving end. */
  children: ReactNode;
}

/** A line that shrinks towards its end. */
export const CountdownTrack = ({
  percentLeft,
  color,
  elapsedColor,
  children,
}: CountdownTrackProps) => (
  <View>
    <View style={styles.place}>
      {/* Gives way at the end of the track, so that the figures stay on it. */}
      <View style={[styles.elapsed, { width: `${100 - percentLeft}%` }]} />
      {children}
    </View>
    <View style={[styles.line, { backgroundColor: elapsedColor }]}>
      <View
        style={[styles.line, styles.left, { width: `${percentLeft}%`, backgroundColor: color }]}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { flexDirection: 'row' },
  elapsed: { flexShrink: 1 },
  line: { height: scale(2), borderRadius: scale(1) },
  left: { alignSelf: 'flex-end' },
});
