/*
 * Turns one `UsageHistoryItem` into what a details view shows: a title with the day and time, and
 * a list of rows. The rows come from the `DETAILS` table, whose rules each look at the item and
 * answer with a text or with nothing. `mapHistoryListItems` runs the rules in table order, drops
 * those without a text and falls back to a single row for the type. Amounts pass through small
 * formatters that treat zero and missing alike, as nothing to tell.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { isToday, isYesterday } from '../foundation/helpers/dates';
import { CurrencyHelper } from '../foundation/helpers/money';
import { translateMonthName } from '../foundation/helpers/monthNames';
import type { Amount } from '../foundation/helpers/numbers';
import { parseDateTime } from '../foundation/helpers/serverDates';
import { translateUnit } from '../foundation/helpers/units';
import { HistoryFilterValueEnum } from '../foundation/values/history';
import { formatCallMinutes } from './usageLabels';
import type { UsageHistoryItem } from './usageRecords';

/** One thing to know about something that was used. */
interface HistoryDetailRow {
  /** What was left before and after can come twice: in money and of an allowance. */
  id: string;
  title: string;
  description: string;
}

interface ItemContext {
  item: UsageHistoryItem;
  t: Translate;
}

/**
 * Takes the day from the item's date: "2024-03-05" becomes "March 5, 2024" in English unless it is
 * today or yesterday. A date that can't be parsed gives an empty text, which the caller filters
 * out so that no stray dash precedes the time.
 */
function getDayLabel(date: string, t: Translate) {
  const time = parseDateTime(date);
  // Compared with undefined and not tested for truth, because 0 is a valid time in milliseconds.
  if (time === undefined) return '';
  const day = new Date(time);
  if (isToday(day)) return t('historyPage.transaction.detail.date.today');
  if (isYesterday(day)) return t('historyPage.transaction.detail.date.yesterday');
  // `getMonth` counts from 0, so March is 2 there and 3 for `translateMonthName`.
  return `${translateMonthName(t, day.getMonth() + 1)} ${day.getDate()}, ${day.getFullYear()}`;
}

/** What stands above the details: "Today - 14:07". */
export const getHistoryModalProps = ({ item, t }: ItemContext) => ({
  title: item.typeLabel,
  subtitle: [getDayLabel(item.date, t), item.time].filter(Boolean).join(' - '),
});

const formatSarPrice = (value: Amount, translator: Translate) =>
  CurrencyHelper.formatPriceWithCurrency(
    CurrencyHelper.formatPriceValue(value),
    translator('currency.SAR'),
  );

/**
 * Names the two fields that hold the same balance, one as finished text and one as a raw amount.
 */
interface BalanceFields {
  /** In words, where there are any. */
  new: 'initialData' | 'remainderData';
  /**
   * The raw amount decides whether there is a row at all, even where the text is what gets shown.
   */
  default: 'initialAllowance' | 'remainderAllowance';
}

/**
 * Prefers the finished text and otherwise builds one from the raw amount. For calls that amount is
 * in seconds, so 600 reads as 10 minutes; for the rest the item's unit follows the number, as in
 * "90 MB".
 */
function formatUsageBalanceValue({ keyValue, item, t }: ItemContext & { keyValue: BalanceFields }) {
  const inWords = item[keyValue.new];
  if (inWords) return inWords;
  const value = item[keyValue.default];
  // Less than six seconds comes back empty from `formatCallMinutes`, and an empty text drops the
  // row.
  if (item.type === HistoryFilterValueEnum.VOICE) return formatCallMinutes(t, Number(value)) ?? '';
  return [value, item.unit].filter(Boolean).join(' ');
}

/**
 * Stands in for a phone number when the country is known, and for a plan that has no label.
 */
const UNKNOWN = 'N/A';

/** A part of the details: its id, the key of its title, and what it says, if anything. */
type DetailRule = {
  id: string;
  title: string;
  /** Follows the title in brackets. */
  getPlace?: (item: UsageHistoryItem) => string | undefined;
  /**
   * Undefined and an empty text both mean that the row is left out.
   */
  describe: (context: ItemContext) => string | undefined;
};

/**
 * False for 0, "0", an empty text, undefined and words such as "unlimited", which `Number` turns
 * into NaN. Negative amounts count as amounts.
 */
const hasAmount = (value: Amount) => Boolean(Number(value));

/**
 * Given a field, returns the rule for it, so that the balances and the cost share one check for
 * zero: a `cost` of 0 has no row, 12.5 reads "12.50" and the currency.
 */
