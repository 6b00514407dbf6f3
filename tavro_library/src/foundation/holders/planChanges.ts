import { createStore } from './createStore';

/**
 * When something was last ordered that changes the plans of the user: purchases, renewals, starts,
 * shares. In milliseconds, 0 for never.
 */
export const planChanges = createStore(0);

export const notePlanChange = () => planChanges.set(Date.now());
