import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';
import { keepNotes } from '../restartNotes';

const rightToLeft = I18nManager.isRTL;

/** The layout's direction, fixed from one start to the next. */
export const isRightToLeft = (): boolean => rightToLeft;

/**
 * Takes effect with the next start. The build must not set `supportsRTL` of expo-localization, which
 * goes back to the phone's own direction each time.
 */
export function forceDirection(wanted: { rightToLeft: boolean }): void {
  I18nManager.allowRTL(wanted.rightToLeft);
  I18nManager.forceRTL(wanted.rightToLeft);
}

export async function restart(): Promise<void> {
  await keepNotes();
  await reloadAppAsync('The direction of the layout changed');
}
