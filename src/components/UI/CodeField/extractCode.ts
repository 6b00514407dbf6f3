/** The first code of this many digits that stands as a word of its own in a message. */
export function extractCode(text: string, length: number): string | undefined {
  const digits = `([0-9]{${length}})`;
  const [, atLineStart, afterBlank] =
    new RegExp(`^${digits}(?=\\s)|\\s${digits}(?=[\\s.?!,]|$)`, 'm').exec(text) ?? [];
  return atLineStart ?? afterBlank;
}
