import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Tells when the user comes back to the app from elsewhere, and after how many milliseconds. */
export function useAppStateListener({ onFocusBack }: { onFocusBack: (away: number) => void }) {
  const report = useEffectEvent(onFocusBack);
  useEffect(() => {
    // Not a state: an app that is left may draw again only after the user is back.
    let last = AppState.currentState;
    let leftAt = Date.now();
    const listener = AppState.addEventListener('change', (next) => {
      if (next === 'active' && last !== 'active') report(Date.now() - leftAt);
      if (next !== 'active' && last === 'active') leftAt = Date.now();
      last = next;
    });
    return () => listener.remove();
  }, []);
}
