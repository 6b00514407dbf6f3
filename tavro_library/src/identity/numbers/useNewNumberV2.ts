/*
 * Offers the number stock to the second checkout, loads it when the related category is known and
 * delays searches while the buyer types. The text is stored at once, the search follows after the
 * pause, and the searching flag spans both.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useDelayedAction } from '../../foundation/timers/useDelayedAction';
import { CAPPED_CATEGORY, type MsisdnItem, type NumberCategoryTab } from './msisdnSelection';
import { useNumberStock } from './useNumberStock';

/** The choice of a new number, in the second checkout: it searches once the typing pauses. */
export function useNewNumberV2({
  relatedCategoryId,
  ...callbacks
}: LoadingCallbacks & { relatedCategoryId: string }) {
  const stock = useNumberStock({ isCapped: ({ groupId }) => groupId === CAPPED_CATEGORY });
  const [isSearchingValues, setIsSearchingValues] = useState(false);
  const [selected, setSelected] = useState<{ item: MsisdnItem; category?: NumberCategoryTab }>();
  const { selection, categoryStatus } = stock;
  const activeCategory = selection.categories.find(
    ({ groupId }) => groupId === selection.selectedCategoryId,
  );

  // Calls the latest load without making it a dependency, so the effect runs again only for
  // another category id. An empty id is ignored by load.
  const load = useEffectEvent(stock.load);
  useEffect(() => void load(relatedCategoryId), [relatedCategoryId]);
  useLoadingCallbacks(categoryStatus === RequestStatusEnum.InProgress, callbacks);

  // A failed search ends normally too, since the stock keeps failures in its status. The flag is
  // therefore cleared in that case as well.
  const { delayedAction: searchLater } = useDelayedAction({
    action: (text: string) =>
      void stock.search(text).then(() => {
        // Another search may have begun.
        if (stock.getSearchText() === text) setIsSearchingValues(false);
      }),
  });

  return {
    searchValue: stock.searchText,
    isSearchingValues,
    selectedNumber: selected?.item,
    /** The class that the number was picked from, whichever is shown by now. */
    selectedNumberCategory: selected?.category,
    // Stores the class together with the number, so switching classes later doesn't change it.
    // Calling this without an item clears the choice.
    setSelectedNumber: (item?: MsisdnItem) =>
      setSelected(item && { item, category: activeCategory }),
    msisdnSelection: selection,
    activeCategory,
    selectedMsisdnItemsCategory: stock.list,
    isLoadingMsisdnList: stock.isLoadingNumbers,
    hasMsisdnError: stock.hasNumbersFailed,
    hasCategoryError: categoryStatus === RequestStatusEnum.Error,
    refreshNumbers: stock.showMore,
    onSelectNewCategory: stock.selectCategory,
    // The id is needed because the classes themselves may have failed, and then the first load is
    // repeated.
    onTryAgain: () => stock.tryAgain(relatedCategoryId),

    handleNumberSearchChange(text: string) {
      stock.setSearchText(text);
      // Set before the delay starts, so the pause already counts as searching.
      setIsSearchingValues(true);
      searchLater(text);
    },
  };
}
