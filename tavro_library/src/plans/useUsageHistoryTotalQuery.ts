import { useState } from 'react';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { getDefaultHistoryDates, type HistoryDates } from './historyDates';
import type { HistoryFilterGroup } from './historyFilters';
import { buildUsagePath, loadUsageTotals } from './usageHistoryCalls';
import { selectUsageTotals, type UsageTotal } from './usageTotals';

export interface UsageTotalQuery {
  language: string;
  /** The last week, counted anew with every load, when there are none. */
  filtersDates?: HistoryDates;
  /** Leaves out what isn't marked in the first group. */
  filters?: readonly HistoryFilterGroup[];
}

/** What the selected account or line has used, in one total for each kind. */
export function useUsageHistoryTotalQuery({ language, filtersDates, filters }: UsageTotalQuery) {
  const { session } = useSession();
  const { result, status, isLoading, reload } = useSelectionLoad(
    buildUsagePath({ session, language, dates: filtersDates }),
    () => loadUsageTotals({ session, language, dates: filtersDates ?? getDefaultHistoryDates() }),
  );
  const total = selectUsageTotals(result ?? [], filters);

  // A choice among older totals doesn't hold for the new ones.
  const [choice, setChoice] = useState<{ type: string; among?: UsageTotal[] }>();
  const chosenType = choice?.among === result ? choice?.type : undefined;
  return {
    total,
    totalStatus: status,
    /** Once more, unless that is being done already. */
    getTotalData: () => {
      if (!isLoading) reload();
    },
    /** The first kind, until another one is chosen. */
    selected: (total.find(({ type }) => type === chosenType) ?? total[0])?.type,
    setSelected: (type: string) => setChoice({ type, among: result }),
  };
}
