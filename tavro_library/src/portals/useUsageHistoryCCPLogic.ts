/*
 * Builds the pages of a usage history for agents. `loadPage` turns the session, language and dates
 * into a path, adds the page to it, and fetches the records. It then looks up the catalogue
 * products these records refer to and hands both to the row mapping, so a page is complete only
 * after the second request.
 */
import { findCatalogueProducts } from '../catalogue/contentCalls';
import { fetchAccount } from '../foundation/calls/account';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { getLastWeekRange } from '../foundation/helpers/histories';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { orNoContent } from '../foundation/requests/answers';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { buildUsagePath, isListOfUsage } from '../plans/usageHistoryCalls';
import { collectRelatedOfferIds, type ServerUsageRecord } from '../plans/usageRecords';
import { mapCareUsageHistoryRows } from './careUsageHistory';
import { requirePage, toQueryDates, usePagedHistory } from './usePagedHistory';

/** What the selected line has used, or the whole account, for agents. */
export function useUsageHistoryCCPLogic({
  language,
  ...callbacks
}: LoadingCallbacks & { language: string }) {
  const { session } = useSession();
  const { isTvr8962Enabled } = useFeatureTogglesContext();
  // Account and number together own the paged state, so a change of either one makes it another
  // history.
  const { rows, paging } = usePagedHistory({
    ...callbacks,
    owner: `${session.accountId}/${findSelectedNumber(session) ?? ''}`,
    getDefaultDates: getLastWeekRange,
    loadPage: async (dates, page) => {
      const path = buildUsagePath({
        session,
        language,
        isDetail: true,
        dates: toQueryDates(dates),
      });
      // The further parameters are joined with "&", which relies on `buildUsagePath` returning a
      // path that already has a query.
      const { entries, readCount } = await requirePage(
        fetchAccount<ServerUsageRecord[] | undefined>(
          `${path}&${buildQuery({ page, sourceSystem: 'CustomerCare' })}`,
          orNoContent(isListOfUsage),
        ),
      );
      // The page count is rounded up, as a part-filled page is still a page: 45 records with 20
      // returned give 2.25, so 3. A returned count of 0 is replaced by 1 to keep the division
      // finite.
      return {
        rows: mapCareUsageHistoryRows(entries, {
          translate: getConfigs().translate,
          language,
          contents: await findCatalogueProducts(collectRelatedOfferIds(entries)),
          isTvr8962Enabled,
        }),
        pageCount: Math.ceil(readCount('x-total-records') / (readCount('x-returned-count') || 1)),
      };
    },
  });
  return { usageHistoryPageData: rows, ...paging };
}
