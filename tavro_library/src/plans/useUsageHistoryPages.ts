import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import type { HistoryDates } from './historyDates';
import type { AppliedHistoryFilter } from './historyFilters';
import { buildUsagePath, type LoadedUsage, loadUsageRecords } from './usageHistoryCalls';

interface UsagePages {
  translator: Translate;
  language: string;
  filtersDates: HistoryDates;
  selectedFilters: readonly AppliedHistoryFilter[];
}

/** The records of the selected account or line, loaded page by page. */
export function useUsageHistoryPages({
  translator,
  language,
  filtersDates: dates,
  selectedFilters: filters,
}: UsagePages) {
  const { session } = useSession();
  const { isTvr802Enabled, isTvr8962Enabled } = useFeatureTogglesContext();
  const query = { session, language, dates, filters };
  const { result, status, isLoading, isLoadingMore, reload, loadMore } = useSelectionLoad(
    buildUsagePath({ ...query, isDetail: true }),
    (previous?: LoadedUsage) =>
      loadUsageRecords(query, { translator, isTvr802Enabled, isTvr8962Enabled }, previous),
  );
  const { days = [], isComplete = false } = result ?? {};
  return {
    detailed: days,
    detailedStatus: status,
    detailedLimitReached: isComplete,
    isLoadingMoreItems: isLoadingMore,
    /** The next page, or all from the beginning. */
    getDetailedData(isReset = false) {
      if (isReset) reload();
      else if (!isLoading && !isComplete) (result ? loadMore : reload)();
    },
  };
}
