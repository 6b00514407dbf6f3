import type { LanguageEnum } from 'tavro_library';
import { isRightToLeft } from '../platform/direction';

/** For the name of another language, so that a screen reader speaks it: on the page, and on an iPhone. */
export const inLanguage = (language: LanguageEnum) => ({
  lang: language,
  // The page would turn the layout along.
  dir: isRightToLeft() ? 'rtl' : 'ltr',
  accessibilityLanguage: language,
});
