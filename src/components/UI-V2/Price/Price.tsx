import { memo } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';
import { CurrencyEnum, CurrencyHelper } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { readAs } from '../../UI/readAs';
import {
  SAUDI_RIYAL_FONT,
  SAUDI_RIYAL_SYMBOL,
  TypographyTypeV2,
  TypographyV2,
  type TypographyWeight,
} from '../Typography/Typography';

export enum PriceStateEnum {
  DEFAULT = 'default',
  ACTIVE = 'active',
  DISCOUNT = 'discount',
}

/** The text styles that have a riyal sign of their size. */
export const PriceTypographyTypeEnum = {
  H1: TypographyTypeV2.H1,
  H2: TypographyTypeV2.H2,
  H3: TypographyTypeV2.H3,
  H4: TypographyTypeV2.H4,
  H5: TypographyTypeV2.H5,
  H6: TypographyTypeV2.H6,
  BodyXL: TypographyTypeV2.BodyXL,
  BodyL: TypographyTypeV2.BodyL,
  BodyM: TypographyTypeV2.BodyM,
  BodyS: TypographyTypeV2.BodyS,
  BodyXS: TypographyTypeV2.BodyXS,
} as const;

type PriceTypographyType = (typeof PriceTypographyTypeEnum)[keyof typeof PriceTypographyTypeEnum];

interface PriceProps {
  /** Without a price nothing is drawn. */
  price?: number | string | null | undefined;
  /** The code in any letter case; riyals when it is unknown or missing. */
  currency?: string | undefined;
  typographyType: PriceTypographyType;
  /** The price before a reduction, drawn struck. */
  oldPrice?: number | string | null | undefined;
  /** Sets the colour of the price, but not of the old one. */
  state?: PriceStateEnum;
  /** Replaces the weight of the text style. */
  weight?: TypographyWeight;
  /** How far it can grow with the phone's letters, where its room is fixed. */
  maxFontSizeMultiplier?: number;
  style?: StyleProp<TextStyle>;
}

/** A price of the second generation. Long lists draw many, so it is drawn anew only when it changes. */
export const Price = memo(function Price({
  price,
  currency,
  typographyType,
  oldPrice,
  state = PriceStateEnum.DEFAULT,
  weight,
  maxFontSizeMultiplier,
  style,
}: PriceProps) {
  const { t } = useTranslation();
  const { old, riyal, ...states } = useStyles(styles);
  if (price === undefined || price === null) return null;

  const code = CurrencyEnum.parseCurrency(currency);
  const unit = CurrencyHelper.getTranslatedUnit(code, t, price);
  // There are no parts of a point.
  const write =
    code === CurrencyEnum.SAR ? CurrencyHelper.formatPriceValue : CurrencyHelper.formatAmountValue;
  const amount = write(price);
  const oldAmount = oldPrice ? write(oldPrice) : '';
  const spoken = `${amount} ${unit}`;

  const oldText = oldAmount ? (
    <TypographyV2 type={typographyType} style={old}>
      {oldAmount}
    </TypographyV2>
  ) : null;
  const between = oldText && ' ';
  return (
    <TypographyV2
      type={typographyType}
      weight={weight}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[states[state], style]}
      {...readAs(
        oldAmount ? `${spoken}, ${t('accessibility.oldPrice', { price: oldAmount })}` : spoken,
      )}
    >
      {code === CurrencyEnum.SAR ? (
        <>
          <Text style={[riyal, RIYAL_SIZES[typographyType]]}>{SAUDI_RIYAL_SYMBOL}</Text>
          {amount}
          {between}
          {oldText}
        </>
      ) : (
        <>
          {oldText}
          {between}
          {amount} {unit}
        </>
      )}
    </TypographyV2>
  );
});

const sizeOf = (fontSize: number, lineHeight: number) => ({
  fontSize: scale(fontSize),
  lineHeight: scale(lineHeight),
});

/** The sign stands higher than digits of the same size. */
const RIYAL_SIZES: Record<PriceTypographyType, TextStyle> = {
  H1: sizeOf(25, 37),
  H2: sizeOf(19, 30),
  H3: sizeOf(16, 30),
  H4: sizeOf(15, 23),
  H5: sizeOf(11, 15),
  H6: sizeOf(9, 15),
  BodyXL: sizeOf(15, 22),
  BodyL: sizeOf(13, 22),
  BodyM: sizeOf(11, 17),
  BodyS: sizeOf(9, 15),
  BodyXS: sizeOf(8, 13),
};

const styles = createStyles(({ V2: { price } }) => ({
  default: { color: price.default.color },
  active: { color: price.active.color },
  discount: { color: price.discount.color },
  old: { color: price.old.color, textDecorationLine: 'line-through' },
  riyal: { fontFamily: SAUDI_RIYAL_FONT, fontWeight: '400', letterSpacing: scale(2) },
}));
