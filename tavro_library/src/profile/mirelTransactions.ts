/*
 * Loads the history of somebody's loyalty points and arranges it for display by day. Loading drops
 * entries without a valid date or amount, then looks up the names of products bought in the shop.
 * Grouping takes that loaded list, applies the filters, turns what remains into display texts and
 * gathers these under their dates. Since the filters work on the loaded list, another choice needs
 * no new request. Nothing is kept between calls.
 */
import { fetchCatalogueProducts } from '../catalogue/contentCalls';
import { fetchMirelTransactions, type ServerMirelTransaction } from '../foundation/calls/campaign';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { daysBetween, isDateValid, isToday, isYesterday } from '../foundation/helpers/dates';
import { formatLongDate, formatTimeOfDay, joinDayName } from '../foundation/helpers/dayLabels';
import { isValue } from '../foundation/requests/answers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';

/** What points were earned or spent with. */
enum MirelTransactionCodeEnum {
  /** A product of the shop. */
  MTT_001 = 'MTT_001',
  /** An invitation that was accepted. */
  MTT_002 = 'MTT_002',
  /** A partner, as whatever is unknown. */
  MTT_003 = 'MTT_003',
  /**
   * Has a description of its own, but its reference is made of a party's name and branch, as for
   * `MTT_003`.
   */
  MTT_004 = 'MTT_004',
}

enum MirelTransactionTypeEnum {
  ACCRUAL = 'accrual',
  REDEMPTION = 'redemption',
}

/** The keys of the filters. */
export enum MirelHistoryFilterVariant {
  PERIOD = 'period',
  TYPE = 'type',
}

export enum MirelHistoryFilterPeriod {
  SEVEN_DAYS = 'sevenDays',
  FOURTEEN_DAYS = 'fourteenDays',
  THIRTY_DAYS = 'thirtyDays',
}

export enum MirelHistoryFilterType {
  ALL_POINTS = 'allPoints',
  GAINED_POINTS = 'gainedPoints',
  SPENT_POINTS = 'spentPoints',
}

export interface MirelHistoryFilters {
  period: MirelHistoryFilterPeriod;
  type: MirelHistoryFilterType;
}

export const mirelHistoryDefaulFilter: MirelHistoryFilters = {
  period: MirelHistoryFilterPeriod.SEVEN_DAYS,
  type: MirelHistoryFilterType.ALL_POINTS,
};

/** A transaction as it was loaded. */
interface MirelTransaction extends ServerMirelTransaction {
  /**
   * Required here, unlike in the server's type: `isTellable` lets through just those with a valid
   * date.
   */
  orderDate: string;
  /** Of what was bought in the shop. */
  productName?: string;
}

/** A transaction as it is shown. */
export interface MirelTransactionItem {
  transactionId: string;
  description: string;
  /** What was bought, or where. */
  reference: string;
  /** "Today", "Yesterday, March 4, 2024", or the day alone. */
  dayLabel: string;
  /** "+120" or "-200". */
  points: string;
  /**
   * In ISO form, so that comparing the texts puts items in order of time.
   */
  processDate: string;
  /**
   * Also the key by which items are gathered into days.
   */
  formattedDate: string;
  formattedTime: string;
}

export interface MirelTransactionDay {
  formattedDate: string;
  transactions: MirelTransactionItem[];
}

const { MTT_001, MTT_002, MTT_003 } = MirelTransactionCodeEnum;

const isOfShop = ({ transactionCode }: ServerMirelTransaction) => transactionCode === MTT_001;

/** Nobody could tell when the others were, or of how many points. */
const isTellable = (transaction: ServerMirelTransaction): transaction is MirelTransaction =>
  isDateValid(new Date(transaction.orderDate ?? NaN)) &&
  isValue(transaction.loyaltyProgramProduct?.quantity?.value);

/** Rejects when there is no answer; names of products that can't be had are left out. */
export async function loadMirelTransactions(
  msisdn: string,
  language: string,
): Promise<MirelTransaction[]> {
  // An accepted answer without content counts as an empty history.
  const answer = (await requireAnswer(fetchMirelTransactions(msisdn))) ?? [];
  const transactions = answer.filter(isTellable);
  const findOfferId = (transaction: ServerMirelTransaction) =>
    transaction.loyaltyProgramProduct?.productOffering?.id;
  // An empty list makes `flatMap` skip a purchase without an offer id, and the set asks for each
  // product once: purchases of "A", "A" and one without an id give just "A".
  const ids = new Set(transactions.filter(isOfShop).flatMap((each) => findOfferId(each) ?? []));
  // Without products to name, the catalogue isn't asked at all.
  if (ids.size === 0) return transactions;
  const { data: products } = await unwrapResponse(fetchCatalogueProducts([...ids]));
  return transactions.map((transaction) => {
    const product = products?.find(({ productId }) => productId === findOfferId(transaction));
    // Just the requested language is tried. Without a title in it, or without the product, the
    // name is empty and later drops out of the reference.
    const productName = product?.content?.[language]?.title ?? '';
    // Other transactions stay as they were, even if they carry an offer id.
    return isOfShop(transaction) ? { ...transaction, productName } : transaction;
  });
}

