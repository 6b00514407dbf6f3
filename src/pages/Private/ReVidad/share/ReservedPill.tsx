import { type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { SharedAllowance, SharedSubscriptionUsage } from 'tavro_library';
import { Capsule, PILL_HEIGHT } from '../../../../components/UI/Capsule/Capsule';
import { circle, createStyles, useStyles, useTheme } from '../../../../theme';
import { useLineColors } from './lineLook';
import { placeOnPill } from './pillPoints';
import { getSharingLines } from './reservedPill';

interface ReservedPillProps {
  allowanceData: SharedAllowance;
  /** Where the bands begin, in points from the top; those that move do so without being drawn again. */
  boundaries: readonly (number | Animated.Value)[];
  /** The others are dimmed. */
  isBandBright?: (position: number) => boolean;
  /** Draws what stands between a line's band and the one above it. */
  renderCircle: (line: SharedSubscriptionUsage, position: number) => ReactNode;
}

/** An allowance cut into a band for each line that shares, with a circle wherever two of them meet. */
export function ReservedPill({
  allowanceData,
  boundaries,
  isBandBright = () => false,
  renderCircle,
}: ReservedPillProps) {
  const { editablePill } = useTheme().theme.reVidad.shared;
  const { veil } = useStyles(styles);
  const getLineColor = useLineColors();
  const lines = getSharingLines(allowanceData);
  const moveTo = (position: number) => ({
    transform: [{ translateY: boundaries[position] ?? 0 }],
  });
  return (
    <View>
      <Capsule color={editablePill.background} height={PILL_HEIGHT}>
        {lines.map((line, position) => (
          // Each reaches down to the end, and the next one covers what is too much of it.
          <Animated.View
            key={line.data.id}
            style={[
              StyleSheet.absoluteFill,
              { backgroundColor: getLineColor(allowanceData.subscriptions.indexOf(line)) },
              moveTo(position),
            ]}
          >
            {!isBandBright(position) && <View style={veil} />}
          </Animated.View>
        ))}
      </Capsule>
      {lines.map(
        (line, position) =>
          position > 0 && (
            <Animated.View
              key={line.data.id}
              style={[placeOnPill((100 * position) / lines.length), moveTo(position)]}
            >
              {renderCircle(line, position)}
            </Animated.View>
          ),
      )}
    </View>
  );
}

export function PillCircle({ isDimmed = false }: { isDimmed?: boolean }) {
  const { face, veil } = useStyles(styles);
  return <View style={face}>{isDimmed && <View style={veil} />}</View>;
}

const styles = createStyles(({ reVidad: { shared } }) => ({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: shared.overlayColor },
  face: {
    ...circle(20),
    overflow: 'hidden',
    backgroundColor: shared.sharePlanPill.divider,
    boxShadow: `0 1px 4px ${shared.dotShadowColor}`,
  },
}));
