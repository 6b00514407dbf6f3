/*
 * Draws a text whose size, line height, spacing and font come from a table entry chosen by its
 * type. The component looks the entry up, scales its numbers, lets the caller's weight and style
 * override them, and passes the merged style through `leaveRoomForArabic`. The theme adds the
 * colour and the alignment.
 */
import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { createStyles, leaveRoomForArabic, scale, useStyles } from '../../../theme';

/**
 * The values double as keys of `SPECIFICATIONS`, whose `Record` type demands an entry for each
 * one; a new type does not compile until it has its measures.
 */
export enum TypographyTypeV2 {
  H1 = 'H1',
  H2 = 'H2',
  H3 = 'H3',
  H4 = 'H4',
  H5 = 'H5',
  H6 = 'H6',
  BodyXL = 'BodyXL',
  BodyL = 'BodyL',
  BodyM = 'BodyM',
  BodyS = 'BodyS',
  BodyXS = 'BodyXS',
  ButtonL = 'ButtonL',
  ButtonM = 'ButtonM',
  ButtonS = 'ButtonS',
  Navigation = 'Navigation',
  LinkL = 'LinkL',
  LinkM = 'LinkM',
  Caption = 'Caption',
  CaptionL = 'CaptionL',
}

/**
 * Used to pick a font family from `FONT_FAMILIES`; the number itself never reaches the style as a
 * `fontWeight`.
 */
export enum TypographyWeight {
  Bold = 700,
  Medium = 500,
  Regular = 400,
}

/** The riyal sign, when it is drawn in `SAUDI_RIYAL_FONT`. */
export const SAUDI_RIYAL_SYMBOL = '\uE900';
export const SAUDI_RIYAL_FONT = 'saudi_riyal';

type TypographyV2Props = TextProps & {
  /** Sets the size, the line height and the weight. */
  type: TypographyTypeV2;
  /** Replaces the weight of the type. */
  weight?: TypographyWeight;
};

/** A text of the second generation. */
export function TypographyV2({ type, weight, style, ...textProps }: TypographyV2Props) {
  const { text } = useStyles(styles);
  // Most types name no letter spacing and get 0. The weight is renamed because the prop of the
  // same name takes precedence over it.
  const { size, lineHeight, letterSpacing = 0, weight: ownWeight } = SPECIFICATIONS[type];
  // Later entries win when the list is flattened: theme, then type, then the caller's `style`. So
  // an H1 with a red style keeps its size of 32 but loses the theme's colour. Flattening comes
  // first so that `leaveRoomForArabic` receives the final values in one plain object.
  return (
    <Text
      {...textProps}
      style={leaveRoomForArabic(
        StyleSheet.flatten([
          text,
          {
            fontFamily: FONT_FAMILIES[weight ?? ownWeight],
            fontSize: scale(size),
            lineHeight: scale(lineHeight),
            letterSpacing: scale(letterSpacing),
          },
          style,
        ]),
      )}
    />
  );
}

/**
 * Each weight is a font family of its own, so a new weight needs an entry here and a font
 * registered under that name.
 */
const FONT_FAMILIES: Record<TypographyWeight, string> = {
  [TypographyWeight.Bold]: 'Tavro-Bold',
  [TypographyWeight.Medium]: 'Tavro-Medium',
  [TypographyWeight.Regular]: 'Tavro-Regular',
};

/**
 * Must stand before `SPECIFICATIONS`, which reads these names as soon as the module loads.
 */
const { Bold, Medium, Regular } = TypographyWeight;

/**
 * Numbers are in the design's units and are scaled only when a text is drawn, so they must not be
 * scaled here.
 */
const SPECIFICATIONS: Record<
  TypographyTypeV2,
  { size: number; lineHeight: number; weight: TypographyWeight; letterSpacing?: number }
> = {
  H1: { size: 32, lineHeight: 40, weight: Bold },
  H2: { size: 24, lineHeight: 32, weight: Bold },
  H3: { size: 20, lineHeight: 32, weight: Bold },
  H4: { size: 18, lineHeight: 24, weight: Bold },
  H5: { size: 14, lineHeight: 16, weight: Bold },
  H6: { size: 12, lineHeight: 16, weight: Bold },
  BodyXL: { size: 18, lineHeight: 24, weight: Regular },
  BodyL: { size: 16, lineHeight: 24, weight: Regular },
  BodyM: { size: 14, lineHeight: 18, weight: Regular },
  BodyS: { size: 12, lineHeight: 16, weight: Regular, letterSpacing: 0.12 },
  BodyXS: { size: 10, lineHeight: 14, weight: Regular, letterSpacing: 0.15 },
  ButtonL: { size: 16, lineHeight: 24, weight: Bold },
  ButtonM: { size: 14, lineHeight: 20, weight: Bold },
  ButtonS: { size: 12, lineHeight: 12, weight: Bold },
  Navigation: { size: 12, lineHeight: 24, weight: Bold },
  LinkL: { size: 16, lineHeight: 24, weight: Bold },
  LinkM: { size: 14, lineHeight: 20, weight: Bold },
  Caption: { size: 10, lineHeight: 10, weight: Medium },
  CaptionL: { size: 12, lineHeight: 12, weight: Medium },
};

/**
 * Away from Android the condition is false and spreading it adds nothing. On Android the extra
 * font padding is on only when the layout runs from right to left.
 */
const styles = createStyles((theme) => ({
  text: {
    color: theme.V2.text.primary,
    textAlign: 'left',
    textAlignVertical: 'center',
    // Arabic letters reach higher than the line that Android leaves for them.
    ...(Platform.OS === 'android' && { includeFontPadding: isRightToLeft() }),
  },
}));
