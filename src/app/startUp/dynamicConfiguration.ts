import { getDynamicConfiguration, updateConfigs, type DynamicConfiguration } from 'tavro_library';
import { getStorageData, setStorageData } from '../../platform/storage';

const CACHE_KEY = 'TAVRO_DYNAMIC_CONFIGS';

/** What the back end said at the last start. */
export const getStoredConfiguration = () =>
  getStorageData<Partial<DynamicConfiguration>>(CACHE_KEY);

/** Fetches what the back end may change without a new build, for this run and the next. */
export async function refreshDynamicConfiguration(): Promise<void> {
  const fresh = await getDynamicConfiguration();
  if (!fresh) return;
  void setStorageData(CACHE_KEY, fresh);
  updateConfigs(fresh);
}
