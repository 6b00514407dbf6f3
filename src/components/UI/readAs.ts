import { Platform } from 'react-native';

/**
 * For a text that a screen reader has to read otherwise than it is drawn. The browser takes such a
 * label only from an element with a role.
 */
export const readAs = (label: string | undefined) => ({
  'aria-label': label,
  ...(Platform.OS === 'web' && { role: 'img' as const }),
});
