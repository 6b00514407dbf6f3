import type { ProductOffer } from '../../foundation/calls/productManagement';
import { findCharacteristicValue } from '../../foundation/helpers/offers';

/** A class of numbers with its price, to choose between. */
export interface NumberCategoryTab {
  /** The offer that numbers of this class are bought with. */
  groupId: string;
  /** Where the stock keeps them. */
  inventoryGroupId: string;
  /** As it is shown. */
  price: string;
  type: string;
  /** Its numbers are written in it. */
  color: string;
  /** On the content server. */
  imagePath: string;
  /** The one that is shown. */
  active: boolean;
  label: string;
}

/** A free number. */
export interface MsisdnItem {
  msisdn: string;
  price: string;
  /** Few are shown at first, and more on request. */
  visible: boolean;
  color: string;
  /** The reservation sends both back. */
  category: string;
  type: string;
}

/** What is known of the numbers of one class. */
export interface MsisdnCategoryList {
  groupId: string;
  groupName: string;
  /** Those that are shown come first, in the order in which they appeared. */
  msisdnItems: MsisdnItem[];
  /** The search that they answer. */
  lastSearchNumber: string;
  /** -1 when that search has brought nothing yet. */
  lastSearchPage: number;
  /** The stock has no more of them, or no more may be shown. */
  limitReached: boolean;
  visibleItemsCount: number;
}

export interface MsisdnSelection {
  /** Of the classes that were looked at. */
  msisdnCategories: MsisdnCategoryList[];
  categories: NumberCategoryTab[];
  /** How many numbers are shown at first, and how many more each time. */
  defaultIntervalShowMsisdns: number;
  defaultPageSize: number;
  /** The class that is shown, once there are any. */
  selectedCategoryId: string;
}

/** Some free numbers, none of them shown yet. */
export interface MsisdnItemPage {
  content: MsisdnItem[];
  last?: boolean;
  empty?: boolean;
}

/** A list with the numbers of a class that aren't shown yet, or with none. */
export const openMsisdnList = (
  { groupId, label }: Pick<NumberCategoryTab, 'groupId' | 'label'>,
  lastSearchNumber: string,
  page?: MsisdnItemPage,
): MsisdnCategoryList => ({
  groupId,
  groupName: label,
  msisdnItems: page?.content ?? [],
  lastSearchNumber,
  lastSearchPage: page ? 0 : -1,
  limitReached: Boolean(page?.last || page?.empty),
  visibleItemsCount: 0,
});

/** The offer under which numbers of other operators are brought along. */
export const isPortInCategory = ({ prodSpecCharValueUse }: ProductOffer) =>
  findCharacteristicValue('isPortIn', prodSpecCharValueUse) === 'true';

/** As many different whole numbers from 0 to the highest one; never ask for more than there are. */
export function pickRandomIndexes(count: number, highest: number) {
  const picked = new Set<number>();
  while (picked.size < count) picked.add(Math.round(Math.random() * highest));
  return [...picked];
}

const CAP = 25;
/** The offer of ordinary numbers, of which nobody sees more than a few. */
export const CAPPED_CATEGORY = 'SRV1002626';

/** Shows more of the numbers, picked at random, until so many are to be seen. */
export function revealRandomMsisdns({
  items,
  inventoryGroupId,
  visibleItemsNumber,
  isCapped = inventoryGroupId === CAPPED_CATEGORY,
}: {
  items: readonly MsisdnItem[];
  inventoryGroupId: string;
  visibleItemsNumber: number;
  /** Of some classes nobody sees more than a few. */
  isCapped?: boolean;
}) {
  const shown = items.filter(({ visible }) => visible);
  const hidden = items.filter(({ visible }) => !visible);
  const wanted = isCapped ? Math.min(visibleItemsNumber, CAP) : visibleItemsNumber;
  const count = Math.min(wanted - shown.length, hidden.length);
  const picked = pickRandomIndexes(count, hidden.length - 1);
  const visibleItemsCount = shown.length + picked.length;
  return {
    msisdnItems: [
      ...shown,
      ...hidden
        .filter((_, index) => picked.includes(index))
        .map((item) => ({ ...item, visible: true })),
      ...hidden.filter((_, index) => !picked.includes(index)),
    ],
    visibleItemsCount,
    limitReached: isCapped && visibleItemsCount >= CAP,
  };
}

/** Shows the first numbers of each class. */
export const revealAllMsisdnCategories = ({
  msisdnCategories,
  defaultIntervalShowMsisdns: visibleItemsNumber,
}: MsisdnSelection) =>
  msisdnCategories.map((list) => {
    const { groupId: inventoryGroupId, msisdnItems: items } = list;
    const revealed = revealRandomMsisdns({ items, inventoryGroupId, visibleItemsNumber });
    return { ...list, ...revealed, limitReached: list.limitReached || revealed.limitReached };
  });

/**
 * Adds a page of free numbers to what is known of their class, or puts it in the place of what
 * answered another search. Without a page it shows more of those that are there.
 */
export function mergeMsisdnSearchResult({
  groupId,
  search,
  msisdnSelection,
  page = 0,
  response,
  isCapped,
}: {
  groupId: string;
  search: string;
  msisdnSelection: MsisdnSelection;
  page?: number;
  response?: MsisdnItemPage;
  isCapped?: boolean;
}): MsisdnSelection {
  const { msisdnCategories, categories, defaultIntervalShowMsisdns: step } = msisdnSelection;
  const held = msisdnCategories.find((list) => list.groupId === groupId);
  const continued = !response || held?.lastSearchNumber === search ? held : undefined;
  const known = continued?.msisdnItems ?? [];
  const isNew = ({ msisdn }: MsisdnItem) => !known.some((item) => item.msisdn === msisdn);
  const { limitReached, ...revealed } = revealRandomMsisdns({
    items: [...known, ...(response?.content ?? []).filter(isNew)],
    inventoryGroupId: groupId,
    visibleItemsNumber: (continued?.visibleItemsCount ?? 0) + step,
    isCapped,
  });
  const hasEnded = response
    ? response.content.length === 0 || response.empty || response.last
    : held?.limitReached;
  const list: MsisdnCategoryList = {
    groupId,
    groupName: categories.find((category) => category.groupId === groupId)?.label ?? '',
    lastSearchNumber: response ? search : (held?.lastSearchNumber ?? search),
    lastSearchPage: response ? page : (held?.lastSearchPage ?? -1),
    limitReached: Boolean(hasEnded) || limitReached,
    ...revealed,
  };
  return { ...msisdnSelection, msisdnCategories: putList(msisdnCategories, list) };
}

/** In the place of what was known of the class. */
export const putList = (lists: readonly MsisdnCategoryList[], list: MsisdnCategoryList) =>
  lists.some(({ groupId }) => groupId === list.groupId)
    ? lists.map((each) => (each.groupId === list.groupId ? list : each))
    : [...lists, list];
