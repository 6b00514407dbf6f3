import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { createStore } from './holders/createStore';
import { useOwned } from './useOwned';

/**
 * State that can be read as it is now, not only as it was last drawn: for units that go on after an
 * answer has come. Where it belongs to an `owner`, it begins anew with the next one.
 */
export function useLiveState<State extends object>(getInitial: () => State, owner?: string) {
  const store = useOwned(() => createStore(getInitial()), owner);
  const state = useSyncExternalStore(store.subscribe, store.get, store.get);
  return {
    state,
    getState: store.get,
    change: (changes: Partial<State>) => store.set({ ...store.get(), ...changes }),
  };
}

/** The same for what a unit is given: gives what it was given last. */
export function useLatest<Given>(given: Given): () => Given {
  const latest = useRef(given);
  useLayoutEffect(() => {
    latest.current = given;
  });
  return () => latest.current;
}
