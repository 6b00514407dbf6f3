import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  getDynamicConfiguration,
  init,
  updateConfigs,
  type DynamicConfiguration,
  type LanguageEnum,
} from 'tavro_library';
import { getStorageData, setStorageData } from '../../platform/storage';
import { useTranslation } from '../../texts';
import { buildLibraryConfig } from './libraryConfig';

const CACHE_KEY = 'TAVRO_DYNAMIC_CONFIGS';

/** Deciphering keeps a phone busy, and no first screen needs what it gives. */
const REFRESH_AFTER = 3000;

/** Fetches what the back end may change without a new build, for this run and the next. */
async function refreshDynamicConfiguration() {
  const fresh = await getDynamicConfiguration();
  if (!fresh) return;
  void setStorageData(CACHE_KEY, fresh);
  updateConfigs(fresh);
}

/** Configures the library once the texts are there, and draws nothing before that. */
export function ConfigHandler({ children }: { children: ReactNode }) {
  const { t: translate, i18n } = useTranslation();
  const [isReady, setIsReady] = useState(false);

  const configure = useEffectEvent(async () => {
    const configCachedValues = await getStorageData<Partial<DynamicConfiguration>>(CACHE_KEY);
    const language = i18n.language as LanguageEnum;
    init(await buildLibraryConfig({ translate, language, configCachedValues }), () =>
      setIsReady(true),
    );
    setTimeout(() => void refreshDynamicConfiguration(), REFRESH_AFTER);
  });
  useEffect(() => void configure(), []);

  return isReady && children;
}
