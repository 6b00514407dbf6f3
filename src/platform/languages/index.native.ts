import { getLocales } from 'expo-localization';

/** The codes of the device's preferred languages, best first. */
export const getPreferredLanguages = (): string[] =>
  getLocales().flatMap(({ languageCode }) => languageCode ?? []);

/** Phones read each app in their own language. */
export const declareLanguage = (_language: string): void => {};
