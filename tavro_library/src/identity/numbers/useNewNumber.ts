/*
 * Offers the number stock to the first checkout and decides for each typed text whether to search.
 * Paging, classes and retries are passed through to the stock, and only the picked number is held
 * here.
 */
import { useState } from 'react';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { MIN_SEARCH_LENGTH } from './useMsisdnInventory';
import { useNumberStock } from './useNumberStock';

/**
 * Compared with the inventory group of a class, not with its groupId.
 */
const CAPPED_GROUP = 'C class';

/** The choice of a new number, in the first checkout: it searches with each digit from the second. */
export function useNewNumber(callbacks: LoadingCallbacks) {
  const stock = useNumberStock({
    isCapped: ({ inventoryGroupId }) => inventoryGroupId === CAPPED_GROUP,
  });
  const [selectedNumber, setSelectedNumber] = useState('');
  const { selection, categoryStatus, isLoadingNumbers } = stock;
  useLoadingCallbacks(
    categoryStatus === RequestStatusEnum.InProgress || isLoadingNumbers,
    callbacks,
  );

  return {
    numberSearch: stock.searchText,
    minLengthToSearch: MIN_SEARCH_LENGTH,
    selectedNumber,
    setSelectedNumber,
    msisdnSelection: selection,
    hasMsisdnError: stock.hasNumbersFailed,
    hasCategoryError: categoryStatus === RequestStatusEnum.Error,
    isLoadingMore: stock.isLoadingMore,
    getMsisdnCategoryActive: () => stock.list,
    initNewNumberComp: (categoryId?: string, force?: boolean) =>
      void stock.load(categoryId ?? '', force),
    refreshNumbers: stock.showMore,
    categorySelection: stock.selectCategory,
    onTryAgain: stock.tryAgain,

    setNumberSearch(text: string) {
      // The old length has to be read before the new text is stored. Going from "5" to "55"
      // searches, and so does going back to "5", which brings the unfiltered numbers again. From
      // "" to "5" nothing is asked, as both are unfiltered.
      const { length } = stock.getSearchText();
      stock.setSearchText(text);
      const isSearch = text.length >= MIN_SEARCH_LENGTH;
      if (isSearch ? text.length !== length : length >= MIN_SEARCH_LENGTH) void stock.search(text);
    },
  };
}
