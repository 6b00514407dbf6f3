import { useSyncExternalStore } from 'react';

const browser: Partial<EventTarget> & { navigator?: Navigator } = globalThis;

function subscribe(listener: () => void) {
  browser.addEventListener?.('online', listener);
  browser.addEventListener?.('offline', listener);
  return () => {
    browser.removeEventListener?.('online', listener);
    browser.removeEventListener?.('offline', listener);
  };
}

/** Whether the device has a network; nothing while that isn't known. */
export const useIsConnected = (): boolean | undefined =>
  useSyncExternalStore(subscribe, () => browser.navigator?.onLine);
