import { useCallback, useState } from 'react';

/**
 * Keeps something under the key of whom or what it belongs to: a customer, a number, a cart. The next
 * owner gets one of its own, and what is still under way for the one before goes on with that one's.
 * While there is no owner (`undefined`) it stays as it is; the first one takes it over.
 */
export function useOwned<Value>(create: () => Value, owner?: string): Value {
  const [held, setHeld] = useState(() => ({ owner, value: create() }));
  if (owner === undefined || owner === held.owner) return held.value;
  const next = { owner, value: held.owner === undefined ? held.value : create() };
  setHeld(next);
  return next.value;
}

type ChangeValue<Value> = (value: Value) => Value;

const isChange = <Value>(next: Value | ChangeValue<Value>): next is ChangeValue<Value> =>
  typeof next === 'function';

/** `useState` for what belongs to an owner. What is set for an earlier one is left out. */
export function useOwnedState<Value>(getInitial: () => Value, owner?: string) {
  const key = useOwned(createKey, owner);
  const [held, setHeld] = useState(() => ({ key, value: getInitial() }));
  const current = held.key === key ? held : { key, value: getInitial() };
  if (current !== held) setHeld(current);

  const setValue = useCallback(
    (next: Value | ChangeValue<Value>) =>
      setHeld((now) => {
        if (now.key !== key) return now;
        return { key, value: isChange(next) ? next(now.value) : next };
      }),
    [key],
  );
  return [current.value, setValue] as const;
}

const createKey = () => Symbol('owner');
