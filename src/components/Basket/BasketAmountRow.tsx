/*
 * Draws a label and its amount on one line, with green text for a saving. A feature toggle picks
 * how the amount is drawn: by Price, which gets the raw value and unit and is told of a saving
 * through its state, or as text formatted here.
 */
import { View } from 'react-native';
import { type BasketAmount, CurrencyHelper, useFeatureTogglesContext } from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { Price, PriceStateEnum, PriceTypographyTypeEnum } from '../UI-V2/Price/Price';

interface BasketAmountRowProps {
  label: string;
  amount: BasketAmount;
  /** It makes the basket cheaper. */
  isSaving?: boolean;
}

/** What is added to the products' prices, or taken off them. */
export function BasketAmountRow({ label, amount, isSaving = false }: BasketAmountRowProps) {
  const { t } = useTranslation();
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { alerts, basket } = useTheme().theme;
  const text = {
    type: TypographyType.L3Button,
    bold: true,
    uppercase: true,
    color: isSaving ? alerts.darkGreen : basket.text,
  };
  // Used by the text form only. The sign of a saving is dropped, so -20 is written as 20, while
  // another amount goes on unchanged. The unit is translated for this same value, so that number
  // and unit go together.
  const value = isSaving ? Math.abs(Number(amount.value)) : amount.value;
  return (
    <View style={useStyles(styles).row}>
      <Typography {...text}>{label}</Typography>
      {isTvr9668Enabled ? (
        <Price
          typographyType={PriceTypographyTypeEnum.H6}
          price={amount.value}
          currency={amount.unit}
          state={isSaving ? PriceStateEnum.DISCOUNT : PriceStateEnum.DEFAULT}
        />
      ) : (
        <Typography {...text}>
          {CurrencyHelper.formatAmountValueWithCurrency(
            value,
            CurrencyHelper.getTranslatedUnit(amount.unit, t, value),
          )}
        </Typography>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
  },
}));
