import { useState } from 'react';

/** Which fields the buyer has left: a rule's error waits until then, and hides while they type. */
export function useLeftFields<Name extends string>() {
  const [left, setLeft] = useState<Partial<Record<Name, boolean>>>({});
  return {
    hasLeft: (name: Name) => left[name] === true,
    forgetLeft: () => setLeft({}),
    follow: (name: Name) => ({
      onFocus: () => setLeft((before) => ({ ...before, [name]: false })),
      onBlur: () => setLeft((before) => ({ ...before, [name]: true })),
    }),
  };
}
