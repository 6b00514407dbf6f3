/*
 * Loads the stored addresses on first use and hands them to onLoaded as well as returning them. A
 * visitor who can't have any gets an empty list without a request. The returned
 * fetchSavedAddresses runs the same load again.
 */
import { fetchContactAddresses, type SavedAddress } from '../foundation/calls/customerManagement';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSession } from '../foundation/session/sessionContext';
import { useFirstLoad } from '../foundation/useFirstLoad';
import { useRequest } from '../foundation/useRequest';

/**
 * One shared array, so the list keeps its identity between renders while there is no result.
 */
const NONE: SavedAddress[] = [];

/** The addresses that the customer has stored; who isn't signed in has none. */
export function useSavedAddresses({
  isWanted = true,
  onLoaded,
}: {
  isWanted?: boolean;
  /** Only called when there are some. */
  onLoaded: (addresses: SavedAddress[]) => void;
}) {
  const { isUserAuthenticated, SSOId: ssoid } = useSession().session;
  const { isTvr6179Enabled } = useFeatureTogglesContext();
  const canHaveSome = isWanted && isUserAuthenticated;
  // Starting with a result makes the status a success at once for a guest, so a screen doesn't
  // wait for a load that won't happen.
  const { result, status, run } = useRequest<SavedAddress[]>(canHaveSome ? undefined : NONE);

  const fetchSavedAddresses = async () => {
    if (!canHaveSome) return;
    const preferred = isTvr6179Enabled ? 'true' : undefined;
    await run(
      async () =>
        (await requireAnswer(fetchContactAddresses({ ssoid, preferred }))).contactMedium ?? [],
      (addresses) => {
        // An empty answer is still a success and ends up in savedAddresses, but leaves the
        // caller's state untouched.
        if (addresses?.length) onLoaded(addresses);
      },
    );
  };
  useFirstLoad(fetchSavedAddresses);

  return { savedAddresses: result ?? NONE, savedAddressesStatus: status, fetchSavedAddresses };
}
