/*
 * Loads the loyalty transactions of the signed-in number and groups them by day for a page. The
 * filters live in local state and are applied to the loaded list at each render, so changing one
 * regroups without a request.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  groupMirelTransactions,
  loadMirelTransactions,
  mirelHistoryDefaulFilter,
  type MirelHistoryFilters,
} from './mirelTransactions';

export interface MirelHistoryOptions extends LoadingCallbacks {
  translator: Translate;
  language: string;
}

/** The loyalty points that were earned and spent, day by day. */
export function useMirelHistoryLogic({
  translator,
  language,
  onLoadingStart,
  onLoadingDone,
}: MirelHistoryOptions) {
  const { msisdn } = useSession().session;
  const [filters, setFilters] = useState(mirelHistoryDefaulFilter);
  // The key is the number alone, and an empty one becomes undefined.
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(msisdn || undefined, () =>
    loadMirelTransactions(msisdn, language),
  );
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  // The list is empty during a load and after a failure, so older transactions don't show beside
  // either.
  const loaded = isLoading || hasFailed ? [] : (result ?? []);
  return {
    transactions: groupMirelTransactions(loaded, filters, translator),
    filters,
    // Ties the type of the value to the chosen filter, and keeps the other filter as it is.
    updateFilters: <Variant extends `${keyof MirelHistoryFilters}`>(
      variant: Variant,
      value: MirelHistoryFilters[Variant],
    ) => setFilters((chosen) => ({ ...chosen, [variant]: value })),
    hasLoadError: hasFailed,
    onTryAgain: reload,
  };
}
