/*
 * Draws a payment for the transaction list in two parts: the row itself and the lines that appear
 * when it is opened. The list calls the two render functions, which hand over to components
 * because those need hooks for theme and texts. The payment's type picks one colour for its title
 * and time. Content that is absent or empty draws no opened part at all.
 */
import { StyleSheet, View } from 'react-native';
import {
  HistoryTypeElementEnum,
  type TransactionDetailRow,
  type TransactionElement,
} from 'tavro_library';
import { getPricingVatName } from '../../../../components/InvoiceSummary/itemLabels';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, type Theme, useTheme } from '../../../../theme';
import { HistoryRow, RowAmount, RowLine, RowTime, RowTitle } from '../HistoryRow';

/** What is always in sight of a payment. */
export const renderItemContentTransaction = (item: TransactionElement) => (
  <TransactionContent item={item} />
);

/** What was paid for. */
export const renderItemExpandedContentTransaction = ({ content = [] }: TransactionElement) =>
  content.length > 0 && (
    <View style={styles.details}>
      {content.map((row, position) => (
        <DetailRow key={position} row={row} />
      ))}
    </View>
  );

/**
 * Maps payment types to keys of the theme's transaction colours, not to colours, so the result
 * follows the theme in use. Several types may share a key: a recharge and a balance change look
 * alike.
 */
const colors: Partial<Record<string, keyof Theme['history']['transaction']>> = {
  [HistoryTypeElementEnum.RECHARGE]: 'recharge',
  [HistoryTypeElementEnum.MANAGE_ACCOUNT_BALANCE]: 'recharge',
  [HistoryTypeElementEnum.SHOPPING_CART]: 'shopping',
  [HistoryTypeElementEnum.MANAGE_OFFER]: 'shopping',
  [HistoryTypeElementEnum.GIFT]: 'gift',
  [HistoryTypeElementEnum.RENEW]: 'renew',
};

/**
 * Types missing from the table fall back to black text.
 */
function getTransactionColor({ history, text }: Theme, type: string): string {
  const color = colors[type];
  return color ? history.transaction[color] : text.black;
}

/**
 * The first line feeds both sides of the row: its icon and labels go under the title, its amount
 * and data label to the end. Without it, only the title and time remain.
 */
function TransactionContent({ item }: { item: TransactionElement }) {
  const { theme } = useTheme();
  const { type, label, time, firstLine } = item;
  const color = getTransactionColor(theme, type);
  return (
    <HistoryRow
      end={
        <>
          {time ? <RowTime time={time} color={color} /> : null}
          {firstLine && <RowAmount unit={firstLine.data.unit} value={firstLine.data.value} />}
          {firstLine?.data.label && (
            <Typography
              type={TypographyType.L4}
              lineHeight={scale(14)}
              numberOfLines={1}
              color={theme.text.midGrey}
            >
              {firstLine.data.label}
            </Typography>
          )}
        </>
      }
    >
      {label && <RowTitle type={type} label={label} color={color} />}
      {firstLine && (
        <RowLine
          icon={firstLine.iconType}
          label={firstLine.mainLabel}
          description={firstLine.subLabel}
        />
      )}
    </HistoryRow>
  );
}

/**
 * One line of what was paid for, with its amount beside it. The main label passes through
 * getPricingVatName with the translated VAT label and is then trimmed. Unlike the closed row,
 * which uses the unit of its own data, the amount here is always labelled with the translated SAR
 * text.
 */
function DetailRow({ row }: { row: TransactionDetailRow }) {
  const { t } = useTranslation();
  const { iconType, mainLabel, subLabel, data, related } = row;
  return (
    <View style={styles.detail}>
      <View style={styles.subject}>
        <RowLine
          icon={iconType}
          label={getPricingVatName(mainLabel, t('common.vatLabel')).trim()}
          description={subLabel}
        />
        {related && (
          <RowLine
            icon={related.iconType}
            label={related.mainLabel}
            description={related.subLabel}
          />
        )}
      </View>
      {data && (
        <View style={related && styles.besideTwo}>
          <RowAmount unit={t('currency.SAR')} value={data.value} />
        </View>
      )}
    </View>
  );
}

/**
 * The margin of besideTwo applies only when a related line makes the left side two lines high, and
 * moves the amount down beside them. The left side may shrink, so long labels give way to the
 * amount.
 */
const styles = StyleSheet.create({
  details: { paddingTop: scale(10) },
  detail: { flexDirection: 'row', justifyContent: 'space-between', gap: scale(8) },
  subject: { flexShrink: 1 },
  besideTwo: { marginTop: scale(8) },
});
