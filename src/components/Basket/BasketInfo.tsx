/*
 * Lists a basket's items and prices under a heading, followed by shipping, tax and discount where
 * there are any. The props are put straight into rows, with labels passed through resolveItemLabel
 * and amounts through CurrencyHelper. The three charges come in a fixed order, and one left
 * undefined has no row.
 */
import { ScrollView, View } from 'react-native';
import { CurrencyHelper, type InvoiceAmountRow } from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../theme';
import { resolveItemLabel } from '../InvoiceSummary/itemLabels';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { FADED, FadedEdge } from './FadedEdge';

interface Charge {
  /**
   * The React key of the charge's row, so shipping, tax and discount need ids that differ.
   */
  id: string;
  name: string;
  /** The charge's product, which says more than its name. */
  label?: string;
  /**
   * A charge of 0 is drawn too; only a missing charge leaves its row out.
   */
  pricing: { dutyFreeAmount: { value: string } };
}

interface BasketInfoProps {
  items: readonly InvoiceAmountRow[];
  pricingShipping?: Charge | undefined;
  pricingVAT?: Charge | undefined;
  discountInfo?: Charge | undefined;
}

/** The product that stands for the tax; the rate is in its name. */
const TAX = 'valueAddedTax';

/**
 * The label wins unless it is empty or the tax product. With the label valueAddedTax and the name
 * "VAT 20%" the result is "VAT 20%", so the rate stays readable; without a label it is the name as
 * well.
 */
const getLabel = ({ label, name }: Charge) => (label && label !== TAX ? label : name);

/** All that is in a basket, to be read only. */
export function BasketInfo({ items, pricingShipping, pricingVAT, discountInfo }: BasketInfoProps) {
  const { t } = useTranslation();
  const { basket } = useTheme().theme;
  const { row, list, content, name } = useStyles(styles);
  // Shared by the column titles and the charges, which sets both apart from the items' P1 text.
  const small = { type: TypographyType.L2, bold: true, uppercase: true, color: basket.text };
  return (
    <View style={{ flexShrink: 1 }}>
      <ScrollView showsVerticalScrollIndicator={false} style={list} contentContainerStyle={content}>
        <Typography role="heading" type={TypographyType.H3} align="left" color={basket.listTitle}>
          {t('checkout.summary.title')}
        </Typography>
        <View style={row}>
          <Typography {...small} align="left" style={name}>
            {t('payment-finish.orderSummary.columnProduct')}
          </Typography>
          <Typography {...small} align="right">
            {t('payment-finish.orderSummary.columnPrice')}
          </Typography>
        </View>
        {items.map(({ id, label, priceFormatted }) => (
          <View key={id} style={row}>
            <Typography type={TypographyType.P1} align="left" color={basket.text} style={name}>
              {resolveItemLabel(label, t)}
            </Typography>
            <Typography type={TypographyType.P1} bold align="right" color={basket.text}>
              {CurrencyHelper.formatAmountValue(priceFormatted)}
            </Typography>
          </View>
        ))}
        {[pricingShipping, pricingVAT, discountInfo].map(
          (charge) =>
            charge && (
              <View key={charge.id} style={row}>
                <Typography {...small} align="left" style={name}>
                  {resolveItemLabel(getLabel(charge), t)}
                </Typography>
                <Typography {...small} align="right">
                  {CurrencyHelper.formatAmountValue(charge.pricing.dutyFreeAmount.value)}
                </Typography>
              </View>
            ),
        )}
      </ScrollView>
      <FadedEdge />
    </View>
  );
}

/**
 * Longer lists scroll from 0.55 of the screen's height on. The name takes the width that the price
 * leaves, and the bottom padding lets the last row scroll clear of the faded edge.
 */
const styles = createStyles(() => ({
  list: { maxHeight: Metrics.screen.height * 0.55 },
  content: { paddingHorizontal: scale(20), paddingBottom: FADED },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
    paddingVertical: scale(8),
  },
  name: { flex: 1 },
}));
