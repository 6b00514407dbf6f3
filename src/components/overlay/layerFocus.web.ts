import { useEffect, useState, type RefObject } from 'react';
import { type View } from 'react-native';
import { type LayerReach } from './layerFocus';
import { toElement, useReach } from './reach';

/** Keeps the keyboard's focus in the modal on top, and gives it back to where it was. */
export function useLayerFocus(
  container: RefObject<View | null>,
  { isModal, isOpen, isReachable, label }: LayerReach,
): void {
  // What has it now is about to be out of reach, and loses it.
  const [opener] = useState(() => document.activeElement);
  useReach(container, isReachable);
  useEffect(
    () => (isModal && isOpen ? holdFocus(toElement(container.current), opener) : undefined),
    [container, isModal, isOpen, opener],
  );
  useEffect(() => {
    if (isModal && isReachable && !label) nameByFirstLine(toElement(container.current));
  }, [container, isModal, isReachable, label]);
}

/** Gives it back as soon as the modal begins to leave: a moment later it may be wanted elsewhere. */
function holdFocus(element: HTMLElement | null, opener: Element | null) {
  if (element && !element.contains(document.activeElement)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }
  return () => {
    // What has opened meanwhile keeps it.
    const { activeElement: current, body } = document;
    const isLeft = !current || current === body || element?.contains(current);
    if (isLeft && opener instanceof HTMLElement && opener.isConnected) opener.focus();
  };
}

/** The browser's dialog needs a name, and what stands first in it mostly is its title. */
function nameByFirstLine(element: HTMLElement | null) {
  const [firstLine = ''] = element?.innerText.trim().split('\n') ?? [];
  element?.closest('[aria-modal]')?.setAttribute('aria-label', firstLine);
}
