/*
 * Draws the basket's total as a small box that sits on top of its parent without taking room in
 * the layout. The caller supplies the amount and both colours; the amount is formatted here.
 * Presses pass through the box to whatever lies below it.
 */
import { StyleSheet, View } from 'react-native';
import { CurrencyHelper } from 'tavro_library';
import { BASKET_FLAG_HEIGHT } from '../../../components/Basket/useBasketFlagRoom';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface BasketFlagProps {
  /** The basket's total. */
  value: string | number;
  colors: { background: string; text: string };
}

/** What the basket costs, above the shop's button. */
export function BasketFlag({ value, colors }: BasketFlagProps) {
  const { t } = useTranslation();
  const text = [styles.line, { color: colors.text }];
  return (
    <View style={[styles.flag, { backgroundColor: colors.background }]}>
      <TypographyV2 type={TypographyTypeV2.Caption} allowFontScaling={false} style={text}>
        {t('basketContainer.text.total')}
      </TypographyV2>
      <TypographyV2
        type={TypographyTypeV2.H6}
        allowFontScaling={false}
        numberOfLines={1}
        style={text}
      >
        {CurrencyHelper.formatAmountValue(value)}
      </TypographyV2>
    </View>
  );
}

/**
 * The negative top equals the height, so the box's lower edge meets the parent's upper edge;
 * change both together. With the height fixed, the texts above switch font scaling off to stay
 * inside it.
 */
const styles = StyleSheet.create({
  flag: {
    position: 'absolute',
    top: -BASKET_FLAG_HEIGHT,
    pointerEvents: 'none',
    width: scale(73),
    height: BASKET_FLAG_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
  },
  line: { textAlign: 'center' },
});
