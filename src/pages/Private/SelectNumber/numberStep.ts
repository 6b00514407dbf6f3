import { useEffect, useSyncExternalStore } from 'react';
import { createStore, type NumberToSelect, type useCheckoutSelectNumberStep } from 'tavro_library';

type StepOperations = Pick<
  ReturnType<typeof useCheckoutSelectNumberStep>,
  'manageReservation' | 'updateBasketWithExistingNumber'
>;

interface NumberStep extends StepOperations {
  /** The SIM that gets the number. */
  selectedNumber: NumberToSelect;
}

const { get, set, subscribe } = createStore<NumberStep | undefined>(undefined);

/**
 * Lends the step to the screens above it: as parameters of their routes its functions would stay what
 * they were when the screen was opened. Gives the function to call before one is opened.
 */
export function useLendNumberStep({
  manageReservation,
  updateBasketWithExistingNumber,
}: StepOperations) {
  const operations = { manageReservation, updateBasketWithExistingNumber };
  useEffect(() => {
    const lent = get();
    if (lent) set({ ...lent, ...operations });
  });
  useEffect(() => () => set(undefined), []);
  return (selectedNumber: NumberToSelect) => set({ ...operations, selectedNumber });
}

export const useNumberStep = () => useSyncExternalStore(subscribe, get, get);
