import { type KeyboardEvent } from 'react';
import { Platform } from 'react-native';
import { openOutside } from '../../platform/outside';

/** Makes a text, or a stretch of one, a link out of the app. */
export function linkTo(address: string | undefined) {
  const open = () => {
    if (address) void openOutside(address);
  };
  // The page's texts hear only clicks.
  const openWithEnter = ({ key }: KeyboardEvent) => {
    if (key === 'Enter') open();
  };
  return {
    role: 'link' as const,
    onPress: open,
    ...(Platform.OS === 'web' && { onKeyDown: openWithEnter }),
  };
}
