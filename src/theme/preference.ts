import { getStoredText, storeText } from '../platform/storage';

const KEY = 'themeMode';

export const fetchUserThemePreference = (): Promise<string | undefined> => getStoredText(KEY);

export const storeUserThemePreference = (mode: string): Promise<boolean> => storeText(KEY, mode);
