import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useSession } from '../foundation/session/sessionContext';
import { findCurrentLines } from '../foundation/session/useCurrentLines';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  AccountPlansErrorEnum,
  loadAccountPlans,
  type LoadedPlans,
  NO_PLANS,
} from './loadAccountPlans';
import { useAfterPlanChanges } from '../foundation/holders/planChanges';
import { getPlansSelection, takeEarlyPlans } from './preloadAccountPlans';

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
  const [inSight, setInSight] = useState<{ selection?: string; loaded: LoadedPlans }>();
  // What is looked at next has nothing in sight yet, even when it is the same again later.
  if (inSight && inSight.selection !== selection) setInSight(undefined);
  const context = { session, flags, language, translator };
  /** Plans that are in sight change all at once, and only for whole ones. */
  const loadWhole = async (shown: LoadedPlans) => {
    const loaded = await loadAccountPlans(context, () => {}).catch(() => undefined);
    const isWhole = loaded?.errors.length === 0 && loaded.areOrdersKnown;
    return isWhole ? loaded : { ...shown, areOrdersKnown: false };
  };
  const { result, hasFailed, ...load } = useSelectionLoad<LoadedPlans>(
    selection,
    (_previous, show) =>
      takeEarlyPlans(selection, show) ??
      (inSight ? loadWhole(inSight.loaded) : loadAccountPlans(context, show)),
  );
  const isLoading = load.isLoading && !inSight;
  const refresh = () => {
    // A load under way may have asked too early, but the user waits for it.
    if (isLoading || hasFailed || !result) return;
    setInSight({ selection, loaded: result });
    load.reload();
  };
  const { plans, addons, errors, areDetailsLoading, areOrdersKnown } = result ?? NO_PLANS;
  const isChangeOpen = plans.some(({ actions }) => actions.some(({ isPending }) => isPending));
  useAfterPlanChanges(refresh, isChangeOpen || !areOrdersKnown);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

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
      setInSight(undefined);
      load.reload();
      void findCurrentLines();
    },
  };
}