const describeMoney =
  (field: 'initialBalance' | 'remainderBalance' | 'cost') =>
  ({ item, t }: ItemContext) =>
    hasAmount(item[field]) ? formatSarPrice(item[field], t) : undefined;

/**
 * Checks the raw field before formatting. `mapUsageRecord` copies the raw allowances only under
 * `isTvr802Enabled`, so without that flag the texts in `initialData` and `remainderData` don't
 * bring up a row by themselves.
 */
const describeAllowance = (keyValue: BalanceFields) => (context: ItemContext) =>
  hasAmount(context.item[keyValue.default])
    ? formatUsageBalanceValue({ ...context, keyValue })
    : undefined;

/**
 * Data is told by its amount, messages by their number. An amount of 0 falls through to the second
 * check, where data without a `unit` key gives nothing.
 */
function describeUsage({ item: { data, unit }, t }: ItemContext) {
  if (data?.amount) return [data.amount, unit].filter(Boolean).join(' ');
  // Only messages have a unit, which is their number.
  if (!data || !('unit' in data)) return undefined;
  // Reached when the key `unit` exists, whatever its value. A missing or empty number counts as
  // one message, so the row still appears.
  const number = data.unit || '1';
  return `${number} ${translateUnit('historyPage.usage.message.label', t, number)}`;
}

/**
 * The order here is the order on the screen. `balanceBefore` and `balanceAfter` each stand twice,
 * so an id does not identify a row by itself.
 */
const DETAILS: readonly DetailRule[] = [
  {
    id: 'from',
    title: 'historyPage.usage.from',
    // After `mapUsageRecord` this field holds the label from `getPlaceLabel`: the word for home, a
    // country's name, or its code when no name is known.
    getPlace: ({ originCountryCode }) => originCountryCode,
    describe: ({ item: { originPhoneNumber, originCountry } }) =>
      originPhoneNumber || (originCountry && UNKNOWN),
  },
  {
    id: 'to',
    title: 'historyPage.usage.to',
    getPlace: ({ destinationCountryCode }) => destinationCountryCode,
    describe: ({ item: { destinationPhoneNumber, destinationCountry } }) =>
      destinationPhoneNumber || (destinationCountry && UNKNOWN),
  },
  {
    id: 'channel',
    title: 'historyPage.usage.channel',
    // The key is built from the value, so each channel that the history can send needs its own
    // translation, such as `historyPage.usage.channel.5G`.
    describe: ({ item: { channel }, t }) => channel && t(`historyPage.usage.channel.${channel}`),
  },
  { id: 'usage', title: 'historyPage.usage.usage', describe: describeUsage },
  {
    id: 'balanceBefore',
    title: 'historyPage.usage.balanceBefore',
    describe: describeMoney('initialBalance'),
  },
  {
    id: 'balanceBefore',
    title: 'historyPage.usage.allowance.balanceBefore',
    describe: describeAllowance({ new: 'initialData', default: 'initialAllowance' }),
  },
  {
    id: 'balanceAfter',
    title: 'historyPage.usage.balanceAfter',
    describe: describeMoney('remainderBalance'),
  },
  {
    id: 'balanceAfter',
    title: 'historyPage.usage.allowance.balanceAfter',
    describe: describeAllowance({ new: 'remainderData', default: 'remainderAllowance' }),
  },
  {
    id: 'duration',
    title: 'historyPage.usage.duration',
    describe: ({ item }) => item.voice?.duration,
  },
  { id: 'cost', title: 'historyPage.usage.costIncVat', describe: describeMoney('cost') },
  {
    id: 'consumed',
    title: 'historyPage.usage.consumedFrom',
    // Names the first plan even if there are several. An empty list gives undefined and so no row,
    // while a plan without a label still shows as N/A.
    describe: ({ item: { associatedPlans } }) =>
      associatedPlans[0] && (associatedPlans[0].label ?? UNKNOWN),
  },
];

/** All that is known of something that was used; its type alone when there is nothing else. */
export function mapHistoryListItems({ item, t }: ItemContext): HistoryDetailRow[] {
  // Each rule yields one row or none, and `flatMap` removes the empty answers without disturbing
  // the order.
  const rows = DETAILS.flatMap(({ id, title, getPlace, describe }) => {
    const description = describe({ item, t });
    const place = getPlace?.(item);
    return description ? [{ id, title: t(title) + (place ? ` (${place})` : ''), description }] : [];
  });
  // The item's `type` fills in for an empty label, so the row has something to say.
  const type = {
    id: 'type',
    title: t('historyPage.usage.typeLabel'),
    description: item.typeLabel || item.type,
  };
  return rows.length > 0 ? rows : [type];
}
