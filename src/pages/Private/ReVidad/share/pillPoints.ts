import { StyleSheet, type ViewStyle } from 'react-native';

const FINGER = 44;

/** Styles for what stands on a point of a pill, whatever its own size. */
export const { pointRoom, still } = StyleSheet.create({
  /** As large as a finger needs, in the middle of it. */
  pointRoom: {
    position: 'absolute',
    top: -FINGER / 2,
    start: -FINGER / 2,
    alignItems: 'center',
    justifyContent: 'center',
    width: FINGER,
    height: FINGER,
  },
  /** Leaves presses to what is below. */
  still: { pointerEvents: 'none' },
});

/** A point in percent of the pill's width from its start, and of its height from its bottom or top. */
export const placeOnPill = (start: number, bottom?: number) =>
  ({
    position: 'absolute',
    start: `${start}%`,
    ...(bottom === undefined ? { top: 0 } : { bottom: `${bottom}%` }),
    width: 0,
    height: 0,
    pointerEvents: 'box-none',
  }) satisfies ViewStyle;
