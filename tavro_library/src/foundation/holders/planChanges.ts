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

/** So often is looked for those that take their time. */
const LONGEST_PAUSE = 60_000;

/**
 * Runs a while after something was ordered that changes the plans or the balance, be it before they
 * were opened. As long as the back end is known to be at a change, whoever has asked for it, it runs
 * again and again.
 */
export function useAfterPlanChanges(run: () => void, isChangeOpen = false) {
  const orderedAt = useSyncExternalStore(planChanges.subscribe, planChanges.get, planChanges.get);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const runAfter = (pause: number, nextPause: number) => {
      timer = setTimeout(() => {
        runNow();
        if (isChangeOpen) runAfter(nextPause, Math.min(2 * nextPause, LONGEST_PAUSE));
      }, pause);
    };
    const remaining = orderedAt + MILLISECONDS_TO_CHANGE - Date.now();
    if (remaining > 0 || isChangeOpen)
      runAfter(remaining > 0 ? remaining : MILLISECONDS_TO_CHANGE, MILLISECONDS_TO_CHANGE);
    return () => clearTimeout(timer);
  }, [orderedAt, isChangeOpen]);
}
