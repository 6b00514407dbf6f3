/*
 * Digits are grouped from the start, so a leftover one stands alone at the end; too short a number
 * gives an empty text.
 */
import { formatPhoneNumber } from './formatPhoneNumber';

test.each([
  ['966512345678', false, '966 512 345 678'],
  ['512345678', false, '512 345 678'],
  ['0512345678', false, '051 234 567 8'],
  ['51234567', false, ''],
  ['96651234567', true, ''],
])('%s (with calling code: %s) is shown as "%s"', (number, hasCallingCode, shown) => {
  expect(formatPhoneNumber(number, hasCallingCode)).toBe(shown.replaceAll(' ', '\u00A0'));
});
