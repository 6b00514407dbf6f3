import { useEffect, useRef } from 'react';

export interface DelayedActionOptions<Value> {
  action: (value: Value) => void;
  delayMs?: number;
  onActionDone?: () => void;
}

/** Of a burst of calls only the last one acts, once things have been quiet for the delay. */
export function useDelayedAction<Value>({
  action,
  delayMs = 200,
  onActionDone,
}: DelayedActionOptions<Value>) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  const cancel = () => clearTimeout(timer.current);

  const delayedAction = (value: Value) => {
    cancel();
    timer.current = setTimeout(() => {
      action(value);
      onActionDone?.();
    }, delayMs);
  };

  return { delayedAction, cancel };
}
