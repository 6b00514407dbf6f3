import { type DimensionValue, type TextStyle } from 'react-native';
import { isRightToLeft } from '../platform/direction';

/** How high a line is in which ي, ج and ع have room, in sizes of its letters. */
const ROOM = 1.4;

const isNumber = (value: DimensionValue | undefined) => typeof value === 'number';

/**
 * Arabic letters reach lower than Latin ones, and phones cut off what leaves the lines. A text whose
 * lines are tighter gets higher ones in Arabic, and takes no more of the page for it.
 */
export function leaveRoomForArabic(style: TextStyle): TextStyle {
  const { fontSize = 0, lineHeight, height, margin = 0, marginVertical = margin } = style;
  const missing = lineHeight === undefined ? 0 : fontSize * ROOM - lineHeight;
  if (!isRightToLeft() || missing <= 0 || height !== undefined) return style;
  const { marginTop = marginVertical, marginBottom = marginVertical } = style;
  if (!isNumber(marginTop) || !isNumber(marginBottom)) return style;
  return {
    ...style,
    lineHeight: fontSize * ROOM,
    marginTop: Number(marginTop) - missing / 2,
    marginBottom: Number(marginBottom) - missing / 2,
  };
}
