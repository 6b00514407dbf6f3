import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

/** iPhones tell of the keyboard before it moves, Android only afterwards. */
const when = Platform.OS === 'ios' ? 'Will' : 'Did';
const showEvent = `keyboard${when}Show` as const;
const hideEvent = `keyboard${when}Hide` as const;

/** Whether the keyboard is there, from the first event on. */
export function useKeyboardShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(showEvent, () => setIsShown(true)),
      Keyboard.addListener(hideEvent, () => setIsShown(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return isShown;
}
