import { useEffect, useEffectEvent } from 'react';
import { navigationRef } from './container';
import { type Navigate, navigate } from './navigate';
import { isRouteParams, type RouteParams } from './routeParams';
import { mayLeave } from './stay';

type Listeners = Set<() => void>;

const ledHere: Listeners = new Set();
const ledAway: Listeners = new Set();

/** The innermost route that is named. */
const findTarget = (name: string, params?: RouteParams): string =>
  typeof params?.screen === 'string'
    ? findTarget(params.screen, isRouteParams(params.params) ? params.params : undefined)
    : name;

function isInView(name: string) {
  let state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state) {
    const open = state.routes[state.index];
    if (open?.name === name) return true;
    state = open?.state as typeof state;
  }
  return false;
}

/**
 * Goes where a link or a message leads. What stands open above a page closes with it; where that is the
 * very page that is meant, it is told to close.
 */
export const follow: Navigate = (name, params) => {
  if (mayLeave()) (isInView(findTarget(name, params)) ? ledHere : ledAway).forEach((run) => run());
  navigate(name, params);
};

function useListener(listeners: Listeners, run: () => void) {
  const runNow = useEffectEvent(run);
  useEffect(() => {
    const listener = () => runNow();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, [listeners]);
}

/** Runs when a link or a message leads to the page that is in view already. */
export const useOnLedHere = (run: () => void) => useListener(ledHere, run);

/** Runs before a link or a message leads to another page than the one in view. */
export const useOnLedAway = (run: () => void) => useListener(ledAway, run);
