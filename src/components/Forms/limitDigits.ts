import { transformDigits } from './transformDigits';

/**
 * The digits of a changed text. When they are more than a field takes, those that were there stay, and the
 * added ones fill what is left.
 */
export function limitDigits(before: string, typed: string, most: number): string {
  const digits = transformDigits(typed);
  const surplus = digits.length - most;
  if (surplus <= 0) return digits;
  const old = transformDigits(before);
  let start = 0;
  while (start < old.length && old[start] === digits[start]) start += 1;
  let kept = 0;
  while (kept < old.length - start && old.at(-1 - kept) === digits.at(-1 - kept)) kept += 1;
  const end = digits.length - kept;
  return (digits.slice(0, Math.max(start, end - surplus)) + digits.slice(end)).slice(0, most);
}
