/** The codes of the browser's preferred languages, best first. */
export const getPreferredLanguages = (): string[] =>
  navigator.languages.map((tag) => tag.replace(/-.*/, ''));

/** Says what the page is written in: screen readers choose their voice by it. */
export const declareLanguage = (language: string): void => {
  document.documentElement.lang = language;
};
