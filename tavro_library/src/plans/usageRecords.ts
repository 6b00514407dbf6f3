/*
 * Turns the records of the usage history into items for the screens and groups them by day.
 * `mapUsageRecord` picks a mapper by the record's type, drops types that have none, and lays the
 * mapper's fields over the common ones. `mapUsageDetails` flattens the results, sorts them newest
 * first and groups them. `collectRelatedOfferIds` serves an earlier step: it gives the ids whose
 * contents are needed in the `UsageContext`. Two flags in that context decide which balances are
 * passed on and how amounts are written.
 */
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import { DataSizeConverter } from '../foundation/helpers/dataSizes';
import { formatHistoryDayLabel } from '../foundation/helpers/dayLabels';
import {
  extractDatePart,
  extractTimeOfDay,
  parseDateTime,
} from '../foundation/helpers/serverDates';
import { HistoryFilterValueEnum } from '../foundation/values/history';
import { groupInOrder } from './groupInOrder';
import {
  type CountryNames,
  formatCallDuration,
  formatCallMinutes,
  getPlaceLabel,
  getUsageTransactionTypeLabel,
  getUsageTypeLabel,
  getUsageUnitLabel,
  isRoamingOrigin,
} from './usageLabels';

type Amount = number | string;

/** Something that was used, as the history gives it. */
export interface ServerUsageRecord {
  /** What it was, in any case. */
  '@subType': string;
  transactionId?: string;
  transactionType?: string;
  /** "2024-03-05 14:07:33", local. */
  time?: string;
  /** In seconds. */
  duration?: number;
  callType?: string;
  /**
   * Data is counted in `amount`. For messages `unit` holds their number.
   */
  usedAmount?: { amount?: Amount; unit?: string };
  /** The plans that it was taken from. */
  relatedEntity?: { id?: string; usedAmount?: Amount }[];
  /**
   * A country code. It also decides whether the use counts as roaming.
   */
  originCountry?: string;
  originPhoneNumber?: string;
  destinationCountry?: string;
  destinationPhoneNumber?: string;
  chargedAmount?: Amount;
  initialBalance?: Amount;
  remainderBalance?: Amount;
  /** In kilobytes for data. */
  initialAllowance?: Amount;
  remainderAllowance?: Amount;
  channel?: string;
  /** The same, as agents are told of it. */
  destinationDataUsage?: string;
}

export interface AssociatedPlan {
  id: string;
  label?: string;
  description?: string;
}

/** Something that was used, as the screens show it. */
export interface UsageHistoryItem {
  /** In capitals. */
  type: string;
  typeLabel: string;
  transactionType?: string;
  cost?: Amount;
  /**
   * A translated label, not the unit of the record. It is undefined when the amounts already
   * contain their unit.
   */
  unit?: string;
  associatedPlans: AssociatedPlan[];
  /** Hour and minute. */
  time: string;
  /** The day, as "2024-03-05". */
  date: string;
  /** In milliseconds. */
  dateTime?: number;
  /**
   * A phrase that begins with the word for "from", ready to show.
   */
  originCountry?: string;
  /**
   * The place without that word: the label for home, a country's name, or the code if it has no
   * name.
   */
  originCountryCode?: string;
  originPhoneNumber?: string;
  destinationCountry?: string;
  destinationCountryCode?: string;
  destinationPhoneNumber?: string;
  callType?: string;
  initialBalance?: Amount;
  remainderBalance?: Amount;
  initialAllowance?: Amount;
  remainderAllowance?: Amount;
  /** The allowances of data in words. */
  initialData?: string;
  remainderData?: string;
  /**
   * Data fills `amount` and messages fill `unit`. `describeUsage` tells them apart by whether the
   * key `unit` exists, so data must not carry that key.
   */
  data?: { amount?: Amount; unit?: string };
  channel?: string;
  voice?: { callType?: string; duration?: string; isRoaming: boolean };
}

export interface UsageDay {
  dateLabel: string;
  items: UsageHistoryItem[];
}

export interface UsageContext extends Pick<FeatureFlags, 'isTvr802Enabled' | 'isTvr8962Enabled'> {
  translator: Translate;
  /**
   * The key under which a product's content is looked up, such as "en".
   */
  language: string;
  /** Of the plans that things were taken from. */
  contents: readonly CatalogueContentProduct[];
  /** Of the countries abroad; one without a name goes by its code. */
  countries?: CountryNames | undefined;
}

/** Content is asked for by these. */
export const collectRelatedOfferIds = (records: readonly ServerUsageRecord[]) => [
  ...new Set(
    records.flatMap(({ relatedEntity = [] }) => relatedEntity.flatMap(({ id }) => id ?? [])),
  ),
];

/**
 * Follows the order of the related plans and leaves out those without content. A product that has
 * no text in this language stays in the list with an undefined label.
 */
const mapAssociatedPlans = (
  { relatedEntity = [] }: ServerUsageRecord,
  { contents, language }: UsageContext,
) =>
  relatedEntity.flatMap(({ id }) =>
    contents
      .filter(({ productId }) => productId === id)
      .map(({ productId, content }): AssociatedPlan => ({
        id: productId,
        label: content?.[language]?.title,
        description: content?.[language]?.smallDescription,
      })),
  );

/**
 * A missing amount is passed as an empty text and comes out as 0 MB, so these texts are there even
 * if the record has no allowance.
 */
const formatKilobytes = (kilobytes: Amount | undefined, translate: Translate) =>
  DataSizeConverter.convertToMBorGB({ kbValue: String(kilobytes ?? ''), translate });

/**
 * With the flag, amounts become finished texts such as "1.5 MB" from 1536. `unit` is then set to
 * undefined explicitly, because these fields are spread over the common ones and would otherwise
 * leave the label to be added a second time.
 */
