import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { getDefaultHistoryDates } from './historyDates';
import { markHistoryFilters } from './historyFilters';
import { loadUsageFilters } from './usageHistoryCalls';
import { type HistorySelection, useHistoryFilter } from './useHistoryFilter';
import { useUsageHistoryPages } from './useUsageHistoryPages';
import { useUsageHistoryTotalQuery } from './useUsageHistoryTotalQuery';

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
  const statuses = {
    total: totals.totalStatus,
    detailed: pages.detailedStatus,
    filters: filter.status,
  };
  const compareStatuses = (status: RequestStatusEnum) => ({
    total: statuses.total === status,
    detailed: statuses.detailed === status,
    filters: statuses.filters === status,
  });
  const hasError = compareStatuses(RequestStatusEnum.Error);

  return {
    total: totals.total,
    totalSelected: selected,
    setTotalSelected: totals.setSelected,

    /** The days on which something of the selected kind was used. */
    detailed: pages.detailed
      .map(({ dateLabel, items }) => ({
        id: dateLabel,
        sectionLabel: dateLabel,
        data: items.filter(({ type }) => !selected || type === selected),
      }))
      .filter(({ data }) => data.length > 0),
    detailedLimitReached: pages.detailedLimitReached,
    isLoadingMoreItems: pages.isLoadingMoreItems,
    onGetMore: () => pages.getDetailedData(),

    filters: filter.filters,
    filtersDates: filter.dates,
    filtersDatePills: filter.datePills,
    isFiltersVisible: filter.isVisible,
    setFiltersVisible: filter.setVisible,
    onSetDates: filter.onSetDates,
    onSelectFilter: filter.onSelectFilter,
    onCleanFilters: filter.onCleanFilters,
    /** Loads anew also when nothing was changed: lists are refreshed by it. */
    onApplyFilters(isDates: boolean) {
      filter.onApplyFilters(isDates);
      totals.getTotalData();
      pages.getDetailedData(true);
    },

    isLoading: compareStatuses(RequestStatusEnum.InProgress),
    hasError,
    /** Tries again what failed. */
    reload() {
      if (hasError.total) totals.getTotalData();
      if (hasError.detailed) pages.getDetailedData();
      if (hasError.filters) filter.reload();
    },
  };
}
