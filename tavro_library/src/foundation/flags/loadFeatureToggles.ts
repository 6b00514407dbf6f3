import { EnvEnum, SystemEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';
import { ApiJourneyEnum } from '../requests/journeys';
import { buildServiceUrl } from '../requests/serviceUrl';
import { FEATURE_FLAG_KEYS, type FeatureFlags, mapFlags } from './featureFlags';
import { type RemoteFlags, requestRemoteFlags } from './remoteFlags';

const STORAGE_KEY = 'featureToggles';

/** The map of the tests is for portals that are being tested, whatever the service says. */
function mayMockMaps() {
  const { env, system } = getConfigs();
  return (env === EnvEnum.SIT || env === EnvEnum.UAT) && system === SystemEnum.WebPortal;
}

const readRemoteFlags = ({ isEnabled }: RemoteFlags) =>
  mapFlags(
    (flag) =>
      isEnabled(FEATURE_FLAG_KEYS[flag]) && (flag !== 'enableGoogleMapsMock' || mayMockMaps()),
  );

/** A copy of an older build may lack flags; those stay as they are. */
export function layStoredFlags(present: FeatureFlags, stored: object) {
  const storedFlags = new Map<string, unknown>(Object.entries(stored));
  return mapFlags((flag) => {
    const isOn = storedFlags.get(flag);
    return typeof isOn === 'boolean' ? isOn : present[flag];
  });
}

interface FlagListeners {
  onStored: (flags: object) => void;
  onFetched: (flags: FeatureFlags, iteration: unknown) => void;
  onFailure: () => void;
}

/** Reads the copy of the last start and asks the service, side by side. Returns what ends it. */
export function loadFeatureToggles({ onStored, onFetched, onFailure }: FlagListeners) {
  const { featureTogglesKey, localStorage, services, timeoutRequestsInMilliseconds } = getConfigs();
  let isWanted = true;
  const timeout = setTimeout(onFailure, timeoutRequestsInMilliseconds);

  const readStored = async () => {
    const stored = await localStorage.get(STORAGE_KEY);
    if (isWanted && typeof stored === 'object' && stored !== null) onStored(stored);
  };

  const fetchRemote = () =>
    requestRemoteFlags({
      environmentId: featureTogglesKey ?? '',
      address: buildServiceUrl({ journey: ApiJourneyEnum.FeatureToggles }),
      headers: services?.apiGatewayKey ? { 'client-token': services.apiGatewayKey } : {},
      onFlags: (remote) => {
        if (!isWanted) return;
        const flags = readRemoteFlags(remote);
        onFetched(flags, remote.getValue('iteration'));
        localStorage.set(STORAGE_KEY, flags).catch(() => {});
      },
    });

  const reading = readStored().catch(() => {});
  fetchRemote()
    .catch(async (error: unknown) => {
      if (!isWanted) return;
      // The message alone: the rest of the failure may hold the request with its client token.
      console.warn(`The feature flags could not be fetched: ${String(error)}`);
      // Who may stay signed in hangs on the flags, so what the last start knew counts first.
      await reading;
      if (isWanted) onFailure();
    })
    .finally(() => clearTimeout(timeout));

  return () => {
    isWanted = false;
    clearTimeout(timeout);
  };
}
