import { useEffect, useLayoutEffect, type RefObject } from 'react';
import { type TextInput, type View } from 'react-native';

export const toElement = (view: View | TextInput | null) => view as unknown as HTMLElement | null;

interface OutOfReach {
  /** How many things keep it so. */
  reasons: number;
  /** What had the focus in it, or has asked for it since. */
  focus?: HTMLElement | undefined;
  /** Puts the cursor back to where it was in that. */
  putCursorBack?: (() => void) | undefined;
  /** False where the element says itself whether it is read out. */
  isSilenced: boolean;
}

const outOfReach = new WeakMap<Element, OutOfReach>();

const OUT_OF_REACH = '[inert]';

/** What can't have the focus loses it without having been left. */
const canHaveFocus = (element: HTMLElement) =>
  element.isConnected &&
  !element.matches(':disabled') &&
  !element.closest(OUT_OF_REACH) &&
  element.checkVisibility();

/** What had the focus last, unless it was left for nothing else. */
let lastFocused: HTMLElement | undefined;
document.addEventListener('focusin', ({ target }) => {
  lastFocused = target instanceof HTMLElement ? target : undefined;
  // Leaving the field before can have removed it.
  if (lastFocused) goOnWithout(lastFocused);
});
document.addEventListener('focusout', ({ target }) => {
  // It may be about to be removed.
  queueMicrotask(() => {
    if (target === lastFocused && wasLeft(lastFocused)) lastFocused = undefined;
  });
});

const wasLeft = (element?: HTMLElement) =>
  element && canHaveFocus(element) && document.activeElement !== element;

/** Who has left a field goes on beside it: in it again, they would seem to be typing still. */
function findPlaceBeside(field: HTMLElement) {
  const place = field.parentElement ?? field;
  makeFocusable(place);
  return place;
}

function getFocused(): HTMLElement | undefined {
  const { activeElement: current, body } = document;
  const isSomething = current instanceof HTMLElement && current !== body && canHaveFocus(current);
  return isSomething ? current : undefined;
}

/** What the keyboard doesn't reach has the focus only for want of anything better. */
const isFocusNeeded = () => (getFocused()?.tabIndex ?? -1) < 0;

const getCovered = (element: Element) => outOfReach.get(element.closest(OUT_OF_REACH) ?? element);

/** Now, or as soon as it is in reach again. */
function giveFocus(element: HTMLElement, isWanted = isFocusNeeded) {
  const record = getCovered(element);
  if (record) record.focus = element;
  else if (element.isConnected && isWanted()) element.focus({ preventScroll: true });
}

/** Moves the focus into what has just come above the rest, where a screen reader goes on reading. */
export function takeFocus(element: HTMLElement) {
  if (element.contains(document.activeElement) || element.closest(OUT_OF_REACH)) return;
  makeStart(element);
  element.focus({ preventScroll: true });
}

/** For what moves the focus: a browser lays out all that isn't drawn yet before it does. */
function onceDrawn(act: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => (timer = setTimeout(act)));
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

/** Pages and what has come above them, in the order in which they came. */
const starts = new Set<HTMLElement>();

/** By us, not by the keyboard. */
function makeFocusable(element: HTMLElement) {
  element.tabIndex = -1;
  element.style.outline = 'none';
}

function makeStart(element: HTMLElement) {
  starts.add(element);
  makeFocusable(element);
}

/** Pages that have gone out of sight since one came. */
const leftPages = new Set<HTMLElement>();

/** What led away from a page and doesn't stand in it, such as a button of the bar below. */
const waysBack = new WeakMap<HTMLElement, HTMLElement>();

/**
 * Lets the keyboard and a screen reader begin with a view that has come, as a browser does with the page
 * that a link leads to. Who goes back is where they came from.
 */
function startFrom(element: HTMLElement) {
  makeStart(element);
  const covered = getCovered(element);
  const focused = covered ? covered.focus : getFocused();
  const wayBack = waysBack.get(element);
  // A page further inside may have led there already.
  const isBack = wayBack !== undefined && (!focused || focused === wayBack);
  if (focused && !isBack) for (const left of leftPages) waysBack.set(left, focused);
  leftPages.clear();
  if (focused && element.contains(focused)) return;
  const start = isBack && canHaveFocus(wayBack) ? wayBack : element;
  if (covered) covered.focus = start;
  else start.focus({ preventScroll: true });
}

/** Where something stood that was removed. */
const places = new WeakMap<Node, Pick<MutationRecord, 'target' | 'previousSibling'>>();

/** What has taken its place, else what it stood in. */
function findSuccessor(gone: Node): HTMLElement | undefined {
  const place = places.get(gone.getRootNode());
  if (!place) return undefined;
  const { target: parent, previousSibling: previous } = place;
  if (!parent.isConnected) return findSuccessor(parent);
  const next = previous ? previous.nextSibling : parent.firstChild;
  return [next, parent].find((node) => node instanceof HTMLElement && canHaveFocus(node)) as
    HTMLElement | undefined;
}

