import { useEffect, useSyncExternalStore } from 'react';
import { createStore, type useCheckoutSelectNumberStep } from 'tavro_library';

type NumberStep = Pick<
  ReturnType<typeof useCheckoutSelectNumberStep>,
  'selectedNumber' | 'manageReservation' | 'updateBasketWithExistingNumber'
>;

const { get, set, subscribe } = createStore<NumberStep | undefined>(undefined);

/**
 * Lends the step to the screens above it: as parameters of their routes its functions would stay what
 * they were when the screen was opened.
 */
export function useLendNumberStep(step: NumberStep) {
  useEffect(() => set(step));
  useEffect(() => () => set(undefined), []);
}

/** The step below, and the SIM that it wants a number for. */
export const useNumberStep = () => useSyncExternalStore(subscribe, get, get);
