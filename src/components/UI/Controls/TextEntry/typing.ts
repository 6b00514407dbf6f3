import { useEffect, useSyncExternalStore } from 'react';
import { createStore } from 'tavro_library';

/** How many fields are being typed into, or hold what was. */
const fieldsInUse = createStore(0);

export function useFieldInUse(isInUse: boolean) {
  useEffect(() => {
    if (!isInUse) return undefined;
    fieldsInUse.set(fieldsInUse.get() + 1);
    return () => fieldsInUse.set(fieldsInUse.get() - 1);
  }, [isInUse]);
}

/** Whether there is something typed that would be lost with its page. */
export const isTyping = () => fieldsInUse.get() > 0;

export const useIsTyping = () => useSyncExternalStore(fieldsInUse.subscribe, isTyping, isTyping);
