import { inTime } from '../patience';
import { getStorageData, setStorageData } from '../storage';

const CACHE_KEY = 'remoteValues';

/** What comes is kept for the next start, however late it is. */
async function fetchValues() {
  const response = await fetch('/outside/remote-values');
  const values = (await response.json()) as Record<string, string>;
  void setStorageData(CACHE_KEY, values);
  return values;
}

/** The values that the operator has set from afar, by their keys; the defaults for all others. */
export async function fetchRemoteValues(
  defaults: Record<string, string>,
): Promise<Record<string, string>> {
  const values = (await inTime(fetchValues())) ?? (await getStorageData<object>(CACHE_KEY));
  return { ...defaults, ...values };
}
