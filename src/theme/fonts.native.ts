/** Phones have the fonts built in. */
export const loadFonts = (): Promise<void> => Promise.resolve();
