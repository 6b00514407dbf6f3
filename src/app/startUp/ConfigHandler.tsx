/*
 * Gathers the stored configuration, the translator and the current language into one config for
 * `init`, whose callback lets the children through.
 */
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { init, type LanguageEnum } from 'tavro_library';
import { useTranslation } from '../../texts';
import { getStoredConfiguration } from './dynamicConfiguration';
import { buildLibraryConfig } from './libraryConfig';

/** Configures the library once the texts are there, and draws nothing before that. */
export function ConfigHandler({ children }: { children: ReactNode }) {
  const { t: translate, i18n } = useTranslation();
  const [isReady, setIsReady] = useState(false);

  // An effect event, so the effect can run on mount alone and still read the current `translate`
  // and `i18n`.
  const configure = useEffectEvent(async () => {
    const configCachedValues = await getStoredConfiguration();
    const language = i18n.language as LanguageEnum;
    init(await buildLibraryConfig({ translate, language, configCachedValues }), () =>
      setIsReady(true),
    );
  });
  useEffect(() => void configure(), []);

  // React draws nothing for `false`.
  return isReady && children;
}
