import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { AccountPlansErrorEnum, loadAccountPlans, type LoadedPlans } from './loadAccountPlans';
import { getPlansSelection, takeEarlyPlans } from './preloadAccountPlans';

const NOTHING: LoadedPlans = { plans: [], addons: [], errors: [], areDetailsLoading: false };

interface ReVidadOptions extends LoadingCallbacks {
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
  const { result, isLoading, hasFailed, reload } = useSelectionLoad<LoadedPlans>(
    selection,
    (_previous, show) =>
      takeEarlyPlans(selection, show) ??
      loadAccountPlans({ session, flags, language, translator }, show),
  );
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
    reload,
  };
}
