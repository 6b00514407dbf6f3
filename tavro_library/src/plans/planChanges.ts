import { createStore } from '../foundation/holders/createStore';

/** Counts what may have changed the plans of the user: purchases, renewals, starts, shares. */
export const planChanges = createStore(0);

export const notePlanChange = () => planChanges.set(planChanges.get() + 1);
