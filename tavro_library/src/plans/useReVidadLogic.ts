import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { useSession } from '../foundation/session/sessionContext';
import { findCurrentLines } from '../foundation/session/useCurrentLines';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { AccountPlansErrorEnum, loadAccountPlans, type LoadedPlans } from './loadAccountPlans';
import { useAfterPlanChanges } from '../foundation/holders/planChanges';
import { getPlansSelection, takeEarlyPlans } from './preloadAccountPlans';

const NOTHING: LoadedPlans = { plans: [], addons: [], errors: [], areDetailsLoading: false };

export interface ReVidadOptions extends LoadingCallbacks {
  language: string;
  translator: Translate;
}

/** The plans and add-ons of the account or the line that the user looks at. */
export function useReVidadLogic({
  language,
  translator,
  onLoadingStart,
  onLoadingDone,
}: ReVidadOptions) {
  const { session } = useSession();
  const flags = useFeatureTogglesContext();
  const selection = getPlansSelection(session);
  const [refreshedSelection, setRefreshedSelection] = useState<string>();
  // What is looked at next has nothing in sight yet, even when it is the same again later.
  if (refreshedSelection !== undefined && refreshedSelection !== selection)
    setRefreshedSelection(undefined);
  const isRefreshing = refreshedSelection !== undefined;
  const context = { session, flags, language, translator };
  /** Plans that are in sight change all at once, and only for whole ones. */
  const loadWhole = async () => {
    const loaded = await loadAccountPlans(context, () => {});
    return loaded.errors.length > 0 ? raise() : loaded;
  };
  const load = useSelectionLoad<LoadedPlans>(
    selection,
    (_previous, show) =>
      takeEarlyPlans(selection, show) ??
      (isRefreshing ? loadWhole() : loadAccountPlans(context, show)),
  );
  const { result } = load;
  const staysInSight = isRefreshing && result !== undefined;
  const isLoading = load.isLoading && !staysInSight;
  const hasFailed = load.hasFailed && !staysInSight;
  const refresh = () => {
    // A load under way may have asked too early, but the user waits for it.
    if (isLoading || hasFailed) return;
    setRefreshedSelection(selection);
    load.reload();
  };
  useAfterPlanChanges(refresh);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  const { plans, addons, errors, areDetailsLoading } = result ?? NOTHING;
  const hasError = (error: AccountPlansErrorEnum) =>
    !isLoading && !hasFailed && errors.includes(error);
  const hasUsageError = hasError(AccountPlansErrorEnum.USAGE_ERROR);
  const hasUsageBySubError = hasError(AccountPlansErrorEnum.USAGE_BY_SUB_ERROR);
  return {
    plans,
    /** What sharing orders are looked up by. */
    productOffersArray: plans.map(({ id, name }) => ({ productOfferId: name, instanceId: id })),
    addons,
    /** Known before the callbacks tell, from the first drawing on: no plans yet, not none. */
    isLoading,
    /** The plans are there, but not yet what the catalogue says of them. */
    areDetailsLoading,
    error: {
      hasPlansError: hasFailed,
      hasUsageError,
      hasDetailsError: hasError(AccountPlansErrorEnum.DETAILS_ERROR),
      hasAddonsError: hasUsageError || hasUsageBySubError,
      hasUsageBySubError,
    },
    /** Leaves the plans in sight until there are newer ones. */
    refresh,
    reload: () => {
      setRefreshedSelection(undefined);
      load.reload();
      void findCurrentLines();
    },
  };
}
