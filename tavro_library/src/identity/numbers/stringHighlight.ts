export interface HighlightPart {
  text: string;
  /** Only on what was searched for. */
  highlight?: true;
}

/** Cuts a text at what was searched for, as in a list of results. */
export function stringHighlight({
  sentence = '',
  highlight = '',
  minHightlightLength = 1,
  caseSensitive = false,
}: {
  sentence?: string | undefined;
  highlight?: string | undefined;
  /** Shorter ones don't stand out. */
  minHightlightLength?: number;
  caseSensitive?: boolean;
}): HighlightPart[] {
  if (!sentence || !highlight || highlight.length < minHightlightLength)
    return [{ text: sentence }];
  const literally = highlight.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return sentence
    .split(new RegExp(`(${literally})`, caseSensitive ? '' : 'i'))
    .map((text, position): HighlightPart => (position % 2 ? { text, highlight: true } : { text }))
    .filter(({ text }) => text);
}
