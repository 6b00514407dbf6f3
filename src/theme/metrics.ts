import { Dimensions } from 'react-native';

const DESIGN = { width: 375, height: 812 };

// Read once: a size worked out early and one worked out late must still fit together.
const { width, height } = Dimensions.get('window');
const widthFactor = width / DESIGN.width;
const heightFactor = height / DESIGN.height;

/** Stretches a size of the design to the window, by its width unless asked for its height. */
export const scale = (size: number, vertical?: boolean): number =>
  size * (vertical ? heightFactor : widthFactor);

/** Like `scale`, but goes only half of the way, for what must not grow as fast as the window. */
export const moderateScale = (size: number): number => size + (scale(size) - size) / 2;

/** The shape of a circle, by its diameter in the design's units. */
export const circle = (diameter: number) => ({
  width: scale(diameter),
  height: scale(diameter),
  borderRadius: scale(diameter) / 2,
});

/** The screen's sides and the base sizes of the first generation. */
export const Metrics = {
  screen: { width: Math.min(width, height), height: Math.max(width, height) },
  base: { margin: scale(20), padding: scale(20), radius: scale(5) },
  heading: {
    h1: scale(48),
    h2: scale(36),
    h3: scale(28),
    h4: scale(24),
    h5: scale(22),
    h6: scale(20),
  },
  paragraph: {
    p1: scale(20),
    p2: scale(16),
    p3: scale(14),
    p4: scale(12),
    p5: scale(10),
    p6: scale(8),
  },
  lineHeight: { body: scale(20) },
} as const;
