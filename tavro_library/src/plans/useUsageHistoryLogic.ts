import { useEffect, useEffectEvent, useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useSession } from '../foundation/session/sessionContext';
import { getDefaultHistoryDates } from './historyDates';
import { markHistoryFilters } from './historyFilters';
import { getHistoryRequests } from './historyRequests';
import { loadUsageFilters } from './usageHistoryCalls';
import { getFilterFields, type HistorySelection, useHistoryFilter } from './useHistoryFilter';
import { useUsageHistoryPages } from './useUsageHistoryPages';
import { useUsageHistoryTotalQuery } from './useUsageHistoryTotalQuery';

const SCREENFUL = 10;

/** What the selected account or line has used, with its totals and all that narrows it down. */
export function useUsageHistoryLogic({
  translator,
  language,
}: {
  translator: Translate;
  language: string;
}) {
  const { session } = useSession();
  const { id: selectedId } = session.selectedAccountOrSubscription;
  const [applied, setApplied] = useState<HistorySelection & { selectedId: string }>(() => ({
    dates: getDefaultHistoryDates(),
    filters: [],
    selectedId,
  }));
  // Another line has used other things, in the same days.
  if (applied.selectedId !== selectedId) setApplied({ ...applied, filters: [], selectedId });

  const filter = useHistoryFilter({
    language,
    translator,
    appliedDates: applied.dates,
    appliedFilters: applied.filters,
    applyFiltersCallback: (selection) => setApplied({ ...selection, selectedId }),
    getFiltersData: (dates) => loadUsageFilters({ session, language, dates }, translator),
  });
  const appliedGroups = markHistoryFilters(filter.filters, applied.filters);
  const hasChosenTypes = appliedGroups[0]?.value.some(({ isSelected }) => isSelected);
  const totals = useUsageHistoryTotalQuery({
    language,
    filtersDates: applied.dates,
    filters: hasChosenTypes ? appliedGroups : [],
  });
  const pages = useUsageHistoryPages({
    translator,
    language,
    filtersDates: applied.dates,
    selectedFilters: applied.filters,
  });

  const { selected } = totals;
  /** The days on which something of the selected kind was used. */
  const detailed = pages.detailed
    .map(({ dateLabel, items }) => ({
      id: dateLabel,
      sectionLabel: dateLabel,
      data: items.filter(({ type }) => !selected || type === selected),
    }))
    .filter(({ data }) => data.length > 0);
  const { isLoading, hasError } = getHistoryRequests({
    total: totals.totalStatus,
    detailed: pages.detailedStatus,
    filters: filter.status,
  });

  // A page brings records of all kinds, and may have none of the selected one: the next is asked for
  // until there is a screenful, or what the list wanted more of.
  const shownRecords = detailed.reduce((sum, { data }) => sum + data.length, 0);
  const [demand, setDemand] = useState<{
    applied?: HistorySelection;
    selected?: string;
    records: number;
  }>();
  const isDemandOpen = demand?.applied === applied && demand?.selected === selected;
  const isShort = shownRecords < (isDemandOpen ? demand.records : SCREENFUL);
  const canGoOn = !isLoading.detailed && !hasError.detailed && !pages.detailedLimitReached;
  const goOn = useEffectEvent(() => pages.getDetailedData());
  useEffect(() => {
    if (isShort && canGoOn) goOn();
  }, [isShort, canGoOn]);

  return {
    total: totals.total,
    totalSelected: selected,
    setTotalSelected: totals.setSelected,

    detailed,
    detailedLimitReached: pages.detailedLimitReached,
    isLoadingMoreItems: pages.isLoadingMoreItems,
    onGetMore() {
      setDemand({ applied, selected, records: shownRecords + 1 });
      pages.getDetailedData();
    },

    ...getFilterFields(filter),
    /** Loads anew also when nothing was changed: lists are refreshed by it. */
    onApplyFilters(isDates: boolean) {
      filter.onApplyFilters(isDates);
      totals.getTotalData();
      pages.getDetailedData(true);
    },

    isLoading,
    hasError,
    /** Tries again what failed. */
    reload() {
      if (hasError.total) totals.getTotalData();
      if (hasError.detailed) pages.getDetailedData();
      if (hasError.filters) filter.reload();
    },
  };
}
