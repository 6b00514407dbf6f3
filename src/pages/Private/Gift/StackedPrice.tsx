import { View } from 'react-native';
import { CurrencyHelper, type BasketAddProductInput } from 'tavro_library';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface StackedPriceProps {
  price: BasketAddProductInput['totalPrice'];
  /** That of the mode when not given. */
  color?: string;
}

/** A price below its currency; nothing without a price. */
export function StackedPrice({ price, color }: StackedPriceProps) {
  const { t } = useTranslation();
  if (!price || price.value === '') return null;
  const look = { align: 'right', bold: true, color } as const;
  return (
    <View>
      <Typography {...look} type={TypographyType.L2} size={scale(12)} lineHeight={scale(14)}>
        {CurrencyHelper.getTranslatedUnit(price.unitType, t)}
      </Typography>
      <Typography {...look} type={TypographyType.H3} size={scale(24)} lineHeight={scale(26)}>
        {CurrencyHelper.formatAmountValue(price.value)}
      </Typography>
    </View>
  );
}
