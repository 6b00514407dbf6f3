import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { createStore } from './createStore';

/**
 * When something was last ordered that changes the plans of the user: purchases, renewals, starts,
 * shares. In milliseconds, 0 for never.
 */
export const planChanges = createStore(0);

export const notePlanChange = () => planChanges.set(Date.now());

/** Orders are carried out within seconds. */
const MILLISECONDS_TO_CHANGE = 6000;

/**
 * Runs a while after something was ordered that changes the plans or the balance, be it before they
 * were opened.
 */
export function useAfterPlanChanges(run: () => void) {
  const orderedAt = useSyncExternalStore(planChanges.subscribe, planChanges.get, planChanges.get);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    const remaining = orderedAt + MILLISECONDS_TO_CHANGE - Date.now();
    if (remaining <= 0) return;
    const timer = setTimeout(() => runNow(), remaining);
    return () => clearTimeout(timer);
  }, [orderedAt]);
}