const mapDataDetails = (
  { usedAmount, channel, initialAllowance, remainderAllowance }: ServerUsageRecord,
  { translator, isTvr8962Enabled }: UsageContext,
): Partial<UsageHistoryItem> =>
  isTvr8962Enabled
    ? {
        channel,
        unit: undefined,
        data: { amount: formatKilobytes(usedAmount?.amount, translator) },
        initialData: formatKilobytes(initialAllowance, translator),
        remainderData: formatKilobytes(remainderAllowance, translator),
      }
    : { channel, data: { amount: usedAmount?.amount } };

/**
 * The flag chooses between tenths of minutes and separate parts: 3725 seconds read as 62 minutes
 * or as 1 hour, 2 minutes and 5 seconds.
 */
const mapVoiceDetails = (
  { callType, duration, originCountry }: ServerUsageRecord,
  { translator, isTvr8962Enabled }: UsageContext,
): Partial<UsageHistoryItem> => ({
  voice: {
    callType,
    duration: (isTvr8962Enabled ? formatCallMinutes : formatCallDuration)(translator, duration),
    isRoaming: isRoamingOrigin(originCountry),
  },
});

/** What a record has by its type. Other types aren't shown. */
const DETAIL_MAPPERS: Partial<
  Record<
    string,
    (record: ServerUsageRecord, context: UsageContext) => Partial<UsageHistoryItem> | undefined
  >
> = {
  [HistoryFilterValueEnum.DATA]: mapDataDetails,
  [HistoryFilterValueEnum.VOICE]: mapVoiceDetails,
  // Writes the key even when the number is undefined, which is how a message without a number
  // still counts as one.
  [HistoryFilterValueEnum.SMS]: ({ usedAmount }) => ({ data: { unit: usedAmount?.unit } }),
  // An empty object means shown with nothing to add, whereas undefined hides the record.
  [HistoryFilterValueEnum.VAS]: () => ({}),
  [HistoryFilterValueEnum.MMS]: (_, { isTvr802Enabled }) => (isTvr802Enabled ? {} : undefined),
};

/**
 * Returns a list of one item or none, so that `mapUsageRecords` can drop hidden records by
 * flattening.
 */
function mapUsageRecord(record: ServerUsageRecord, context: UsageContext): UsageHistoryItem[] {
  const { translator, isTvr802Enabled, countries = {} } = context;
  const { transactionType, time = '', callType, originCountry, destinationCountry } = record;
  // The mappers are keyed by capitals, so "Voice" has to become "VOICE" before the lookup.
  const type = record['@subType'].toUpperCase();
  const details = DETAIL_MAPPERS[type]?.(record, context);
  // Covers both a type without a mapper and MMS while its flag is off. The empty object of VAS is
  // truthy and passes.
  if (!details) return [];
  const isRoaming = isRoamingOrigin(originCountry);
  // Undefined when the record names no country, and the phrase built from it below is then left
  // undefined too.
  const origin = getPlaceLabel(originCountry, translator, countries);
  const destination = getPlaceLabel(destinationCountry, translator, countries);
  // `details` is spread last so that a mapper can override common fields, as data does with
  // `unit`. The balances and allowances are copied under `isTvr802Enabled` alone. For an origin
  // "EG" without a listed name, `originCountryCode` is "EG" and `originCountry` is the word for
  // "from" followed by it.
  const item: UsageHistoryItem = {
    type,
    typeLabel: isTvr802Enabled
      ? getUsageTransactionTypeLabel(transactionType ?? type, isRoaming, callType)
      : getUsageTypeLabel(type, isRoaming, callType),
    transactionType,
    cost: record.chargedAmount,
    unit: getUsageUnitLabel(record.usedAmount?.unit ?? '', type),
    associatedPlans: mapAssociatedPlans(record, context),
    time: extractTimeOfDay(time),
    date: extractDatePart(time),
    dateTime: parseDateTime(time),
    originCountry: origin && `${translator('historyPage.usage.from')} ${origin}`,
    originCountryCode: origin,
    originPhoneNumber: record.originPhoneNumber,
    destinationCountry: destination && `${translator('historyPage.usage.to')} ${destination}`,
    destinationCountryCode: destination,
    destinationPhoneNumber: record.destinationPhoneNumber,
    callType,
    ...(isTvr802Enabled && {
      initialBalance: record.initialBalance,
      remainderBalance: record.remainderBalance,
      initialAllowance: record.initialAllowance,
      remainderAllowance: record.remainderAllowance,
    }),
    ...details,
  };
  return [item];
}

/** Newest first. */
export function groupUsageItemsByDate(
  translator: Translate,
  items: readonly UsageHistoryItem[],
): UsageDay[] {
  // Sorts a copy, since `sort` would reorder the caller's list, which is read-only here. Items
  // without a readable time count as 0 and so come after the dated ones.
  const newestFirst = [...items].sort((one, other) => (other.dateTime ?? 0) - (one.dateTime ?? 0));
  // Relies on the sorting above: the days come out in the order in which their first items appear,
  // and the items keep their order within each day.
  return groupInOrder(newestFirst, ({ date }) => date).map(([date, ofDay]) => ({
    dateLabel: formatHistoryDayLabel(date, translator),
    items: ofDay,
  }));
}

/**
 * Keeps the order of the records, for callers that want the items before they are grouped.
 */
export const mapUsageRecords = (records: readonly ServerUsageRecord[], context: UsageContext) =>
  records.flatMap((record) => mapUsageRecord(record, context));

export const mapUsageDetails = (records: readonly ServerUsageRecord[], context: UsageContext) =>
  groupUsageItemsByDate(context.translator, mapUsageRecords(records, context));
