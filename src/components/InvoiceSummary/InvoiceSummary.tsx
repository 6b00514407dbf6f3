/*
 * Draws an invoice as a card: a head with the currency, the bought items, the charges and
 * discounts in smaller type, and a footer with the total. Amounts arrive already formatted and are
 * shown as given; nothing is added up here. Both kinds of row go through `InvoiceRow`, which turns
 * label codes into readable text.
 */
import { View } from 'react-native';
import { CurrencyHelper, type InvoiceAmountRow, type InvoiceDetails } from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { resolveItemLabel } from './itemLabels';

/**
 * Just the total and currency are required; a part that is missing leaves out its rows.
 */
type InvoiceSummaryProps = Pick<InvoiceDetails, 'total' | 'currency'> &
  Partial<
    Pick<
      InvoiceDetails,
      'itemRows' | 'totalShipping' | 'totalVat' | 'totalCouponPromo' | 'discountsList'
    >
  >;

/** The invoice of a checkout: what is bought, what is added and taken off, and the total. */
export function InvoiceSummary({
  itemRows = [],
  totalShipping,
  totalVat,
  totalCouponPromo,
  discountsList = [],
  total,
  currency,
}: InvoiceSummaryProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const { summaryCard } = useTheme().theme;
  const unit = CurrencyHelper.getTranslatedUnit(currency, t);
  // This is also the order on the card. Absent charges stay in the array as undefined and are
  // skipped when drawn. The ids serve as keys, so they must differ within this array, though an
  // item row may share one.
  const charges = [totalShipping, totalVat, totalCouponPromo, ...discountsList];
  // Spread after `foot` in the line below the total, it adds size and spacing to the footer's
  // colour.
  const small = { type: TypographyType.L2, uppercase: true, letterSpacing: scale(1.5) };
  const foot = { color: summaryCard.footerText };
  return (
    <View style={drawn.card}>
      <View style={drawn.row}>
        <Typography {...small} bold align="left" style={drawn.label}>
          {t('payment-finish.orderSummary.columnProduct')}
        </Typography>
        <Typography {...small} bold align="right">
          {unit}
        </Typography>
      </View>
      {itemRows.map((row) => (
        <InvoiceRow key={row.id} {...row} label={row.lineLabel ?? row.label} />
      ))}
      {charges.map((row) => row && <InvoiceRow key={row.id} {...row} isSmall />)}
      <View style={[drawn.row, drawn.footer]}>
        <Typography {...foot} type={TypographyType.P1} align="left" style={drawn.label}>
          {t('common.products.totalPriceLabel')}
        </Typography>
        <View>
          <Typography {...foot} type={TypographyType.H3} bold align="right">
            <Typography {...foot} type={TypographyType.L2}>
              {unit}{' '}
            </Typography>
            {total.priceFormatted}
          </Typography>
          <Typography {...foot} {...small} align="right">
            {t('basketContainer.text.includeVat')}
          </Typography>
        </View>
      </View>
    </View>
  );
}

/**
 * Shows no currency, which stands in the card's head and beside the total instead.
 */
function InvoiceRow({
  label,
  priceFormatted,
  isSmall = false,
}: InvoiceAmountRow & { isSmall?: boolean }) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // When this is false, spreading it adds nothing, and the label keeps P1 and the price H5.
  // Otherwise its type replaces both, because it is spread after them.
  const small = isSmall && {
    type: TypographyType.L2,
    uppercase: true,
    letterSpacing: scale(1.5),
  };
  return (
    <View style={drawn.row}>
      <Typography type={TypographyType.P1} {...small} align="left" style={drawn.label}>
        {resolveItemLabel(label, t)}
      </Typography>
      <Typography type={TypographyType.H5} {...small} bold align="right" style={drawn.price}>
        {priceFormatted}
      </Typography>
    </View>
  );
}

/**
 * `overflow` clips the footer's background to the card's round corners. The footer's style comes
 * after `row` and so raises its vertical padding from 6 to 12. Label and price share the free
 * width 3 to 1.
 */
const styles = createStyles(({ summaryCard }) => ({
  card: {
    alignSelf: 'center',
    width: Metrics.screen.width * 0.9,
    maxWidth: '100%',
    paddingTop: scale(12),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: summaryCard.border,
    borderRadius: scale(12),
    backgroundColor: summaryCard.background,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingHorizontal: scale(20),
    paddingVertical: scale(6),
  },
  label: { flex: 3 },
  price: { flex: 1 },
  footer: {
    marginTop: scale(12),
    paddingVertical: scale(12),
    backgroundColor: summaryCard.footerBackground,
  },
}));
