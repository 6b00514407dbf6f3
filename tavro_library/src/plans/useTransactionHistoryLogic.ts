/*
 * Joins the applied days and filters, the loaded payments and the filter controls into one object
 * for the history screen. The applied selection is the shared state: the filter hook sets it
 * through a callback, and the queries read it to decide what to load. Totals are narrowed by their
 * request, the rows here after loading. The three load states are merged into the loading and
 * error flags that reloadData goes by.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useSession } from '../foundation/session/sessionContext';
import { getDefaultHistoryDates } from './historyDates';
import { getHistoryRequests } from './historyRequests';
import { loadTransactionFilters } from './transactionCalls';
import { buildTransactionFiltersPath } from './transactionPaths';
import { filterTransactions } from './transactions';
import { getFilterFields, type HistorySelection, useHistoryFilter } from './useHistoryFilter';
import { useTransactionHistoryQueries } from './useTransactionHistoryQueries';

/** What the account has paid and was paid, with its totals and all that narrows it down. */
export function useTransactionHistoryLogic({
  translator,
  language,
}: {
  translator: Translate;
  language: string;
}) {
  const { session } = useSession();
  // Holds what was applied, not what is being chosen. The initialiser is a function, so the
  // default days are worked out once, on the first render, and do not shift while the screen is
  // open.
  const [applied, setApplied] = useState<HistorySelection>(() => ({
    dates: getDefaultHistoryDates(),
    filters: [],
  }));
  const filter = useHistoryFilter({
    language,
    translator,
    appliedDates: applied.dates,
    appliedFilters: applied.filters,
    applyFiltersCallback: setApplied,
    // Takes the days as an argument, so the filter hook decides which days the filters on offer
    // belong to.
    getFiltersData: (dates) =>
      loadTransactionFilters(buildTransactionFiltersPath(session, dates), translator),
  });
  const queries = useTransactionHistoryQueries({
    translator,
    language,
    filtersDates: applied.dates,
    filters: applied.filters,
  });
  const { isLoading, hasError } = getHistoryRequests({
    total: queries.totalStatus,
    detailed: queries.detailedStatus,
    filters: filter.status,
  });

  // The list path holds no filters, so the rows have to be narrowed here to agree with the totals.
  return {
    total: queries.total,
    detailed: filterTransactions(queries.detailed, applied.filters),
    fetchPaymentDetail: queries.fetchPaymentDetail,
    ...getFilterFields(filter),
    /** Loads anew also when nothing was changed: lists are refreshed by it. */
    onApplyFilters(isDates: boolean) {
      filter.onApplyFilters(isDates);
      queries.getTotalData();
      queries.getDetailedData();
    },
    isLoading,
    hasError,
    /** Tries again what failed. */
    reloadData() {
      // Each part is checked by itself, so what has loaded well stays and is not asked for again.
      if (hasError.total) queries.getTotalData();
      if (hasError.detailed) queries.getDetailedData();
      if (hasError.filters) filter.reload();
    },
  };
}
