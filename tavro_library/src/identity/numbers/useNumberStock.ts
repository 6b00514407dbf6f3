/*
 * Holds the classes of free numbers, their lists and the last request of each class in one live
 * state. The classes have to be loaded first; after that searching, switching classes and showing
 * more all lead to the same fetch, which merges its answer into the list of its class. Functions
 * read the live state rather than the rendered one, because they go on after awaiting and may be
 * called from delayed actions.
 */
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useLiveState } from '../../foundation/useLiveState';
import {
  mergeMsisdnSearchResult,
  type MsisdnItemPage,
  type MsisdnSelection,
  type NumberCategoryTab,
  openMsisdnList,
  putList,
  revealAllMsisdnCategories,
} from './msisdnSelection';
import { MIN_SEARCH_LENGTH, useMsisdnInventory } from './useMsisdnInventory';

/** What was last asked of a class. Answers to earlier questions don't count. */
interface NumbersRequest {
  search: string;
  page: number;
  status: RequestStatusEnum;
}

interface NumberStockState {
  selection: MsisdnSelection;
  categoryStatus: RequestStatusEnum;
  /** By class. */
  requests: Partial<Record<string, NumbersRequest>>;
  searchText: string;
}

const { InProgress, Success, Error: Failed, Waiting } = RequestStatusEnum;

const UNKNOWN: NumberStockState = {
  selection: {
    msisdnCategories: [],
    categories: [],
    defaultIntervalShowMsisdns: 0,
    defaultPageSize: 0,
    selectedCategoryId: '',
  },
  categoryStatus: Waiting,
  requests: {},
  searchText: '',
};

/**
 * Uses the same limit as the inventory, which sends no pattern below it. So "" and "5" stand for
 * the same numbers.
 */
const isUnfiltered = (search: string) => search.length < MIN_SEARCH_LENGTH;

