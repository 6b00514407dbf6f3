/*
 * Loads the payment list and the totals of the session's account as two separate loads, and
 * fetches the contents of a basket when asked. Each load has its own status and reload, so one can
 * fail or be repeated without the other. Basket contents are kept apart from the list and joined
 * to its rows on each render, which lets them outlive a reload of the list.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { raise } from '../foundation/requests/raise';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import type { HistoryDates } from './historyDates';
import type { AppliedHistoryFilter } from './historyFilters';
import { loadTransactions, loadTransactionTotals } from './transactionCalls';
import { fetchTransactionDetailRows, type TransactionDetailRow } from './transactionDetails';
import { buildTransactionListPath, buildTransactionTotalsPath } from './transactionPaths';

interface TransactionQueries {
  translator: Translate;
  language: string;
  filtersDates: HistoryDates;
  /** Narrow the totals. */
  filters: readonly AppliedHistoryFilter[];
}

/** The payments of the account, what they add up to, and what each of them was for. */
export function useTransactionHistoryQueries({
  translator,
  language,
  filtersDates: dates,
  filters,
}: TransactionQueries) {
  const { session } = useSession();
  const listPath = buildTransactionListPath(session, dates);
  const totalsPath = buildTransactionTotalsPath(session, dates, filters);
  // Part of the load keys only, not of the requests. Texts are translated while loading, so
  // another language needs a new load even when the path is the same.
  const owner = `${session.accountId}/${language}/`;
  const list = useSelectionLoad(owner + listPath, () => loadTransactions(listPath, translator));
  const totals = useSelectionLoad(owner + totalsPath, () =>
    loadTransactionTotals(totalsPath, translator),
  );

  // By basket, since one basket can be paid by two means.
  const [contents, setContents] = useState<Record<string, TransactionDetailRow[]>>({});
  // After a failure the total is empty, even if an earlier result is still held.
  return {
    total: totals.hasFailed ? [] : (totals.result ?? []),
    totalStatus: totals.status,
    getTotalData: totals.reload,

    detailed: (list.hasFailed ? [] : (list.result ?? [])).map(({ date, elements }) => ({
      date,
      elements: elements.map((element) => ({ ...element, content: contents[element.id] })),
    })),
    detailedStatus: list.status,
    getDetailedData: list.reload,

    /** Rejects when it can't be told what the basket held. */
    async fetchPaymentDetail(id: string) {
      // Only baskets in the loaded list can be asked for; before the list is there, each id is
      // turned down.
      const isKnown = list.result?.some(({ elements }) => elements.some((each) => each.id === id));
      if (!id || !isKnown) {
        console.warn('Id invalid');
        return raise();
      }
      // An empty array is truthy, so a basket without rows is not asked for twice either.
      if (contents[id]) return;
      const rows = await fetchTransactionDetailRows(id, session, language, translator);
      // Builds on the previous state, so that two baskets fetched at the same time both stay. A
      // failed fetch never gets here and can be tried again.
      setContents((previous) => ({ ...previous, [id]: rows }));
    },
  };
}
