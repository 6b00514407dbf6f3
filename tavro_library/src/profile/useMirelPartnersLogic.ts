/*
 * Keeps the criteria by which partners are looked for and loads the matching ones a page at a
 * time. The criteria, turned into text, are the selection that is loaded: another reward type,
 * category or search text starts again at page 1, while fetchMoreItems adds the next page to those
 * already there. Typed text shows at once but becomes a criterion only after a pause, or earlier
 * when a filter is chosen.
 */
import { useRef, useState } from 'react';
import { getConfigs } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useDelayedAction } from '../foundation/timers/useDelayedAction';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  ALL_CATEGORIES,
  loadMirelPartners,
  mapMirelPartnerCategories,
  mapMirelPartnersList,
  type MirelPartner,
  type MirelPartnerCategory,
  type MirelPartnersCriteria,
  RewardTypeEnum,
} from './mirelPartners';

/**
 * What one load hands to the next, so that it knows which page follows and what to add it to.
 */
interface LoadedPages {
  /** The last of them. */
  page: number;
  /** How many there are. */
  pages: number;
  partners: MirelPartner[];
}

/**
 * Milliseconds without a new letter before the typed text is searched for.
 */
const TYPING_PAUSE = 1000;

/**
 * The criteria at the start. They are also compared as text with the current ones, which works
 * because changes are spread over the old object and so keep the order of its keys.
 */
const EVERYTHING: MirelPartnersCriteria = {
  rewardType: RewardTypeEnum.ALL,
  searchValue: '',
  categoryId: ALL_CATEGORIES,
};

/** The partners of the loyalty programme, searched, filtered and page by page. */
export function useMirelPartnersLogic({ onLoadingStart, onLoadingDone }: LoadingCallbacks) {
  const { translate } = getConfigs();
  const [categories, setCategories] = useState<MirelPartnerCategory[]>([]);
  const [searchValue, setSearchValue] = useState('');
  const [criteria, setCriteria] = useState(EVERYTHING);
  // Outlives a change of criteria and needs no drawing of its own, as only the load reads it.
  const areCategoriesKnown = useRef(false);
  const selection = JSON.stringify(criteria);

  const { result, status, isLoading, isLoadingMore, hasFailed, reload, loadMore } =
    useSelectionLoad(selection, async (previous?: LoadedPages) => {
      // No previous pages means page 1; after page 3 comes page 4.
      const page = (previous?.page ?? 0) + 1;
      const content = await loadMirelPartners(criteria, page);
      // They stay those of the first answer that was about everything.
      if (!areCategoriesKnown.current && selection === JSON.stringify(EVERYTHING)) {
        areCategoriesKnown.current = true;
        setCategories(mapMirelPartnerCategories(content, translate));
      }
      const partners = [...(previous?.partners ?? []), ...mapMirelPartnersList(content)];
      // Without a number of pages, 0 stands in: page 1 is not below 0, so nothing more is asked
      // for.
      return { page, pages: content.pages ?? 0, partners };
    });
  // A further page leaves the list on screen and doesn't set off the loading callbacks.
  const isListLoading = isLoading && !isLoadingMore;
  useLoadingCallbacks(isListLoading, { onLoadingStart, onLoadingDone });

  const { delayedAction: searchLater } = useDelayedAction({
    // Starts from the criteria at the time the pause ends, so a category chosen meanwhile isn't
    // undone.
    action: (text: string) => setCriteria((chosen) => ({ ...chosen, searchValue: text })),
    delayMs: TYPING_PAUSE,
  });
  /** Takes along what was typed just now. */
  const choose = (changes: Partial<MirelPartnersCriteria>) =>
    setCriteria((chosen) => ({ ...chosen, searchValue, ...changes }));

  // After a failed further page the earlier partners are hidden too, since trying again starts at
  // page 1.
  const partnersList = isListLoading || hasFailed ? [] : (result?.partners ?? []);
  return {
    categories,
    partnersList,
    searchValue,
    handleSearchValueChange: (text: string) => {
      setSearchValue(text);
      searchLater(text);
    },
    rewardTypeList: [
      { id: RewardTypeEnum.ALL, value: translate('mirel.page.partners.type.all') },
      { id: RewardTypeEnum.REDEEM, value: translate('mirel.page.partners.type.redeem') },
      { id: RewardTypeEnum.EARN, value: translate('mirel.page.partners.type.earn') },
    ],
    selectedRewardType: criteria.rewardType,
    setSelectedRewardType: (rewardType: RewardTypeEnum) => choose({ rewardType }),
    selectedCategoryId: criteria.categoryId,
    handleSelectCategory: (categoryId: string) => choose({ categoryId }),
    fetchMoreItems: () => {
      // The list may tell of its end at any time; while something loads, after a failure or on the
      // last page (12 of 12) that has no effect.
      if (!isLoading && !hasFailed && result && result.page < result.pages) loadMore();
    },
    hasError: hasFailed,
    /** From the first page on: one further down would stand there alone. */
    onTryAgain: reload,
    isFetchingNextPage: isLoadingMore,
    isListEmpty: status === RequestStatusEnum.Success && partnersList.length === 0,
  };
}
