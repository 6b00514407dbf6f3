/** As much of the browser's Navigation API as the page needs; some browsers don't have it. */
interface NavigateEvent extends Event {
  canIntercept: boolean;
  hashChange: boolean;
  navigationType: 'push' | 'reload' | 'replace' | 'traverse';
  destination: { url: string; sameDocument: boolean };
}

const browser: { location?: Location; history?: History; navigation?: EventTarget } = globalThis;

/** The link that opened the app, until it is followed. */
export const getLaunchLink = (): string | undefined =>
  browser.location?.pathname === '/' ? undefined : browser.location?.href;

/** Gives the address out once and cleans it, so that a restart doesn't follow the link again. */
function takeLaunchLink(): string | undefined {
  const link = getLaunchLink();
  if (link) browser.history?.replaceState(null, '', '/');
  return link;
}

/**
 * Hears of the link that opened the app and of those that are followed while it runs, which would
 * otherwise load the page anew.
 */
export function onLink(listener: (link: string) => void): () => void {
  const follow = (event: Event) => {
    const { canIntercept, hashChange, navigationType, destination } = event as NavigateEvent;
    const isNewPage = navigationType === 'push' || navigationType === 'replace';
    if (!canIntercept || hashChange || destination.sameDocument || !isNewPage) return;
    event.preventDefault();
    listener(destination.url);
  };
  const launchLink = takeLaunchLink();
  if (launchLink) listener(launchLink);
  browser.navigation?.addEventListener('navigate', follow);
  return () => browser.navigation?.removeEventListener('navigate', follow);
}
