import { useEffect, useRef } from 'react';

/** Runs something a little later, unless something else is to run by then or the screen has closed. */
export function usePendingRun(delay: number) {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const drop = () => clearTimeout(pending.current);
  useEffect(() => drop, []);
  return {
    drop,
    schedule(run: () => void) {
      drop();
      pending.current = setTimeout(run, delay);
    },
  };
}
