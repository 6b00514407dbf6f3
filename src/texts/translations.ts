import { createInstance } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { EnvironmentConfig } from '../settings';
import { builtInTexts } from './builtInTexts';
import { AsyncBackend, DEFAULT_NAMESPACE } from './documents';
import { languageDetector, storeUserLanguage, supportedLanguages } from './language';

/** The one translation instance of the app. */
const translations = createInstance();

/** Whether neither the server nor the cache had the texts; all but the built-in ones are missing then. */
export function hasOnlyBuiltInTexts(language = translations.language): boolean {
  const texts: object = translations.getResourceBundle(language, DEFAULT_NAMESPACE);
  return Object.keys(texts ?? {}).every((key) => key in builtInTexts);
}

/** Detects the language and loads its texts from the server. */
async function loadTexts(): Promise<void> {
  await translations.init({
    supportedLngs: supportedLanguages,
    ns: [DEFAULT_NAMESPACE],
    defaultNS: DEFAULT_NAMESPACE,
    // Asks for them at once, not only when the code below has been evaluated.
    initImmediate: false,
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
    // Nobody should read the name of what is missing.
    missingInterpolationHandler: (text: string, [gap = '']: readonly string[]) => {
      if (EnvironmentConfig.ENV !== 'PROD') console.error(`"${text}" isn't given its ${gap}`);
      return '';
    },
  });
}

translations.use(languageDetector).use(initReactI18next).use(AsyncBackend);
void loadTexts();

/** Asks the server for the texts again; what there is stays until they come. */
export async function reloadTexts(): Promise<void> {
  await translations.reloadResources();
  // What draws texts follows the language, not the documents.
  translations.emit('languageChanged', translations.language);
}

/**
 * Switches the app to a language once its texts are there; ends in a restart where the layout's direction
 * changes. False when the app stays as it is.
 */
export async function changeLanguage(language: string): Promise<boolean> {
  if (translations.language === language) return true;
  await translations.reloadResources([language]);
  if (hasOnlyBuiltInTexts(language) || !(await storeUserLanguage(language))) return false;
  await translations.changeLanguage(language);
  return true;
}
