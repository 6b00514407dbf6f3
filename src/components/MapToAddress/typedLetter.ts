/**
 * Whether one letter was typed or deleted at either end. Everything else is dropped, or a phone's
 * suggestions would replace the address that the map has found.
 */
export function isTypedLetter(previous: string, text: string): boolean {
  const shorter = previous.length - text.length;
  if (Math.abs(shorter) > 1 || text === previous) return false;
  return shorter < 0 ? text.includes(previous) : previous.includes(text);
}
