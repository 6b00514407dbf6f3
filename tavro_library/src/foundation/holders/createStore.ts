/** A value that components can follow with `useSyncExternalStore`. */
export interface Store<Value> {
  get: () => Value;
  subscribe: (listener: () => void) => () => void;
  set: (value: Value) => void;
}

export function createStore<Value>(initial: Value): Store<Value> {
  let current = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => current,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    set: (value) => {
      // The value is replaced before the listeners run, so that each of them reads the new one
      // through get. Setting an equal value calls them as well.
      current = value;
      listeners.forEach((listener) => listener());
    },
  };
}
