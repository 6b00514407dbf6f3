import { hasGoogleServices } from '../../settings';
import { inTime } from '../patience';

/** Loaded only by builds that have it: without its native half it fails. */
const google = hasGoogleServices ? import('@react-native-firebase/remote-config') : undefined;

/** The values that the operator has set from afar, by their keys; the defaults for all others. */
export async function fetchRemoteValues(
  defaults: Record<string, string>,
): Promise<Record<string, string>> {
  if (!google) return defaults;
  const { fetchAndActivate, fetchConfig, getRemoteConfig, getString } = await google;
  const remoteConfig = getRemoteConfig();
  remoteConfig.defaultConfig = defaults;
  const fetching = fetchAndActivate(remoteConfig).then(() => {
    // The service gives out again what it fetched within half a day; the next start shall have it newer.
    remoteConfig.settings = { ...remoteConfig.settings, minimumFetchIntervalMillis: 1000 };
    fetchConfig(remoteConfig).catch(() => {});
  });
  // Until it is done, the values are those of the start before.
  await inTime(fetching);
  return Object.fromEntries(
    Object.keys(defaults).map((key) => [key, getString(remoteConfig, key)]),
  );
}
