/*
 * Calls back on Escape through one document-wide listener, which lasts as long as the component
 * and always runs the newest callback.
 */
import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';
import { toElement } from './reach.web';

/** Takes the Escape key while nothing stands above the view. */
export function useEscape(view: RefObject<View | null>, onPress: () => void): void {
  const press = useEffectEvent(({ key }: KeyboardEvent) => {
    const element = toElement(view.current);
    // `closest` tests the view itself too, so `inert` on it or on an ancestor mutes the key.
    if (key === 'Escape' && element && !element.closest('[inert]')) onPress();
  });
  useEffect(() => {
    const listen = (event: KeyboardEvent) => press(event);
    document.addEventListener('keyup', listen);
    return () => document.removeEventListener('keyup', listen);
  }, []);
}
