/*
 * Turns the record of a purchase or recharge into a list of titled entries. PurchaseSummary walks
 * over the record's own keys, skips those without a value, and for the others takes a title from
 * getTitle and a drawing function from entries. Whoever builds the record therefore decides what
 * is shown and in which order. Status, amounts and the order number have small components of their
 * own, while the rest is plain text.
 */
import { type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import {
  CurrencyEnum,
  CurrencyHelper,
  formatPhoneNumber,
  PuchaseSummaryOrderStatus,
  useFeatureTogglesContext,
  type PurchaseSummaryRecord,
  type RechargePurchaseSummaryRecord,
} from 'tavro_library';
import { ClockFilledIcon, CompleteTransparent, FeedbackCross } from '../../../assets';
import { resolveItemLabel } from '../../../components/InvoiceSummary/itemLabels';
import { ClipboardButton } from '../../../components/UI-V2/ClipboardButton/ClipboardButton';
import { Price } from '../../../components/UI-V2/Price/Price';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../../theme';

/**
 * Joins the keys of both records and makes them required, so entries must have a drawing function
 * for each one. A key added to either record fails to compile until it gets one.
 */
type Entries = Required<PurchaseSummaryRecord & RechargePurchaseSummaryRecord>;
type Amount = Entries['total'];

/**
 * Partial, because a status may go without an icon; OrderStatus then shows its text alone.
 * CANCELLED has no tint, so its image keeps its own colours.
 */
const statusIcons: Partial<
  Record<PuchaseSummaryOrderStatus, { source: ImageSourcePropType; size: number; tint?: string }>
> = {
  [PuchaseSummaryOrderStatus.COMPLETE]: {
    source: CompleteTransparent,
    size: 20,
    tint: ColorsV2.yellow[600],
  },
  [PuchaseSummaryOrderStatus.RECEIVED]: {
    source: ClockFilledIcon,
    size: 20,
    tint: ColorsV2.yellow[600],
  },
  [PuchaseSummaryOrderStatus.IN_PROGRESS]: {
    source: ClockFilledIcon,
    size: 20,
    tint: ColorsV2.yellow[600],
  },
  [PuchaseSummaryOrderStatus.CANCELLED]: { source: FeedbackCross, size: 16 },
};

const Value = ({ children }: { children: ReactNode }) => (
  <TypographyV2 type={TypographyTypeV2.BodyL}>{children}</TypographyV2>
);

/**
 * The text is looked up by the enum's value, so a new status needs a translation under
 * purchase.summary.v2.orderStatus, while an icon is optional.
 */
function OrderStatus({ status }: { status: PuchaseSummaryOrderStatus }) {
  const { t } = useTranslation();
  const { row } = useStyles(styles);
  const icon = statusIcons[status];
  return (
    <View style={row}>
      {icon && (
        <Image
          source={icon.source}
          resizeMode="contain"
          style={{ width: scale(icon.size), height: scale(icon.size), tintColor: icon.tint }}
        />
      )}
      <Value>{t(`purchase.summary.v2.orderStatus.${status}`)}</Value>
    </View>
  );
}

/**
 * With the toggle on, Price draws number and currency itself and gets 0 for a missing value; with
 * it off, the formatted number and the translated unit are joined into one text. The suffix
 * follows in both cases unless it is empty.
 */
function SummaryAmount({ value, currency, suffix }: Amount) {
  const { t } = useTranslation();
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { row, suffixText } = useStyles(styles);
  const unit = CurrencyHelper.getTranslatedUnit(currency, t, value);
  return (
    <View style={row}>
      {isTvr9668Enabled ? (
        <Price price={value || 0} currency={currency} typographyType={TypographyTypeV2.BodyL} />
      ) : (
        <Value>
          {CurrencyHelper.formatPriceWithCurrency(CurrencyHelper.formatPriceValue(value), unit)}
        </Value>
      )}
      {suffix ? (
        <TypographyV2 type={TypographyTypeV2.BodyL} style={suffixText}>
          {suffix}
        </TypographyV2>
      ) : null}
    </View>
  );
}

function OrderNumber({ number }: { number: string }) {
  const { row, wide } = useStyles(styles);
  return (
    <View style={[row, wide]}>
      <Value>{number}</Value>
      <ClipboardButton textToCopy={number} />
    </View>
  );
}

const drawNumber = (number: string) => <Value>{formatPhoneNumber(number, false)}</Value>;
const drawAmount = (amount: Amount) => <SummaryAmount {...amount} />;

/**
 * Each function is typed with the value of its own key, which lets drawEntry pass a value on
 * without a cast.
 */
const entries: { [Key in keyof Entries]: (value: Entries[Key]) => ReactNode } = {
  orderStatus: (status) => <OrderStatus status={status} />,
  // The index is the key because two items may have the same label, and equal keys would clash.
  purchasedItems: (labels) => labels.map((label, index) => <Value key={index}>{label}</Value>),
  targetMsisdn: drawNumber,
  orderNumber: (number) => <OrderNumber number={number} />,
  purchasedMsisdn: drawNumber,
  replacedMsisdn: drawNumber,
  rechargedNumber: drawNumber,
  paymentMethod: (method) => <Value>{method}</Value>,
  total: drawAmount,
  rechargeAmount: drawAmount,
  vat: drawAmount,
};

/** What was bought, entry by entry in the order of the record. */
export function PurchaseSummary({
  summary,
}: {
  summary: PurchaseSummaryRecord | RechargePurchaseSummaryRecord;
}) {
  const { t } = useTranslation();
  const { card, entry, title, values } = useStyles(styles);
  // Widened so that keys of either record can be read; one that this record lacks gives undefined.
  const known: Partial<Entries> = summary;

  // VAT brings its title along in the amount, and a total in MRP has a label of its own. Other
  // titles are looked up by key: orderNumber leads to purchase.summary.v2.entry.title.orderNumber.
  const getTitle = (key: keyof Entries) => {
    if (key === 'vat') return resolveItemLabel(known.vat?.title ?? '', t);
    // Points aren't taxed.
    return key === 'total' && known.total?.currency === CurrencyEnum.MRP
      ? t('order.summary.totalWithoutVat.value.label')
      : t(`purchase.summary.v2.entry.title.${key}`);
  };
  const drawEntry = <Key extends keyof Entries>(key: Key) => {
    const value: Entries[Key] | undefined = known[key];
    // Skips undefined and empty strings. An amount is an object, so a total whose value is 0 still
    // gets its entry.
    if (!value) return null;
    return (
      <View key={key} style={entry}>
        <TypographyV2 type={TypographyTypeV2.CaptionL} style={title}>
          {getTitle(key)}
        </TypographyV2>
        <View style={values}>{entries[key](value)}</View>
      </View>
    );
  };
  // Object.keys is typed as plain strings, hence the cast. Such names come in the order in which
  // they were added to the record, so building it in another order rearranges the card.
  return <View style={card}>{(Object.keys(known) as (keyof Entries)[]).map(drawEntry)}</View>;
}

/**
 * In OrderNumber wide is listed after row, so its gap of 8 wins over the 4 of row.
 */
const styles = createStyles(({ V2 }) => ({
  card: { width: '100%', gap: scale(16), paddingVertical: scale(24) },
  entry: { gap: scale(4) },
  title: { textTransform: 'uppercase', letterSpacing: scale(0.6), color: V2.text.secondary },
  values: { gap: scale(5) },
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: scale(4) },
  wide: { gap: scale(8) },
  suffixText: { color: V2.text.secondary },
}));
