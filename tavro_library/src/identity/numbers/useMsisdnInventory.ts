/*
 * Loads the classes of numbers and pages of free numbers, and maps both to the shape that the
 * selection works with. The first load gets offers and editorial content together, picks the class
 * to show and fetches its first page. Later pages come from the second function, which leaves
 * failures to the caller. Nothing is stored here.
 */
import { fetchMsisdnCategoriesContent } from '../../foundation/calls/deliveryContent';
import { browseProductOffers } from '../../foundation/calls/productManagement';
import { fetchMsisdnPage, type MsisdnPage } from '../../foundation/calls/resource';
import { useFeatureTogglesContext } from '../../foundation/flags/FeatureToggles';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { CustomerTypeEnum } from '../../foundation/values/customers';
import {
  type MsisdnItem,
  type MsisdnItemPage,
  type MsisdnSelection,
  openMsisdnList,
} from './msisdnSelection';
import { mapNumberCategories } from './numberCategories';

/** A single digit is in nearly every number. */
export const MIN_SEARCH_LENGTH = 2;

/**
 * The defaults stand in when the content gives no value, and also when it gives 0, because || is
 * used: a step or page of 0 would never show anything.
 */
const DEFAULT_INTERVAL = 5;
const DEFAULT_PAGE_SIZE = 25;

async function loadCategories(categoryId: string, isTvr4930Enabled: boolean) {
  const context = { customerType: CustomerTypeEnum.EXISTING };
  // The two calls run side by side, and the failure of either rejects the whole load.
  const [responseData, content] = await Promise.all([
    requireAnswer(browseProductOffers({ categoryId, context })),
    requireAnswer(fetchMsisdnCategoriesContent()),
  ]);
  // Paths are encoded, so that spaces and the like survive in a URL; a missing path stays missing.
  const categoriesContent = (content.msisdnCategoryList ?? []).map((category) => ({
    ...category,
    imagePath: category.imagePath && encodeURI(category.imagePath),
  }));
  return {
    categories: mapNumberCategories({ responseData, categoriesContent, isTvr4930Enabled }),
    interval: content.defaultInternalShowMsisdns || DEFAULT_INTERVAL,
    pageSize: content.defaultPageSize || DEFAULT_PAGE_SIZE,
  };
}

/**
 * The price and color are those of the class, given to each of its numbers. All start hidden, and
 * showing them is left to the selection.
 */
const mapMsisdnPage = (
  { content, last, empty }: MsisdnPage,
  { color, price }: Pick<MsisdnItem, 'color' | 'price'>,
): MsisdnItemPage => ({
  last,
  empty,
  content: content.map(({ id, category = '', type = '' }) => ({
    msisdn: id,
    price,
    visible: false,
    color,
    category,
    type,
  })),
});

async function loadSimMsisdns({
  inventoryGroupId,
  search,
  page,
  pageSize,
  ...look
}: Pick<MsisdnItem, 'color' | 'price'> & {
  inventoryGroupId: string;
  search: string;
  page: number;
  pageSize: number;
}) {
  // Too short a search is sent as no pattern: "5" asks for the unfiltered stock, "55" for numbers
  // matching it.
  const pattern = search.length >= MIN_SEARCH_LENGTH ? search : undefined;
  const answer = await requireAnswer(fetchMsisdnPage(inventoryGroupId, page, pageSize, pattern));
  return mapMsisdnPage(answer, look);
}

/** The free numbers of the stock. Both loads reject when they fail. */
export function useMsisdnInventory() {
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  return {
    /** The classes of numbers that a SIM can get, with the first numbers of the one shown first. */
    async initSimMsisdns(categoryId: string, lastSearchNumber: string): Promise<MsisdnSelection> {
      const loaded = await loadCategories(categoryId, isTvr4930Enabled).catch(() => undefined);
      // The first active class is shown, or else simply the first. A failed load and an empty list
      // of classes end in the same error.
      const first = loaded?.categories.find(({ active }) => active) ?? loaded?.categories[0];
      if (!loaded || !first) throw new Error('Invalid Categories');
      const { categories, interval, pageSize } = loaded;
      const response = await loadSimMsisdns({
        ...first,
        search: lastSearchNumber,
        page: 0,
        pageSize,
      }).catch(() => {
        throw new Error('Error fetching sim msisdns');
      });
      // The shown class is marked active even if it was only the fallback, and then moves to the
      // front. The sort is stable, so A, B, C with B active becomes B, A, C. It works on the
      // mapped copy, not on the loaded list.
      return {
        categories: categories
          .map((category) => (category === first ? { ...first, active: true } : category))
          .sort((one, other) => Number(other.active) - Number(one.active)),
        selectedCategoryId: first.groupId,
        defaultIntervalShowMsisdns: interval,
        defaultPageSize: pageSize,
        msisdnCategories: [openMsisdnList(first, lastSearchNumber, response)],
      };
    },
    loadSimMsisdns,
  };
}
