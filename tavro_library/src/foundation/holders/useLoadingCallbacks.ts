import { useEffectEvent, useLayoutEffect, useRef } from 'react';

export interface LoadingCallbacks {
  onLoadingStart?: () => void;
  onLoadingDone?: () => void;
}

/**
 * Reports a loading flag to the one who draws it: each change once, and again to callbacks that are
 * new. A unit that starts idle says nothing until its first load. It reports before the screen is painted:
 * what is going to be covered could be pressed until then, in vain.
 */
export function useLoadingCallbacks(
  isLoading: boolean,
  { onLoadingStart, onLoadingDone }: LoadingCallbacks,
) {
  const wasReported = useRef(false);
  useLayoutEffect(() => {
    if (isLoading) onLoadingStart?.();
    else if (wasReported.current) onLoadingDone?.();
    wasReported.current = true;
  }, [isLoading, onLoadingStart, onLoadingDone]);

  // A unit that goes while it loads, as the login does with its success, would leave the spinner on.
  const leave = useEffectEvent(() => {
    if (isLoading) onLoadingDone?.();
  });
  useLayoutEffect(() => () => leave(), []);
}
