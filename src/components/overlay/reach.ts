import { useLayoutEffect, type RefObject } from 'react';
import { type View } from 'react-native';

/** In the browser. */
export const toElement = (view: View | null) => view as unknown as HTMLElement | null;

/** In the browser: nothing in a view that is out of reach can be focused, pressed or read out. */
export function useReach(view: RefObject<View | null>, isReachable: boolean): void {
  useLayoutEffect(() => {
    const element = toElement(view.current);
    if (!element) return;
    element.inert = !isReachable;
    element.ariaHidden = isReachable ? null : 'true';
  }, [view, isReachable]);
}
