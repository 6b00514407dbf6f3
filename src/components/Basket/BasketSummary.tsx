/*
 * Draws a basket's item count and total in one row, in a form that two optional callbacks choose.
 * `onOpen` makes count and total one pressable area, while `onCheckout` adds a button and drops
 * the line about VAT. `describeSummary` puts the same figures into a translated sentence, which
 * labels the pressable area here and also serves callers that need only text.
 */
import type { TFunction } from 'i18next';
import { Image, View } from 'react-native';
import { CurrencyHelper } from 'tavro_library';
import { CartIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Badge, BadgeVariants } from '../UI/Badge/Badge';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { CurrencyValue } from '../UI/CurrencyValue/CurrencyValue';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface BasketSummaryProps {
  totalItems: number;
  /**
   * Handed over as it is: both the row and the sentence put it through `formatAmountValue`
   * themselves.
   */
  totalPrice: string | number;
  /** The currency's code. */
  unitType: string;
  /** Something in the basket can't be bought. */
  isInvalid?: boolean;
  /** The total is still being worked out. */
  isLoading?: boolean;
  /** Shows all of the basket. */
  onOpen?: (() => void) | undefined;
  /** Leads to the checkout; with it the summary is drawn in its compact form. */
  onCheckout?: (() => void) | undefined;
}

/** The same in a sentence. */
export const describeSummary = (
  t: TFunction,
  number: number,
  { value, unit }: { value: string | number; unit: string },
) =>
  t('basketContainer.text.summary', {
    number,
    total: CurrencyHelper.formatPriceWithCurrency(
      CurrencyHelper.formatAmountValue(value),
      CurrencyHelper.getTranslatedUnit(unit, t, value),
    ),
  });

/** How much is in a basket and what it costs. */
export function BasketSummary({
  totalItems,
  totalPrice,
  unitType,
  isInvalid = false,
  isLoading = false,
  onOpen,
  onCheckout,
}: BasketSummaryProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  // For the drawn total only. `describeSummary` gets the raw `totalPrice`, as it would otherwise
  // format the amount twice.
  const amount = CurrencyHelper.formatAmountValue(totalPrice);

  // Built once, apart from the layout, because the same count and total go either into a pressable
  // area or into a plain view.
  const count = (
    <Badge
      align="start"
      info={totalItems}
      variant={isInvalid ? BadgeVariants.error : BadgeVariants.primary}
    >
      <View style={drawn.count}>
        <Image source={CartIcon} resizeMode="contain" style={drawn.cart} />
        <Typography type={TypographyType.L3} bold uppercase color={theme.basket.text}>
          {t('basketContainer.text.total')}
        </Typography>
      </View>
    </Badge>
  );
  // While loading, the last total stays in place and is only dimmed, so the row keeps its size.
  const total = (
    <View style={isLoading && drawn.passing}>
      <CurrencyValue
        value={amount}
        currency={unitType}
        currencySymbolDirection="start"
        textTypes={{ currency: TypographyType.L4, value: TypographyType.H3Money }}
        color="tertiary"
        currencySize={scale(10)}
        lineDistance={[]}
      />
      {!onCheckout && (
        <Typography type={TypographyType.L2} align="right" uppercase color={theme.basket.text}>
          {t('basketContainer.text.includeVat')}
        </Typography>
      )}
    </View>
  );

  // An invalid basket disables only the checkout button; the totals can still be pressed, so the
  // customer can get to what is wrong. Without `onOpen` the totals are plain and carry no label of
  // their own.
  return (
    <View style={drawn.row}>
      {onOpen ? (
        <Touchable
          label={describeSummary(t, totalItems, { value: totalPrice, unit: unitType })}
          accessibilityHint={t('basketContainer.text.openBasket')}
          onPress={onOpen}
          pressedOpacity={0.6}
          style={[drawn.totals, onCheckout && drawn.besideButton]}
        >
          {count}
          {total}
        </Touchable>
      ) : (
        <View style={drawn.totals}>
          {count}
          {total}
        </View>
      )}
      {onCheckout && (
        <Button
          small
          title={t('checkout.title')}
          disabled={isInvalid}
          onPress={onCheckout}
          style={drawn.button}
        />
      )}
    </View>
  );
}

/**
 * `besideButton` comes after `totals` in the style list and so overrides its `flexGrow` of 1 with
 * 0: the totals shrink to their content and leave the rest of the row to the button.
 */
const styles = createStyles(({ basket }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: scale(20),
  },
  totals: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scale(44),
  },
  besideButton: { flexGrow: 0, gap: scale(16) },
  count: { flexDirection: 'row', alignItems: 'center', gap: scale(5) },
  cart: { width: scale(20), height: scale(20), tintColor: basket.text },
  passing: { opacity: 0.4 },
  button: { width: 'auto', paddingHorizontal: scale(16), marginEnd: 0 },
}));
