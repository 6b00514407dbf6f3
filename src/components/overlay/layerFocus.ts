import { useEffect, type RefObject } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

export interface LayerReach {
  isModal: boolean;
  isOpen: boolean;
  /** Open, and no modal stands above it. */
  isReachable: boolean;
  label: string | undefined;
}

/** Leads a screen reader into the modal on top, also when the one above it has closed. */
export function useLayerFocus(
  container: RefObject<View | null>,
  { isModal, isReachable }: LayerReach,
): void {
  useEffect(() => {
    if (isModal && isReachable && container.current)
      AccessibilityInfo.sendAccessibilityEvent(container.current, 'focus');
  }, [container, isModal, isReachable]);
}
