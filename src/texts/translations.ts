import { createInstance } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { EnvironmentConfig } from '../settings';
import { AsyncBackend, DEFAULT_NAMESPACE } from './documents';
import { languageDetector, storeUserLanguage, supportedLanguages } from './language';

/** The one translation instance of the app. */
export const translations = createInstance();

/** Whether neither the server nor the cache had the texts; all but the built-in ones are missing then. */
export const hasOnlyBuiltInTexts = (): boolean => translations.exists('error.network.isLocalLabel');

/** Detects the language and loads its texts from the server; also to load them again. */
export async function loadTexts(): Promise<void> {
  await translations.init({
    supportedLngs: supportedLanguages,
    ns: [DEFAULT_NAMESPACE],
    defaultNS: DEFAULT_NAMESPACE,
    compatibilityJSON: 'v3',
    interpolation: { escapeValue: false },
    // The documents are flat: one key may begin another.
    keySeparator: false,
    nsSeparator: false,
    // Away from production a missing text is said aloud; the browser tests fail on it.
    saveMissing: EnvironmentConfig.ENV !== 'PROD',
    missingKeyHandler: (_languages, _namespace, key) => {
      if (!hasOnlyBuiltInTexts()) console.error(`No text for "${key}"`);
    },
  });
}

translations.use(languageDetector).use(initReactI18next).use(AsyncBackend);
void loadTexts();

/** Switches the app to a language; ends in a restart where the layout's direction changes. */
export async function changeLanguage(language: string): Promise<void> {
  if (translations.language === language) return;
  if (await storeUserLanguage(language)) await translations.changeLanguage(language);
}
