import { useRef } from 'react';

/** Runs the callback once for a component, before it is first drawn. */
export function useInit(callback: () => void) {
  const hasRun = useRef<true | null>(null);
  if (hasRun.current === null) {
    hasRun.current = true;
    callback();
  }
}
