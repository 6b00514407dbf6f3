import { useEffect, useLayoutEffect, type RefObject } from 'react';
import { type View } from 'react-native';
import { type LayerReach } from './layerFocus';

/** Keeps the keyboard's focus in the modal on top, and gives it back to where it was. */
export function useLayerFocus(
  container: RefObject<View | null>,
  { isModal, isReachable, label }: LayerReach,
): void {
  useLayoutEffect(() => setInert(container.current, !isReachable), [container, isReachable]);
  useEffect(() => (isModal ? moveFocusInto(container.current) : undefined), [container, isModal]);
  useEffect(() => {
    if (isModal && isReachable && !label) nameByFirstLine(container.current);
  }, [container, isModal, isReachable, label]);
}

const toElement = (view: View | null) => view as unknown as HTMLElement | null;

function setInert(view: View | null, isInert: boolean) {
  const element = toElement(view);
  if (element) element.inert = isInert;
}

function moveFocusInto(view: View | null) {
  const element = toElement(view);
  const previous = document.activeElement;
  if (element && !element.contains(previous)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }
  return () => {
    // What has opened meanwhile keeps it.
    const { activeElement: current, body } = document;
    const isLeft = !current || current === body || element?.contains(current);
    if (isLeft && previous instanceof HTMLElement && previous.isConnected) previous.focus();
  };
}

/** The browser's dialog needs a name, and what stands first in it mostly is its title. */
function nameByFirstLine(view: View | null) {
  const element = toElement(view);
  const [firstLine = ''] = element?.innerText.trim().split('\n') ?? [];
  element?.closest('[aria-modal]')?.setAttribute('aria-label', firstLine);
}
