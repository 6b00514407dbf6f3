/*
 * Loads the usage history of an account: its totals, its records page by page and the filters on
 * offer. Each loader builds a path, sends it through fetchHistory, which insists on a token and
 * hands on a rule for the answer, and gives the result to a mapper. For records the caller keeps
 * what loadUsageRecords returned and passes it back as previous; its count is where the next page
 * starts, and its contents and countries are used again. This goes on until isComplete is true.
 */
import { findCatalogueProducts } from '../catalogue/contentCalls';
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import { fetchAccount } from '../foundation/calls/account';
import { fetchCountriesContent } from '../foundation/calls/deliveryContent';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { appendDateRangeQuery } from '../foundation/helpers/serverDates';
import {
  type AnswerRule,
  isListOf,
  isRecord,
  isValue,
  orNoContent,
} from '../foundation/requests/answers';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { buildQuery, encodeSegment } from '../foundation/requests/urlEncoding';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import type { UserSession } from '../foundation/session/userSession';
import { HistoryCategoryEnum, HistoryFilterTypeEnum } from '../foundation/values/history';
import type { HistoryDates } from './historyDates';
import {
  type AppliedHistoryFilter,
  mapUsageHistoryFilters,
  type ServerFilterGroup,
} from './historyFilters';
import { type CountryNames, isRoamingOrigin } from './usageLabels';
import {
  collectRelatedOfferIds,
  groupUsageItemsByDate,
  mapUsageRecords,
  type ServerUsageRecord,
  type UsageContext,
  type UsageDay,
  type UsageHistoryItem,
} from './usageRecords';
import { mapUsageTotals, type ServerUsageTotal } from './usageTotals';

interface UsageQuery {
  session: UserSession;
  language: string;
  /** The records instead of their totals. */
  isDetail?: boolean;
  start?: number;
  limit?: number;
  dates?: HistoryDates;
  filters?: readonly AppliedHistoryFilter[];
}

/**
 * Only these groups reach the address; an applied filter of any other type is passed over without
 * an error.
 */
const QUERY_FILTERS = [
  HistoryFilterTypeEnum.USAGE,
  HistoryFilterTypeEnum.PLANS,
  HistoryFilterTypeEnum.SENT_PLAN,
];

const buildFilterQuery = (filters: readonly AppliedHistoryFilter[]) =>
  QUERY_FILTERS.map((name) => {
    // All chosen values of a group go into one parameter, and a group with none adds nothing, not
    // even an empty parameter.
    const values = filters.filter(({ type }) => type === name).map(({ value }) => value);
    return values.length > 0 ? `&${buildQuery({ [name]: values })}` : '';
  }).join('');

/** What follows "accounts/" in the address. */
export function buildUsagePath({
  session,
  language,
  isDetail,
  start,
  limit,
  dates = {},
  filters = [],
}: UsageQuery) {
  // The 0 with which the first page starts becomes undefined, so that page is asked for just as if
  // no start had been given.
  const query = buildQuery({
    language,
    type: isDetail ? 'detail' : undefined,
    phoneNumber: findSelectedNumber(session),
    start: start || undefined,
    limit: limit || undefined,
  });
  // The question mark is already in the path, so the date range and the filters have to be
  // appended after it.
  const path = `${encodeSegment(session.accountId)}/usage?${query}`;
  return appendDateRangeQuery(path, dates) + buildFilterQuery(filters);
}

/** What follows "accounts/" in the address. */
const buildHistoryFiltersPath = (
  session: UserSession,
  category: `${HistoryCategoryEnum}`,
  dates: HistoryDates,
) => {
  const query = buildQuery({ type: 'filters', phoneNumber: findSelectedNumber(session) });
  return appendDateRangeQuery(`${encodeSegment(session.accountId)}/${category}?${query}`, dates);
};

/** Nothing when there is no history; rejects when it can't be had. */
async function fetchHistory<Answer>(
  { requestsToken }: UserSession,
  path: string,
  answer: AnswerRule,
) {
  // Checked ahead of the request, so without a token nothing is sent and the caller gets a
  // rejection.
  if (!requestsToken.token) raise(ErrorCodeEnum.MANDATORY_DATA);
  return requireAnswer(fetchAccount<Answer | undefined>(path, orNoContent(answer)));
}

/**
 * The least that a record or total must have to be used; other fields aren't checked here.
 */
const isUsage = isRecord({ '@subType': isValue });

export const isListOfUsage = isListOf(isUsage);