/** Where the keyboard goes on once what had the focus has gone: where that stood, if it is on top. */
function goOn(gone: HTMLElement) {
  if (getFocused()) return;
  for (const start of starts) if (!start.isConnected) starts.delete(start);
  const shown = [...starts].filter(canHaveFocus);
  const holdsNoOther = (start: HTMLElement) =>
    !shown.some((other) => other !== start && start.contains(other));
  const top = shown.findLast(holdsNoOther);
  const successor = findSuccessor(gone);
  const start = successor && top?.contains(successor) ? successor : top;
  if (!start) return;
  if (start.tabIndex < 0) makeFocusable(start);
  start.focus({ preventScroll: true });
}

function goOnWithout(element: HTMLElement) {
  if (element.isConnected) return;
  lastFocused = undefined;
  onceDrawn(() => goOn(element));
}

new MutationObserver((changes) => {
  for (const change of changes) for (const node of change.removedNodes) places.set(node, change);
  if (lastFocused) goOnWithout(lastFocused);
}).observe(document, { childList: true, subtree: true });

/** Fields select their text when they get the focus, and the next letter would replace it. */
function keepCursor(field: HTMLElement) {
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement))
    return undefined;
  const { selectionStart, selectionEnd } = field;
  // Some kinds of fields don't tell it.
  if (selectionStart === null) return undefined;
  return () => field.setSelectionRange(selectionStart, selectionEnd);
}

/** Nothing in the element can be focused, pressed or read out until the answer is called. */
function keepOutOfReach(element: HTMLElement): () => void {
  const isSilenced = !element.hasAttribute('aria-hidden');
  const record = outOfReach.get(element) ?? { reasons: 0, isSilenced };
  outOfReach.set(element, record);
  record.reasons += 1;
  if (!record.focus && lastFocused && element.contains(lastFocused)) {
    const isLeft = wasLeft(lastFocused);
    record.focus = isLeft ? findPlaceBeside(lastFocused) : lastFocused;
    record.putCursorBack = isLeft ? undefined : keepCursor(lastFocused);
  }
  element.inert = true;
  if (record.isSilenced) element.ariaHidden = 'true';
  return () => {
    record.reasons -= 1;
    if (record.reasons > 0) return;
    outOfReach.delete(element);
    element.inert = false;
    if (record.isSilenced) element.ariaHidden = null;
    const { focus, putCursorBack } = record;
    if (!focus) return;
    // Once the page is drawn: a button may be about to be enabled again, or something else to open.
    queueMicrotask(() => {
      giveFocus(focus);
      if (putCursorBack && document.activeElement === focus) setTimeout(putCursorBack);
    });
  };
}

/** Keeps a view out of reach while something covers it. */
export function useReach(view: RefObject<View | null>, isReachable: boolean): void {
  useLayoutEffect(() => {
    const element = toElement(view.current);
    return element && !isReachable ? keepOutOfReach(element) : undefined;
  }, [view, isReachable]);
}

/**
 * For what takes turns with something else, as pages do: out of reach while the other one is shown, and
 * with the focus where it was when it is shown again. At first it is read from its beginning.
 */
export function useTurn(view: RefObject<View | null>, isShown = true): void {
  useReach(view, isShown);
  useEffect(() => {
    const element = toElement(view.current);
    if (element && isShown) return onceDrawn(() => startFrom(element));
    if (element) leftPages.add(element);
    return undefined;
  }, [view, isShown]);
}

const getHeight = (element: Element) => Number(getComputedStyle(element).zIndex) || 0;

function isBelow(other: Element, cover: Element) {
  const difference = getHeight(cover) - getHeight(other);
  const isEarlier = other.compareDocumentPosition(cover) & Node.DOCUMENT_POSITION_FOLLOWING;
  return difference > 0 || (difference === 0 && Boolean(isEarlier));
}

/** The element, and those around it that have no place of their own on the page. */
function getFrames(element: HTMLElement): HTMLElement[] {
  const { parentElement: parent } = element;
  const isPlaceless = parent && getComputedStyle(parent).display === 'contents';
  return [element, ...(isPlaceless ? getFrames(parent) : [])];
}

/**
 * Keeps whatever else the view's parent holds out of reach while the view covers it. What had the focus
 * there leaves it to the view, or to what is to be read in it.
 */
export function useCover(view: RefObject<View | null>, toRead = view): void {
  useLayoutEffect(() => {
    const cover = toElement(view.current);
    if (!cover) return undefined;
    const covered = new Map<Element, () => void>();
    const frames = getFrames(cover);
    const coverRest = () => {
      for (const frame of frames)
        for (const other of frame.parentElement?.children ?? [])
          if (
            other instanceof HTMLElement &&
            other !== frame &&
            !covered.has(other) &&
            isBelow(other, cover)
          )
            covered.set(other, keepOutOfReach(other));
    };
    coverRest();
    if (!getFocused()) takeFocus(toElement(toRead.current) ?? cover);
    // What is drawn meanwhile is drawn below it.
    const newcomers = new MutationObserver(coverRest);
    for (const { parentElement } of frames)
      if (parentElement) newcomers.observe(parentElement, { childList: true });
    return () => {
      newcomers.disconnect();
      for (const uncover of covered.values()) uncover();
    };
  }, [view, toRead]);
}

/** Gives a field the focus as soon as nothing covers it any more. */
export function focusInReach(field: TextInput | null) {
  const element = toElement(field);
  if (element) giveFocus(element, () => true);
}
