import { useEffect, type RefObject } from 'react';
import { type View } from 'react-native';
import { type LayerReach } from './layerFocus';
import { takeFocus, toElement, useReach } from './reach.web';

/** Leads the keyboard's focus into the modal on top; what it covers has it back afterwards. */
export function useLayerFocus(
  container: RefObject<View | null>,
  { isModal, isOpen, isReachable, label }: LayerReach,
): void {
  useReach(container, isReachable);
  useEffect(() => {
    const element = toElement(container.current);
    if (isModal && isOpen && element) takeFocus(element);
  }, [container, isModal, isOpen]);
  useEffect(() => {
    if (isModal && isReachable && !label) nameByFirstLine(toElement(container.current));
  }, [container, isModal, isReachable, label]);
}

/** The browser's dialog needs a name, and what stands first in it mostly is its title. */
function nameByFirstLine(element: HTMLElement | null) {
  const [firstLine = ''] = element?.innerText.trim().split('\n') ?? [];
  element?.closest('[aria-modal]')?.setAttribute('aria-label', firstLine);
}