/** The free numbers as a buyer leafs through them. Each checkout says when it searches. */
export function useNumberStock({
  isCapped,
}: {
  /** Of some classes nobody sees more than a few numbers. */
  isCapped: (category: NumberCategoryTab) => boolean;
}) {
  const { initSimMsisdns, loadSimMsisdns } = useMsisdnInventory();
  const { state, getState, change } = useLiveState(() => UNKNOWN);
  const { selection, categoryStatus, requests, searchText } = state;
  const request = requests[selection.selectedCategoryId];

  // Without a page and response nothing new is added, and only what the list already holds is
  // worked on.
  const merge = (
    category: NumberCategoryTab,
    search: string,
    more?: { page: number; response: MsisdnItemPage },
  ) =>
    mergeMsisdnSearchResult({
      groupId: category.groupId,
      search,
      msisdnSelection: getState().selection,
      isCapped: isCapped(category),
      ...more,
    });

  // Replaces the list of this one class by a newly opened one; the lists of the others stay.
  const clear = (category: NumberCategoryTab, search: string): MsisdnSelection => {
    const { selection: held } = getState();
    const lists = putList(held.msisdnCategories, openMsisdnList(category, search));
    return { ...held, msisdnCategories: lists };
  };

  const findCategory = (groupId: string) =>
    getState().selection.categories.find((category) => category.groupId === groupId);

  // Does nothing for a class that isn't loaded. Each class has its own request, so fetching for
  // one doesn't make the answer for another outdated.
  const fetchNumbers = async (groupId: string, search: string, page = 0) => {
    const category = findCategory(groupId);
    if (!category) return;
    // Reads the requests anew at each call, so entries that other classes wrote during the wait
    // are kept.
    const withRequest = (request: NumbersRequest) => ({
      ...getState().requests,
      [groupId]: request,
    });
    // This very object marks the request. The check after the wait compares by reference, so even
    // a repeated request for the same digits and page makes the older answer void.
    const sent = { search, page, status: InProgress };
    change({ requests: withRequest(sent) });
    const response = await loadSimMsisdns({
      ...category,
      search,
      page,
      pageSize: getState().selection.defaultPageSize,
    }).catch(() => undefined);
    // A newer request for the class has taken over, and neither the numbers nor a failure of this
    // one may touch the state. Otherwise a slow answer for "55" could replace the one for "553".
    if (getState().requests[groupId] !== sent) return;
    if (response)
      change({
        selection: merge(category, search, { page, response }),
        requests: withRequest({ ...sent, status: Success }),
      });
    else
      change({
        // What answered another search would read as the answer to this one.
        ...(page === 0 && { selection: clear(category, search) }),
        requests: withRequest({ ...sent, status: Failed }),
      });
  };

  /** Whether a class was last asked for these digits, and the answer has come or is on its way. */
  const isAsked = (groupId: string, isSame: (search: string) => boolean) => {
    // A failed request doesn't count as asked, so the same digits can be sent again.
    const asked = getState().requests[groupId];
    return asked !== undefined && asked.status !== Failed && isSame(asked.search);
  };

  const load = async (relatedCategoryId: string, mustTryAgain = false) => {
    const { categoryStatus: status, searchText: search } = getState();
    // The first load runs once. Calls during it or after its success do nothing, and after a
    // failure only an explicit retry starts it again.
    const isDue = status === Waiting || (status === Failed && mustTryAgain);
    if (!relatedCategoryId || !isDue) return;
    // Set before the first await, so a second call in the meantime finds InProgress and returns.
    change({ categoryStatus: InProgress });
    try {
      const loaded = await initSimMsisdns(relatedCategoryId, search);
      // The first page came with the classes, so it is entered as an answered request. Without
      // that entry, returning to this class with the same digits would fetch it again.
      change({
        categoryStatus: Success,
        selection: { ...loaded, msisdnCategories: revealAllMsisdnCategories(loaded) },
        requests: { [loaded.selectedCategoryId]: { search, page: 0, status: Success } },
      });
    } catch {
      change({ categoryStatus: Failed });
    }
  };

  /** More of the numbers that are there, or the next ones of the stock. */
  const showMore = () => {
    const { selection: held, requests: sent } = getState();
    const category = findCategory(held.selectedCategoryId);
    const list = held.msisdnCategories.find(({ groupId }) => groupId === category?.groupId);
    // While a request runs, more taps are ignored; they would ask for the same page again.
    if (!category || !list || sent[category.groupId]?.status === InProgress) return;
    const { msisdnItems, visibleItemsCount, limitReached, lastSearchNumber, lastSearchPage } = list;
    const hidden = msisdnItems.length - visibleItemsCount;
    // With a step of 5, a list of 25 numbers and 5 visible has 20 hidden, so the next ones are
    // shown without a request. With 3 hidden the next page is fetched, unless the limit is
    // reached: then the last 3 are shown, and after them nothing more happens.
    if (hidden >= held.defaultIntervalShowMsisdns || (limitReached && hidden > 0))
      change({ selection: merge(category, lastSearchNumber) });
    else if (!limitReached)
      void fetchNumbers(category.groupId, lastSearchNumber, lastSearchPage + 1);
  };

  return {
    selection,
    categoryStatus,
    searchText,
    /** What is known of the class that is shown. */
    list: selection.msisdnCategories.find(
      ({ groupId }) => groupId === selection.selectedCategoryId,
    ),
    isLoadingNumbers: request?.status === InProgress,
    /** Numbers are there already, and stay while the next ones come. */
    isLoadingMore: request?.status === InProgress && request.page > 0,
    hasNumbersFailed: request?.status === Failed,

    load,
    showMore,
    // Gives the current text even to a callback from an earlier render, which searchText above
    // can't.
    getSearchText: () => getState().searchText,
    setSearchText: (text: string) => change({ searchText: text }),

    /** In the class that is shown. */
    async search(text: string) {
      const { selectedCategoryId } = getState().selection;
      if (!isAsked(selectedCategoryId, (search) => search === text))
        await fetchNumbers(selectedCategoryId, text);
    },

    /** Shows a class, with what it has for the digits that are searched for. */
    selectCategory(groupId: string) {
      const { selection: held, searchText: text } = getState();
      const categories = held.categories.map((category) => ({
        ...category,
        active: category.groupId === groupId,
      }));
      // The class is switched before any fetch, so its held numbers show at once.
      change({ selection: { ...held, categories, selectedCategoryId: groupId } });
      // Going from "" to "5" and then to another class fetches nothing if that class was last
      // asked without a filter. A class last asked for "55" is fetched again.
      const isSame = (search: string) =>
        search === text || (isUnfiltered(search) && isUnfiltered(text));
      if (!isAsked(groupId, isSame)) void fetchNumbers(groupId, text);
    },

    // The classes come first, since without them there is no list to repeat. A failed list goes
    // through showMore, which a failed status doesn't block.
    tryAgain(relatedCategoryId?: string) {
      if (getState().categoryStatus === Failed) void load(relatedCategoryId ?? '', true);
      else if (request?.status === Failed) showMore();
    },
  };
}
