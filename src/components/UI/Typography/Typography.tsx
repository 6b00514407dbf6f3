import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { alignText, leaveRoomForArabic, moderateScale, scale, useTheme } from '../../../theme';

export enum TypographyType {
  H1 = 'H1',
  H1Money = 'H1Money',
  H2 = 'H2',
  H3 = 'H3',
  H3Money = 'H3Money',
  H4 = 'H4',
  H5 = 'H5',
  H6 = 'H6',
  P1 = 'P1',
  P1Moderate = 'P1Moderate',
  P2 = 'P2',
  P3 = 'P3',
  L0 = 'L0',
  L1 = 'L1',
  L2 = 'L2',
  L3 = 'L3',
  L3Button = 'L3Button',
  L4 = 'L4',
  L4Menu = 'L4Menu',
}

export type FontWeight = 'Light' | 'Regular' | 'Medium' | 'Bold' | 'ExtraBold';

type TypographyProps = TextProps & {
  /** Sets the weight, the size and the line height. */
  type?: TypographyType;
  /** Font size on the screen; nothing scales it further. */
  size?: number;
  /** Line height on the screen; nothing scales it further. */
  lineHeight?: number;
  weight?: FontWeight;
  /** Draws in bold, whatever the weight says. */
  bold?: boolean;
  color?: string;
  /** "left" is the side where the line starts. */
  align?: TextStyle['textAlign'];
  /** Padding in the design's units: all sides; vertical, horizontal; or top, end, bottom, start. */
  distance?: readonly number[];
  /** Left out in Arabic, where it would tear the letters apart. */
  letterSpacing?: number;
  uppercase?: boolean;
};

/** A text of the first generation. */
export function Typography({
  type,
  size,
  lineHeight,
  weight,
  bold = false,
  color,
  align = 'center',
  distance,
  letterSpacing = 0,
  uppercase = false,
  style,
  ...textProps
}: TypographyProps) {
  const { theme } = useTheme();
  const look = type ? getTypographySpecification(type) : WITHOUT_TYPE;
  const own: TextStyle = {
    color: color || theme.text.black,
    fontFamily: `Tavro-${bold ? 'Bold' : (weight ?? look.weight)}`,
    fontSize: size ?? look.size,
    lineHeight: lineHeight ?? look.lineHeight,
    textAlign: alignText(align),
    textTransform: uppercase ? 'uppercase' : 'none',
    letterSpacing,
  };
  const drawn = leaveRoomForArabic(StyleSheet.flatten([own, getPadding(distance), style]));
  const tearsLetters = isRightToLeft() && (drawn.letterSpacing ?? 0) > 0;
  return (
    <Text
      maxFontSizeMultiplier={1.1}
      {...textProps}
      style={tearsLetters ? { ...drawn, letterSpacing: 0 } : drawn}
    />
  );
}

/** Padding in the shorthand of one to four sides; none at all for a longer list. */
export function getPadding(distance: readonly number[] = []): TextStyle | undefined {
  const [top, end = top, bottom = top, start = end, ...tooMany] = distance.map((side) =>
    scale(side),
  );
  if (tooMany.length > 0) return undefined;
  return { paddingTop: top, paddingEnd: end, paddingBottom: bottom, paddingStart: start };
}

type TextLook = { weight: FontWeight; size: number; lineHeight: number };

const specify = (
  weight: FontWeight,
  size: number,
  lineHeight: number,
  stretch: (size: number) => number = scale,
): TextLook => ({ weight, size: stretch(size), lineHeight: stretch(lineHeight) });

const LOOKS: Record<TypographyType, TextLook> = {
  H1: specify('Light', 40, 40),
  H1Money: specify('Medium', 36, 36),
  H2: specify('Light', 32, 32),
  H3: specify('Medium', 24, 36),
  H3Money: specify('Medium', 24, 24),
  H4: specify('Light', 20, 30),
  H5: specify('Regular', 18, 27),
  H6: specify('Regular', 16, 24),
  P1: specify('Regular', 16, 20),
  P1Moderate: specify('Regular', 16, 20, moderateScale),
  P2: specify('Light', 14, 21),
  P3: specify('Light', 12, 18),
  L0: specify('Medium', 14, 14),
  L1: specify('Medium', 16, 24),
  L2: specify('Regular', 10, 18),
  L3: specify('Regular', 12, 14),
  L3Button: specify('Regular', 12, 14),
  L4: specify('Regular', 10, 10),
  L4Menu: specify('Regular', 8, 18),
};

const WITHOUT_TYPE = specify('Regular', 14, 20);
const OF_UNKNOWN_TYPE = specify('Regular', 14, 16);

/** The weight and the scaled sizes of a text style. */
const getTypographySpecification = (type: TypographyType): TextLook =>
  LOOKS[type] ?? OF_UNKNOWN_TYPE;
