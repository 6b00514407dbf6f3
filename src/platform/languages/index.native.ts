import { getLocales } from 'expo-localization';

/** The codes of the device's preferred languages, best first. */
export const getPreferredLanguages = (): string[] =>
  getLocales().flatMap(({ languageCode }) => languageCode ?? []);
