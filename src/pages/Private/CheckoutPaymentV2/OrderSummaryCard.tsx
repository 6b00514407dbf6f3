/*
 * Lists what is to be paid: the line it is for, the items, a discount if there is one, and the
 * total. The summary is turned into rows by mapCheckoutContentForSummary, and SummaryPrice draws
 * the amount of each. A feature toggle decides whether that is done by the Price component or as
 * formatted text.
 */
import { Trans } from 'react-i18next';
import { View } from 'react-native';
import {
  CurrencyHelper,
  formatPhoneNumber,
  mapCheckoutContentForSummary,
  useFeatureTogglesContext,
  type CheckoutSummary,
  type OrderSummaryContent as SummaryContent,
  type Translate,
} from 'tavro_library';
import { resolveItemLabel } from '../../../components/InvoiceSummary/itemLabels';
import { Price, PriceStateEnum } from '../../../components/UI-V2/Price/Price';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

interface OrderSummaryCardProps {
  /**
   * May be undefined: an empty object then takes its place, so the title and the total row are
   * still drawn.
   */
  summary: CheckoutSummary | undefined;
  /** The line that the purchase is for. */
  msisdn?: string | undefined;
  /** "Order summary", when not given. */
  title?: string | undefined;
}

/** What is to be paid, row by row, and the total. */
export function OrderSummaryCard({ summary = {}, msisdn, title }: OrderSummaryCardProps) {
  const { t } = useTranslation();
  const { rows, row, label, discount, total, secondary } = useStyles(styles);
  // When the msisdn row already names the line, the items are told not to name it again. An empty
  // msisdn counts as none in both places. The labels come back in different forms: an item's goes
  // through resolveItemLabel, the discount's is shown as it is, and the total's is a translation
  // key whose text has tags for Trans.
  const { items, discountedValue, totalValue } = mapCheckoutContentForSummary({
    summary,
    translate: t,
    namesLines: !msisdn,
  });
  return (
    <View style={rows}>
      <TypographyV2 type={TypographyTypeV2.H4} role="heading">
        {title ?? t('checkout.v2.purchase.summary.title')}
      </TypographyV2>
      {msisdn ? (
        <View style={row}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={label}>
            {t('purchase.summary.v2.entry.title.targetMsisdn')}
          </TypographyV2>
          <TypographyV2 type={TypographyTypeV2.BodyL}>
            {formatPhoneNumber(msisdn, false)}
          </TypographyV2>
        </View>
      ) : null}
      {items.map((item, index) => (
        <View key={index} style={row}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={label}>
            {resolveItemLabel(item.label, t)}
          </TypographyV2>
          <SummaryPrice {...item} />
        </View>
      ))}
      {discountedValue && (
        <View style={row}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={[label, discount]}>
            {discountedValue.label}
          </TypographyV2>
          <SummaryPrice {...discountedValue} isDiscount />
        </View>
      )}
      <View style={row}>
        <TypographyV2
          type={TypographyTypeV2.BodyXL}
          weight={TypographyWeight.Bold}
          style={[label, total]}
        >
          <Trans
            t={t}
            i18nKey={totalValue.label}
            components={[
              <TypographyV2
                key="0"
                type={TypographyTypeV2.BodyXL}
                weight={TypographyWeight.Bold}
              />,
              <TypographyV2 key="1" type={TypographyTypeV2.BodyM} style={secondary} />,
            ]}
          />
        </TypographyV2>
        <SummaryPrice {...totalValue} isTotal />
      </View>
    </View>
  );
}

/**
 * Value and currency are taken from the summary's own type, so a change there is noticed here.
 * Callers spread whole rows into it, and the label among them is ignored.
 */
interface SummaryPriceProps extends Pick<SummaryContent['totalValue'], 'value' | 'currency'> {
  isDiscount?: boolean;
  isTotal?: boolean;
}

/**
 * Total and discount differ from a plain item only in style; the amount is passed on unchanged,
 * without a sign being added for a discount.
 */
function SummaryPrice({ value, currency, isDiscount = false, isTotal = false }: SummaryPriceProps) {
  const { t } = useTranslation();
  // Both ways of drawing get the same size and weight, so the toggle doesn't change the order of
  // importance between the rows. The discount's colour comes from a state in Price, but from a
  // style in the plain text. There the unit is looked up with the raw value, before the amount is
  // formatted.
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { discount } = useStyles(styles);
  const type = isTotal ? TypographyTypeV2.BodyXL : TypographyTypeV2.BodyL;
  const weight = isTotal ? TypographyWeight.Bold : TypographyWeight.Regular;
  return isTvr9668Enabled ? (
    <Price
      price={value}
      currency={currency}
      typographyType={type}
      weight={weight}
      state={isDiscount ? PriceStateEnum.DISCOUNT : PriceStateEnum.DEFAULT}
    />
  ) : (
    <TypographyV2 type={type} weight={weight} style={isDiscount && discount}>
      {formatItemPrice(value, currency, t)}
    </TypographyV2>
  );
}

/** "12.50 SAR" */
const formatItemPrice = (value: string, currency: string, translate: Translate) =>
  CurrencyHelper.formatPriceWithCurrency(
    CurrencyHelper.formatPriceValue(value),
    CurrencyHelper.getTranslatedUnit(currency, translate, value),
  );

/**
 * The label takes the free width and wraps there, which keeps the amounts at the end of their
 * rows. A label's style is given before discount or total, so that the later colour wins.
 */
const styles = createStyles(({ V2: { price, text } }) => ({
  rows: { gap: scale(16) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: scale(16) },
  label: { flex: 1 },
  discount: { color: price.discount.color },
  total: { color: text.primary },
  secondary: { color: text.secondary },
}));
