/** Nothing on a phone takes a page away unasked. */
export const askBeforeUnload = (): (() => void) => () => {};
