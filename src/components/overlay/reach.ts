import { useLayoutEffect, type RefObject } from 'react';
import { Platform, type TextInput, type View } from 'react-native';

/** Views know their place in the tree as the elements of a page do. */
interface Placed {
  parentElement?: { children: Iterable<Pick<View, 'setNativeProps'>> } | null;
}

/** How many things cover a view. */
const covers = new WeakMap<object, number>();

function cover(view: Pick<View, 'setNativeProps'>, change: 1 | -1) {
  const count = (covers.get(view) ?? 0) + change;
  covers.set(view, count);
  view.setNativeProps({ importantForAccessibility: count > 0 ? 'no-hide-descendants' : 'auto' });
}

/**
 * Keeps whatever else the view's parent holds out of reach while the view covers it. An iPhone does so
 * by itself for a view that says that it is modal; Android has to be told of each of the others.
 */
export function useCover(view: RefObject<View | null>, _toRead = view): void {
  useLayoutEffect(() => {
    if (Platform.OS !== 'android') return undefined;
    const above = view.current as unknown as Placed | null;
    const covered = [...(above?.parentElement?.children ?? [])].filter((other) => other !== above);
    for (const other of covered) cover(other, 1);
    return () => {
      for (const other of covered) cover(other, -1);
    };
  }, [view]);
}

/** On phones, what is above a page has a window or a screen of its own, which keeps the rest away. */
export function useReach(_view: RefObject<View | null>, _isReachable: boolean): void {}

/** The same for what takes turns with something else, as pages do. */
export function useTurn(_view: RefObject<View | null>, _isShown = true): void {}

/** Gives a field the focus, in the browser as soon as nothing covers it any more. */
export const focusInReach = (field: TextInput | null) => field?.focus();
