import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Tells when the user comes back to the app from elsewhere. */
export function useAppStateListener({ onFocusBack }: { onFocusBack: () => void }) {
  const report = useEffectEvent(onFocusBack);
  useEffect(() => {
    // Not a state: an app that is left may draw again only after the user is back.
    let last = AppState.currentState;
    const listener = AppState.addEventListener('change', (next) => {
      if (next === 'active' && last !== 'active') report();
      last = next;
    });
    return () => listener.remove();
  }, []);
}