/**
 * Typed as plain strings so that `includes` accepts whatever code the server sends.
 */
const CODES: readonly string[] = Object.values(MirelTransactionCodeEnum);

const describe = ({ transactionCode = '' }: ServerMirelTransaction, translate: Translate) => {
  // A missing or unknown code, say "MTT_999", is described with the text that ends in "mtt_003".
  const code = CODES.includes(transactionCode) ? transactionCode : MTT_003;
  return translate(`mirelTransaction.transactionCode.${code.toLowerCase()}`);
};

/**
 * Shop purchases and invitations join their description with a product name, which invitations
 * loaded here don't have. Any other code takes the name and branch of the first related party.
 * Empty parts go before joining, so a name without a branch has no trailing dash, and no party at
 * all gives an empty text.
 */
export function getMirelTransactionReference(
  transaction: ServerMirelTransaction & Pick<MirelTransaction, 'productName'>,
  translate: Translate,
): string {
  const { transactionCode, productName, relatedParty } = transaction;
  if (transactionCode === MTT_001 || transactionCode === MTT_002)
    return [describe(transaction, translate), productName].filter(Boolean).join(' - ');
  const { name, branchId } = relatedParty?.[0] ?? {};
  return [name, branchId].filter(Boolean).join(' - ');
}

/**
 * Today's label stands without a date, yesterday's is joined with one, and earlier days show the
 * date alone.
 */
function getDayLabel(date: Date, translate: Translate) {
  if (isToday(date)) return translate('mirel.page.history.today.label');
  const day = formatLongDate(date, translate);
  return isYesterday(date)
    ? joinDayName(translate('mirel.page.history.yesterday.label'), day)
    : day;
}

/**
 * Needs a transaction that passed `isTellable`: `toISOString` throws on an invalid date.
 */
function toItem(transaction: MirelTransaction, translate: Translate): MirelTransactionItem {
  const { id, type, orderDate, loyaltyProgramProduct } = transaction;
  const date = new Date(orderDate);
  // Anything but an accrual counts as spent, a missing type included. An amount of 200 becomes
  // "+200" for an accrual and "-200" otherwise.
  const sign = type === MirelTransactionTypeEnum.ACCRUAL ? '+' : '-';
  return {
    transactionId: id,
    description: describe(transaction, translate),
    reference: getMirelTransactionReference(transaction, translate),
    dayLabel: getDayLabel(date, translate),
    points: `${sign}${loyaltyProgramProduct?.quantity?.value}`,
    processDate: date.toISOString(),
    formattedDate: formatLongDate(date, translate),
    formattedTime: formatTimeOfDay(date, translate),
  };
}

const DAYS: Record<MirelHistoryFilterPeriod, number> = {
  [MirelHistoryFilterPeriod.SEVEN_DAYS]: 7,
  [MirelHistoryFilterPeriod.FOURTEEN_DAYS]: 14,
  [MirelHistoryFilterPeriod.THIRTY_DAYS]: 30,
};

/**
 * Undefined means no restriction, so `ALL_POINTS` also shows types that neither of the other two
 * choices would let through.
 */
const TYPES: Record<MirelHistoryFilterType, string | undefined> = {
  [MirelHistoryFilterType.ALL_POINTS]: undefined,
  [MirelHistoryFilterType.GAINED_POINTS]: MirelTransactionTypeEnum.ACCRUAL,
  [MirelHistoryFilterType.SPENT_POINTS]: MirelTransactionTypeEnum.REDEMPTION,
};

/** What the filters let through, day by day, the newest first. */
export function groupMirelTransactions(
  transactions: readonly MirelTransaction[],
  filters: MirelHistoryFilters,
  translate: Translate,
): MirelTransactionDay[] {
  // Taken once, so that all transactions are measured against the same moment.
  const now = new Date();
  const wantedType = TYPES[filters.type];
  // Filtering and mapping make new arrays, so the sort leaves the caller's list as it was.
  // Comparing `other` with `one` puts the latest first.
  const items = transactions
    .filter(({ type }) => !wantedType || type === wantedType)
    // By spans of 24 hours, not by the calendar.
    .filter(({ orderDate }) => daysBetween(new Date(orderDate), now) <= DAYS[filters.period])
    .map((transaction) => toItem(transaction, translate))
    .sort((one, other) => other.processDate.localeCompare(one.processDate));
  // A map keeps its keys in the order of their first insertion. As the items are already sorted,
  // both the days and the items within them come out newest first; without that sort the days
  // would follow the order of loading.
  const days = new Map<string, MirelTransactionItem[]>();
  for (const item of items)
    days.set(item.formattedDate, [...(days.get(item.formattedDate) ?? []), item]);
  return [...days].map(([formattedDate, ofDay]) => ({ formattedDate, transactions: ofDay }));
}
