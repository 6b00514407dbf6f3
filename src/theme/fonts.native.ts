/** Phones have the fonts built in. */
export const loadFonts = (): Promise<unknown> => Promise.resolve();
