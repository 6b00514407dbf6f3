import { useEffect, type RefObject } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Leads a screen reader into the layer on top, also when the one above it has closed. */
export function useLayerFocus(container: RefObject<View | null>, isOnTop: boolean): void {
  useEffect(() => {
    if (isOnTop && container.current)
      AccessibilityInfo.sendAccessibilityEvent(container.current, 'focus');
  }, [container, isOnTop]);
}
