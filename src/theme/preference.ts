import { readText, storeText } from '../platform/storage';

const KEY = 'themeMode';

/** Rejects when the store can't be read. */
export const fetchUserThemePreference = (): Promise<string | undefined> => readText(KEY);

export const storeUserThemePreference = (mode: string): Promise<boolean> => storeText(KEY, mode);
