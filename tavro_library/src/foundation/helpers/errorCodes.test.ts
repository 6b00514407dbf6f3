/*
 * Checks that the comparison is strict: the number 1201 is a mismatch, the text "1201" isn't.
 */
import { isIdentityMismatchError } from './errorCodes';

test.each([
  [1201, true],
  ['1201', false],
  ['SUM-019', true],
  [702, false],
  [undefined, false],
])('the code %p says that number and identity do not belong together: %p', (code, expected) => {
  expect(isIdentityMismatchError(code)).toBe(expected);
});
