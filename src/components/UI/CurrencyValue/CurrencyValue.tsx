import { Platform, View } from 'react-native';
import { CurrencyHelper, useFeatureTogglesContext } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { Price, PriceTypographyTypeEnum } from '../../UI-V2/Price/Price';
import { getPadding, Typography, TypographyType, type FontWeight } from '../Typography/Typography';
import { ScratchedValue } from './ScratchedValue';

interface CurrencyValueProps {
  /** The amount as `formatAmountValue` gives it. */
  value: number | string;
  /** The currency's code. */
  currency?: string;
  /** "start" puts the unit before the amount. */
  currencySymbolDirection?: string;
  /** Text styles of the unit and of the whole part of the amount. */
  textTypes: { currency: TypographyType; value: TypographyType };
  color?: 'primary' | 'secondary' | 'tertiary' | 'discount' | 'oldPrice';
  /** Font size of the unit on the screen. */
  currencySize?: number;
  currencyWeight?: FontWeight;
  /** Padding of the whole: all sides; vertical, horizontal; or top, end, bottom, start. */
  distance?: readonly number[];
  /** Padding of the amount's line, given in the same way. */
  lineDistance?: readonly number[];
  /** A line of text under the amount. */
  bottomLabel?: string;
  /** The amount before the promotion, which only product cards show. */
  priorPromoValue?: string;
  isProductCard?: boolean;
  /** Takes the colours of a chosen option. */
  selected?: boolean;
}

/** A price of the first generation, drawn as one of the second where its riyal sign is switched on. */
export function CurrencyValue(props: CurrencyValueProps) {
  const { distance, bottomLabel, isProductCard = false, priorPromoValue } = props;
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { text } = useTheme().theme;
  const oldValue = (isProductCard && priorPromoValue) || undefined;
  return (
    <View style={[{ alignItems: isProductCard ? 'flex-start' : 'flex-end' }, getPadding(distance)]}>
      {isTvr9668Enabled ? (
        <PriceWithSign {...props} oldValue={oldValue} />
      ) : (
        <PriceWithUnit {...props} oldValue={oldValue} />
      )}
      {bottomLabel ? (
        <Typography
          type={isProductCard ? TypographyType.L4Menu : TypographyType.P3}
          lineHeight={isProductCard ? 10 : 18}
          letterSpacing={scale(0.5)}
          numberOfLines={1}
          color={text.black}
        >
          {bottomLabel}
        </Typography>
      ) : null}
    </View>
  );
}

type AmountProps = CurrencyValueProps & { oldValue: string | undefined };

function PriceWithSign({ value, currency, selected = false, oldValue }: AmountProps) {
  const { optionList, V2 } = useTheme().theme;
  return (
    <Price
      typographyType={PriceTypographyTypeEnum.H4}
      price={value || 0}
      currency={currency}
      oldPrice={oldValue}
      // As far as the texts around it.
      maxFontSizeMultiplier={1.1}
      style={{ color: selected ? optionList.label.selected : V2.text.primary }}
    />
  );
}

function PriceWithUnit({
  value,
  currency,
  currencySymbolDirection,
  textTypes,
  currencySize,
  currencyWeight = 'Bold',
  lineDistance = LINE_DISTANCE,
  oldValue,
  ...look
}: AmountProps) {
  const { t } = useTranslation();
  const color = useAmountColor({ ...look, isReduced: Boolean(oldValue) });
  const unit = CurrencyHelper.getTranslatedUnit(currency, t, value);
  const [whole, fraction] = String(value).split('.');
  const isUnitFirst = currencySymbolDirection === 'start';
  const unitText = (
    <Typography
      type={textTypes.currency}
      size={currencySize}
      weight={currencyWeight}
      letterSpacing={scale(0.5)}
      color={color}
    >
      {isUnitFirst ? `${unit} ` : ` ${unit}`}
    </Typography>
  );
  return (
    <>
      {oldValue ? <ScratchedValue value={oldValue} unit={unit} isBasketCard /> : null}
      <Typography distance={lineDistance} color={color}>
        {isUnitFirst && unitText}
        <Typography type={textTypes.value} weight="Bold" color={color}>
          {whole || 0}
        </Typography>
        {fraction ? (
          <Typography type={TypographyType.P3} bold color={color}>
            .{fraction}
          </Typography>
        ) : null}
        {!isUnitFirst && unitText}
      </Typography>
    </>
  );
}

function useAmountColor({
  selected,
  color,
  isReduced,
}: Pick<CurrencyValueProps, 'selected' | 'color'> & { isReduced: boolean }) {
  const { currency, optionList, text } = useTheme().theme;
  if (selected) return optionList.label.selected;
  if (isReduced) return currency.title.discount;
  return color ? currency.title[color] : text.white;
}

const LINE_DISTANCE = Platform.OS === 'android' ? [10, 0, 0, 0] : [];
