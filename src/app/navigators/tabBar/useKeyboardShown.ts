import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { hideEvent, showEvent } from '../../../components/UI/KeyboardAvoidingView/keyboardEvents';

/** Whether the keyboard takes away the room; on iPhones it covers the screen instead. */
export function useKeyboardShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const listeners = [
      Keyboard.addListener(showEvent, () => setIsShown(true)),
      Keyboard.addListener(hideEvent, () => setIsShown(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return isShown;
}
