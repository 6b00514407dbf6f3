import type { LanguageDetectorAsyncModule } from 'i18next';
import { LanguageEnum } from 'tavro_library';
import { forceDirection, isRightToLeft, restart } from '../platform/direction';
import { declareLanguage, getPreferredLanguages } from '../platform/languages';
import { getStoredText, removeStorageData, storeText } from '../platform/storage';

const LANGUAGE_KEY = '@TAVRO:languageTag';
const RESTARTED_KEY = '@TAVRO:restartedFor';

export const supportedLanguages: string[] = Object.values(LanguageEnum);

export const isSupportedLanguage = (language: string) => supportedLanguages.includes(language);

async function detectLanguage(): Promise<string> {
  const wanted = [await getStoredText(LANGUAGE_KEY), ...getPreferredLanguages()];
  return wanted.find((language) => language && isSupportedLanguage(language)) ?? LanguageEnum.AR;
}

/** Whether the language was written; false when it stood there already. */
export async function storeUserLanguage(language: string): Promise<boolean> {
  return (
    (await getStoredText(LANGUAGE_KEY)) !== language && (await storeText(LANGUAGE_KEY, language))
  );
}

/**
 * Brings the layout's direction in line with the language, by one restart. Where forcing the
 * direction does not take hold, the next start finds the note of this one and leaves it at that.
 */
async function cacheUserLanguage(language: string): Promise<void> {
  declareLanguage(language);
  const rightToLeft = language === LanguageEnum.AR;
  await storeUserLanguage(language);
  if (rightToLeft === isRightToLeft()) {
    await removeStorageData(RESTARTED_KEY);
    return;
  }
  if ((await getStoredText(RESTARTED_KEY)) === language) return;
  await storeText(RESTARTED_KEY, language);
  forceDirection({ rightToLeft });
  await restart();
}

export const languageDetector: LanguageDetectorAsyncModule = {
  type: 'languageDetector',
  async: true,
  detect: detectLanguage,
  cacheUserLanguage,
};
