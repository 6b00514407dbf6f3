/** The codes of the browser's preferred languages, best first. */
export const getPreferredLanguages = (): string[] =>
  navigator.languages.map((tag) => tag.replace(/-.*/, ''));
