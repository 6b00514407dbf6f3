/*
 * Lays the price of a product over the foot of its picture area. ProductPrice chooses the ground,
 * a gradient band on ordinary cards and none on featured ones, and fills it with the same content:
 * an old price, the current price and the price with tax. A feature toggle decides who draws the
 * old price: with it on, the Price component inside CurrentPrice gets it, otherwise a
 * ScratchedValue stands before the amounts. An amount that is missing or zero is left out by
 * itself, without touching the others.
 */
import { StyleSheet, View } from 'react-native';
import {
  CardLayoutContainerEnum,
  CurrencyHelper,
  useFeatureTogglesContext,
  type ProductPriceInfo,
} from 'tavro_library';
import { isLargeCard, isSmallCard } from '../../../../components/UI/CurrencyValue/cardLayouts';
import { ScratchedValue } from '../../../../components/UI/CurrencyValue/ScratchedValue';
import { GradientContainer } from '../../../../components/UI/GradientContainer/GradientContainer';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../../components/UI-V2/Price/Price';
import { useTranslation } from '../../../../texts';
import { alignText, scale, useTheme } from '../../../../theme';

interface ProductPriceProps {
  priceInfo: ProductPriceInfo;
  /** Of the card that it lies on. */
  cardLayout?: CardLayoutContainerEnum;
  /** Takes the colours of the featured products, whose cards have a ground for it. */
  isFeatured?: boolean;
}

/** What a product costs, at the foot of its picture. */
export function ProductPrice({
  priceInfo,
  cardLayout = CardLayoutContainerEnum.LARGE,
  isFeatured = false,
}: ProductPriceProps) {
  // Read again in CurrentPrice. Both places have to follow the same toggle, or the old price would
  // appear twice or not at all.
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { dark } = useTheme().theme.gradients;
  const { oldValue } = priceInfo;
  // Built once and set into either ground below. The old price is chosen with a ternary because an
  // oldValue of 0 combined by && would leave a bare 0 outside a text, which React Native does not
  // allow.
  const price = (
    <>
      {!isTvr9668Enabled && oldValue ? (
        <ScratchedValue value={oldValue} cardLayout={cardLayout} />
      ) : null}
      <View style={[styles.amounts, isSmallCard(cardLayout) && styles.smallAmounts]}>
        <CurrentPrice priceInfo={priceInfo} cardLayout={cardLayout} isFeatured={isFeatured} />
        <PriceWithVat priceInfo={priceInfo} isFeatured={isFeatured} />
      </View>
    </>
  );
  // Featured cards bring their own ground, so the band is skipped and the price moves to the end
  // side.
  if (isFeatured) return <View style={[styles.place, styles.featured]}>{price}</View>;
  // The band is a row in a small card, which sets the old price beside the amounts; elsewhere it
  // is a column with the old price above them.
  return (
    <View style={styles.place}>
      <GradientContainer
        colors={[dark.start, dark.end]}
        style={[styles.band, isSmallCard(cardLayout) ? styles.smallBand : styles.largeBand]}
      >
        {price}
      </GradientContainer>
    </View>
  );
}

/**
 * The amount without the tax line, drawn by Price or by two nested texts depending on the toggle.
 * Required takes away the optional marks, since ProductPrice has already filled in the defaults.
 */
function CurrentPrice({ priceInfo, cardLayout, isFeatured }: Required<ProductPriceProps>) {
  const { t } = useTranslation();
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { featured, text } = useTheme().theme;
  const { currentValue, oldValue, currency } = priceInfo;
  // Zero counts as no price here, so a free product shows no 0.
  if (!currentValue) return null;
  // Price gets the old value together with the new one, and featured cards get the larger type.
  if (isTvr9668Enabled)
    return (
      <Price
        typographyType={isFeatured ? PriceTypographyTypeEnum.H3 : PriceTypographyTypeEnum.H4}
        price={currentValue}
        currency={currency}
        oldPrice={oldValue}
        // As far as the texts around it.
        maxFontSizeMultiplier={1.1}
        style={styles.price}
      />
    );
  const color = isFeatured ? featured.price : text.black;
  // A featured price takes the large type whatever the card's layout is.
  const isLarge = isFeatured || isLargeCard(cardLayout);
  // Unit and amount are nested in one text, so they share a line and its alignment; the explicit
  // space keeps them apart.
  return (
    <Typography bold align="right" color={color} style={styles.unitRoom}>
      <Typography type={TypographyType.L4} bold lineHeight={scale(20)} letterSpacing={0.5}>
        {CurrencyHelper.getTranslatedUnit(currency, t, currentValue)}{' '}
      </Typography>
      <Typography type={isLarge ? TypographyType.H3Money : TypographyType.H4} bold color={color}>
        {CurrencyHelper.formatAmountValue(currentValue)}
      </Typography>
    </Typography>
  );
}

/**
 * The line with the tax included. It does not depend on the current price, so it can stand alone
 * under a product whose current value is 0.
 */
function PriceWithVat({
  priceInfo,
  isFeatured,
}: Pick<Required<ProductPriceProps>, 'priceInfo' | 'isFeatured'>) {
  const { t } = useTranslation();
  const { featured } = useTheme().theme;
  const { currentTaxIncludedValue } = priceInfo;
  if (!currentTaxIncludedValue) return null;
  // The trailing space parts the label from the amount: a value of 5 reads as the label, a space
  // and 5.
  const label = `${t('basketContainer.text.withVat')} `;
  const amount = CurrencyHelper.formatAmountValue(currentTaxIncludedValue);
  // On a featured card label and amount differ in size, 8 against 12, which takes a nested text;
  // elsewhere one text holds both.
  return isFeatured ? (
    <Typography
      type={TypographyType.L4}
      bold
      uppercase
      align="right"
      size={scale(8)}
      lineHeight={scale(20)}
      letterSpacing={0.5}
      numberOfLines={1}
      color={featured.vat}
    >
      {label}
      <Typography type={TypographyType.L4} bold size={scale(12)} color={featured.vat}>
        {amount}
      </Typography>
    </Typography>
  ) : (
    <Typography
      type={TypographyType.L4Menu}
      bold
      uppercase
      align="right"
      lineHeight={scale(10)}
      letterSpacing={0.5}
      numberOfLines={1}
    >
      {label}
      {amount}
    </Typography>
  );
}

/**
 * These styles hold no colours, so they can be made once when the module loads; colours come from
 * the theme at render. The zIndex of 1 keeps the price under the picture of a small card, which
 * has 2.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, start: 0, end: 0, zIndex: 1 },
  featured: { bottom: scale(-4), alignItems: 'flex-end' },
  band: { minHeight: scale(40), justifyContent: 'flex-end' },
  smallBand: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingBottom: scale(9),
    paddingHorizontal: scale(3),
  },
  largeBand: {
    paddingBottom: scale(10),
    paddingHorizontal: scale(10),
    borderBottomStartRadius: scale(10),
  },
  amounts: { alignItems: 'flex-end' },
  // A price with its old one takes two lines there, beside the picture.
  smallAmounts: { maxWidth: '60%' },
  price: { textAlign: alignText('right') },
  unitRoom: { paddingTop: scale(5) },
});
