import { keepNotes } from '../restartNotes';

// The browser's React Native always answers left-to-right, so the page keeps the answer itself and
// sets it on the document, which mirrors every start and end.
const KEY = 'direction';

const browser = globalThis as { document?: Document; localStorage?: Storage };
const rightToLeft = browser.localStorage?.getItem(KEY) === 'rtl';

if (browser.document) browser.document.documentElement.dir = rightToLeft ? 'rtl' : 'ltr';

/** The layout's direction, fixed from one start to the next. */
export const isRightToLeft = (): boolean => rightToLeft;

/** Takes effect with the next start. */
export function forceDirection(wanted: { rightToLeft: boolean }): void {
  browser.localStorage?.setItem(KEY, wanted.rightToLeft ? 'rtl' : 'ltr');
}

export async function restart(): Promise<void> {
  await keepNotes();
  browser.document?.location.reload();
}
