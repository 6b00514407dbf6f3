/*
 * Loads what happened to plans within a range of dates, joins the events with catalogue content
 * and returns the outcome together with the fields of its filter. The applied dates are state of
 * this hook; the filter receives them and replaces them through `setApplied`. Account, number,
 * language and dates form the key of the load, while `reload` serves when that key stays the same.
 */
import { useState } from 'react';
import { fetchCatalogueProducts } from '../catalogue/contentCalls';
import { fetchAccountOffers } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { appendDateRangeQuery } from '../foundation/helpers/serverDates';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { getDefaultHistoryDates } from './historyDates';
import { mapPlansHistory } from './plansHistory';
import { getFilterFields, type HistorySelection, useHistoryFilter } from './useHistoryFilter';

/** What became of the plans and add-ons of the selected account or line, day by day. */
export function usePlansHistoryLogic({
  translator,
  language,
  ...callbacks
}: LoadingCallbacks & { translator: Translate; language: string }) {
  const { session } = useSession();
  const { accountId, requestsToken } = session;
  const [{ dates }, setApplied] = useState<HistorySelection>(() => ({
    dates: getDefaultHistoryDates(),
    filters: [],
  }));
  const filter = useHistoryFilter({
    language,
    translator,
    appliedDates: dates,
    applyFiltersCallback: setApplied,
  });

  const phoneNumber = findSelectedNumber(session);
  const load = async () => {
    if (!requestsToken.token) raise(ErrorCodeEnum.MANDATORY_DATA);
    const answer = await requireAnswer(fetchAccountOffers(accountId, dates, language, phoneNumber));
    // An empty answer counts as no events, not as a failure.
    const events = answer ? answer.relatedEntity : [];
    // Several events can concern one offer, so ids A, B, A are asked for as A, B.
    const ids = [...new Set(events.map(({ id }) => id))];
    // Without ids the catalogue isn't asked. When it is asked and fails, the whole load fails,
    // even though the events were found.
    const contents = ids.length > 0 ? await requireAnswer(fetchCatalogueProducts(ids)) : [];
    return mapPlansHistory(events, contents, translator, language);
  };
  // Whatever changes the answer belongs in this key; a value left out could change without a new
  // load.
  const selection = appendDateRangeQuery(`${accountId}/${phoneNumber}/${language}`, dates);
  const { result, hasFailed, isLoading, reload } = useSelectionLoad(selection, load);
  useLoadingCallbacks(isLoading, callbacks);

  // After a failure `data` is withheld, so it is never given together with `hasError`.
  return {
    data: hasFailed ? undefined : result,
    hasError: hasFailed,
    reload,
    ...getFilterFields(filter),
    /** Loads anew also when nothing was changed. */
    onApplyFilters(isDates: boolean) {
      filter.onApplyFilters(isDates);
      reload();
    },
  };
}
