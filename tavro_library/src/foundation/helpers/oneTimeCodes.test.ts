/*
 * A code is exactly four digits; a leading zero counts.
 */
import { isOtpFormatValid } from './oneTimeCodes';

test.each([
  ['0042', true],
  ['1e10', false],
  ['-123', false],
  ['12345', false],
])('takes %s for a code: %p', (code, expected) => {
  expect(isOtpFormatValid(code)).toBe(expected);
});
