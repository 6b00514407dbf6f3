const browser: Partial<EventTarget> = globalThis;

/** Has the browser ask before it takes the page away, as its back button does, until told to stop. */
export function askBeforeUnload(): () => void {
  const ask = (event: Event) => event.preventDefault();
  browser.addEventListener?.('beforeunload', ask);
  return () => browser.removeEventListener?.('beforeunload', ask);
}
