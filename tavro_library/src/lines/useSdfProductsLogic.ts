/*
 * Loads the special offers of the selected line and turns them into entries that a screen can
 * show. The selected number is read from the session and given to the shared loading hook, which
 * runs the request. The answer is checked, mapped and translated within that load, so the finished
 * texts are part of its result.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { hasId, isListOf, isRecord, orNoContent } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { SdfProductStatusEnum } from '../foundation/values/plans';

interface SdfSubscription {
  status?: string;
  productOffering: { id: string };
}

/** A special offer that a line has, or had. */
export interface SdfProduct {
  id: string;
  name: string;
  status: SdfProductStatusEnum;
  statusLabel: string;
}

const ACTIVE_STATE = '1020';

const STATUS_LABELS: Record<SdfProductStatusEnum, string> = {
  [SdfProductStatusEnum.ACTIVE]: 'reVidadPage.sdf.status.active',
  [SdfProductStatusEnum.INACTIVE]: 'reVidadPage.sdf.status.inactive',
};

export const mapSdfProducts = (
  subscriptions: readonly SdfSubscription[],
  translate: Translate,
): SdfProduct[] =>
  subscriptions.map(({ status: state, productOffering: { id } }) => {
    // Any state but the active one, a missing one included, counts as inactive. An offer is
    // therefore listed even if its state is not known here.
    const status =
      state === ACTIVE_STATE ? SdfProductStatusEnum.ACTIVE : SdfProductStatusEnum.INACTIVE;
    // The texts know the offers by their ids.
    return { id, name: translate(id), status, statusLabel: translate(STATUS_LABELS[status]) };
  });

/**
 * The check asks only for an offering with an id, which is why the status is optional in the type.
 * An answer without content is accepted too and becomes an empty list in the hook.
 */
const fetchSdfSubscriptions = (phoneNumber: string) =>
  httpGet<SdfSubscription[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.Account,
      path: 'accounts/products',
      query: buildQuery({ type: 'sdfSubscription', phoneNumber }),
    }),
    { answer: orNoContent(isListOf(isRecord({ productOffering: hasId }))) },
  );

/** The special offers of the selected line. The account itself has none. */
export function useSdfProductsLogic({ translator }: { translator: Translate }) {
  const { session } = useSession();
  const msisdn = findSelectedNumber(session);
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(msisdn, async () =>
    mapSdfProducts((await requireAnswer(fetchSdfSubscriptions(msisdn ?? ''))) ?? [], translator),
  );
  // A failure hides whatever result is still held, so old offers do not stand beside an error.
  return {
    sdfProducts: (!hasFailed && result) || [],
    isLoading,
    hasError: hasFailed,
    reload,
  };
}
