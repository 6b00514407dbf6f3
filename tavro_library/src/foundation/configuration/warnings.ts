const given = new Set<string>();

/** Tells whoever builds on the library what was forgotten, once each. */
export function warnOnce(text: string) {
  if (given.has(text)) return;
  given.add(text);
  console.warn(`tavro_library: ${text}`);
}

/** For what a context does where its provider is missing. */
export const warnOfMissing = (provider: string) =>
  warnOnce(`the page needs <${provider}> around it.`);