export const loadUsageTotals = async (query: UsageQuery) =>
  mapUsageTotals(
    (await fetchHistory<ServerUsageTotal[]>(query.session, buildUsagePath(query), isListOfUsage)) ??
      [],
  );

/**
 * Both the limit asked for and the measure of a full page in isComplete; the two have to stay the
 * same number.
 */
const PAGE_SIZE = 10;

export interface LoadedUsage {
  /** How many records there are, of whatever kind. */
  count: number;
  /** As the screens show them. A list draws again only what it hasn't drawn before. */
  items: UsageHistoryItem[];
  days: UsageDay[];
  /** Of the plans that the records name. */
  contents: CatalogueContentProduct[];
  /** Asked for with the first record from abroad. */
  countries?: CountryNames | undefined;
  isComplete: boolean;
}

const NOTHING_YET = { count: 0, items: [], contents: [] };

const isFromAbroad = ({ originCountry, destinationCountry }: ServerUsageRecord) =>
  isRoamingOrigin(originCountry) || isRoamingOrigin(destinationCountry);

/** Nobody should lack a history for want of them. */
async function findCountryNames(language: string): Promise<CountryNames | undefined> {
  // The status is read here instead of going through requireAnswer, so an unsuccessful answer
  // gives undefined and the records still load. As countries then stays unset, the next page with
  // a record from abroad asks again.
  const answer = await fetchCountriesContent(language);
  return answer.status === ResponseStatusEnum.SUCCESS
    ? Object.fromEntries(answer.data.map(({ isoCode, title }) => [isoCode, title]))
    : undefined;
}

/** Adds a page to those that there are. */
export async function loadUsageRecords(
  query: UsageQuery,
  context: Omit<UsageContext, 'contents' | 'countries' | 'language'>,
  previous: Pick<LoadedUsage, 'count' | 'items' | 'contents' | 'countries'> = NOTHING_YET,
): Promise<LoadedUsage> {
  // The query is spread first, so that a start or limit of its own gives way to those of the page.
  const path = buildUsagePath({
    ...query,
    isDetail: true,
    start: previous.count,
    limit: PAGE_SIZE,
  });
  // The next page begins after all that came, whatever of it can be read.
  const sent = (await fetchHistory<ServerUsageRecord[]>(query.session, path, Array.isArray)) ?? [];
  const page = sent.filter((record) => isUsage(record));
  const isKnown = (id: string) => previous.contents.some(({ productId }) => productId === id);
  // Plans that earlier pages brought along aren't asked for again.
  const newIds = collectRelatedOfferIds(page).filter((id) => !isKnown(id));
  // Both requests run side by side. Country names are asked for only when none are held yet and
  // this page has a record from abroad.
  const [newContents, countries] = await Promise.all([
    findCatalogueProducts(newIds),
    previous.countries ?? (page.some(isFromAbroad) ? findCountryNames(query.language) : undefined),
  ]);
  // Joined before the mapping, because a record on this page may name a plan that came with an
  // earlier one.
  const contents = [...previous.contents, ...newContents];
  // Earlier items are taken over as the same objects, and only the new page is mapped.
  const items = [
    ...previous.items,
    ...mapUsageRecords(page, { ...context, language: query.language, contents, countries }),
  ];
  // Count and isComplete go by what was sent, not by what could be read. After 20 records, a page
  // of 10 with 2 unreadable ones makes the count 30 and isn't the last, while a page of 7 is. A
  // history of exactly 30 takes one more request, which brings none. The days are grouped anew
  // from all items, since one day may run over two pages.
  return {
    count: previous.count + sent.length,
    items,
    days: groupUsageItemsByDate(context.translator, items),
    contents,
    countries,
    isComplete: sent.length < PAGE_SIZE,
  };
}

export async function loadUsageFilters(
  { session, language, dates = {} }: UsageQuery,
  translator: Translate,
) {
  const path = buildHistoryFiltersPath(session, HistoryCategoryEnum.USAGE, dates);
  const answer = await fetchHistory<{ relatedEntity: ServerFilterGroup[] }>(
    session,
    path,
    isRecord({ relatedEntity: isListOf(isRecord({ name: isValue })) }),
  );
  const groups = answer?.relatedEntity ?? [];
  // The values of the plan groups serve as product ids, and the Set keeps a plan named in several
  // groups from being asked for twice.
  const planIds = groups
    .filter(({ name }) => name === HistoryFilterTypeEnum.PLANS)
    .flatMap(({ value = [] }) => value);
  const contents = await findCatalogueProducts([...new Set(planIds)]);
  return mapUsageHistoryFilters(translator, language, groups, contents);
}
