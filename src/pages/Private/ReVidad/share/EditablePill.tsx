/*
 * Lets the user drag or step the limit of one line on a pill, where the limits of the others stand
 * as faded initials. The height of the fill lives outside React's state, in an object made once,
 * and an animated value moves fill and badge together. A drag first holds the present limit, then
 * turns each distance into a height and that into an amount. The amounts go through useDragReports
 * to the parent, which sends the new limit back in allowanceData.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import {
  calculatePercentage,
  formatShareValue,
  limit,
  resolveHeightToValue,
  type AllowanceDataEnum,
  type SharedAllowance,
} from 'tavro_library';
import { DragHandle } from '../../../../components/DragHandle/DragHandle';
import { Capsule } from '../../../../components/UI/Capsule/Capsule';
import { Typography } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { getLineName, useLineColors } from './lineLook';
import { placeOnPill, pointRoom, still } from './pillPoints';
import { getStep } from './reservedPill';
import { useDragReports } from './useDragReports';
import { UserNameBadge } from './UserNameBadge';

interface EditablePillProps {
  allowanceData: SharedAllowance;
  /** The number of the line whose limit is changed. */
  selectedUser: string;
  handleChangingValues?: (limit: number, type: AllowanceDataEnum) => void;
}

/** Heights are measured in this many parts of the pill, whatever its size on the screen. */
const CONTAINER_HEIGHT = 200;

/**
 * An amount of 30 with a maximum of 100 is 30 percent, so 60 of the 200 parts.
 */
const resolveHeight = (amount: number, containerHeight: number, maximum: number) =>
  (containerHeight * calculatePercentage(amount, maximum)) / 100;

/** How high the pill is filled while that is changed. */
function createFill(height: number) {
  // The opposite of the height: a fill of 60 leaves 140 free, and that's how far the full-size
  // coloured view is pushed down.
  const space = new Animated.Value(CONTAINER_HEIGHT - height);
  let current = height;
  let atStart = { height, amount: 0 };
  // The plain number and the animated value are only changed together here, as the next hold reads
  // the one and the screen shows the other. Setting the animated value needs no render.
  const fillTo = (wanted: number) => {
    current = wanted;
    space.setValue(CONTAINER_HEIGHT - wanted);
  };
  return {
    /** What is left free above the fill. */
    space,
    fillTo,
    // Keeps the amount beside the height, so that a drag back to its start can return exactly what
    // it began with.
    hold: (amount: number) => void (atStart = { height: current, amount }),
    /** By the distance from where the badge was held. */
    move(distance: number, maximum: number) {
      if (distance === 0) {
        fillTo(atStart.height);
        // From its height alone, the amount would come back a hair different.
        return atStart.amount;
      }
      // Dragging down is a positive distance and lowers the fill: from 60, a distance of 20 gives
      // 40, which is 20 of a maximum of 100. The height stays between 0 and 200 however far the
      // finger goes.
      fillTo(limit(atStart.height - distance, 0, CONTAINER_HEIGHT));
      return resolveHeightToValue(current, maximum, CONTAINER_HEIGHT);
    },
  };
}

/** Changes what one line may use of an allowance that all draw from. */
export function EditablePill({
  allowanceData,
  selectedUser,
  handleChangingValues,
}: EditablePillProps) {
  const { t } = useTranslation();
  const { shared } = useTheme().theme.reVidad;
  const { faded, letter } = useStyles(styles);
  const getLineColor = useLineColors();
  const { maxAmount, subscriptions, type, unit } = allowanceData;
  // Without a match the index is -1 and selected is undefined, which is why the limit falls back
  // to 0 and the name to an empty text.
  const index = subscriptions.findIndex(({ data }) => data.msisdn === selectedUser);
  const selected = subscriptions[index];
  const ownLimit = selected?.usage.maxAmount ?? 0;
  const others = subscriptions.filter(({ data }) => data.msisdn !== selectedUser);

  const toHeight = (amount: number) => resolveHeight(amount, CONTAINER_HEIGHT, maxAmount);
  // The initial height is read on the first render only, so the renders that a drag's own reports
  // bring about don't reset the fill under the finger.
  const [{ space, fillTo, hold, move }] = useState(() => createFill(toHeight(ownLimit)));
  const { reportNow, reportEnd } = useDragReports((amount: number) =>
    handleChangingValues?.(amount, type),
  );
  // Counts from the limit in the props, not from the drawn height, and keeps the result between 0
  // and maxAmount. Rounding to one decimal removes the noise of binary fractions: 0.2 and a step
  // of 0.1 add up to 0.30000000000000004 and are reported as 0.3. The fill is moved by hand
  // because no drag does it here.
  const step = (steps: number) => {
    const wanted = limit(ownLimit + steps * getStep(allowanceData), 0, maxAmount);
    const amount = Number(wanted.toFixed(1));
    fillTo(toHeight(amount));
    reportEnd(amount);
  };

  // The other lines are spread evenly, two of them at a third and two thirds, each at the height
  // of its own limit. The selected one stays at 50 and follows the same animated value as the
  // fill.
  return (
    <View>
      <Capsule color={shared.editablePill.background}>
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor: getLineColor(index),
              transform: [
                {
                  translateY: space.interpolate({
                    inputRange: [0, CONTAINER_HEIGHT],
                    outputRange: [0, scale(CONTAINER_HEIGHT)],
                    // A limit may be more than there is.
                    extrapolate: 'clamp',
                  }),
                },
              ],
            },
          ]}
        />
      </Capsule>
      {others.map(({ data, usage }, position) => (
        <View
          key={data.id}
          style={placeOnPill(
            ((position + 1) * 100) / (others.length + 1),
            calculatePercentage(usage.maxAmount, maxAmount),
          )}
        >
          <View style={[pointRoom, still]}>
            <View style={faded}>
              <Typography bold uppercase size={scale(8)} lineHeight={scale(10)} style={letter}>
                {data.alias?.charAt(0)}
              </Typography>
            </View>
          </View>
        </View>
      ))}
      <Animated.View
        style={[
          placeOnPill(50),
          { transform: [{ translateY: Animated.multiply(space, scale(1)) }] },
        ]}
      >
        <DragHandle
          label={t('accessibility.share.of', { name: selected ? getLineName(selected.data) : '' })}
          amount={ownLimit}
          maximum={maxAmount}
          spoken={`${formatShareValue(ownLimit, maxAmount, allowanceData.payloadUnit, 'unit')} ${unit}`}
          onStart={() => hold(ownLimit)}
          onMove={(distance) => reportNow(move(distance, maxAmount))}
          onEnd={(distance) => reportEnd(move(distance, maxAmount))}
          onStep={step}
          style={pointRoom}
        >
          <UserNameBadge alias={selected?.data.alias} index={index} width={26} />
        </DragHandle>
      </Animated.View>
    </View>
  );
}

/**
 * The two digits added to the colour are its alpha in hex, 128 of 255 or about half, so the theme
 * has to give this colour as six hex digits.
 */
const styles = createStyles(({ reVidad: { shared } }) => ({
  faded: {
    ...circle(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${shared.userNameBadge.smallerBagdeBackground}80`,
  },
  letter: { color: shared.userNameBadge.borderColor },
}));
