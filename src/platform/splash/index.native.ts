import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** Leaves the system's start picture on screen until the app has something to show. */
export function keepSplash() {
  setOptions({ fade: true });
  preventAutoHideAsync().catch(() => {});
}

/** Fades the start picture out; does nothing when it has gone already. */
export const hideSplash = hide;
