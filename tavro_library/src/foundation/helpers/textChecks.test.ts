/*
 * Checks the tests for identity numbers, e-mail addresses, members of a written list and leading
 * numbers.
 */
import { isEmailValid, isNaNumber, stringIncludes, validateNumberIdFormat } from './textChecks';

test.each([
  ['1023456789', true],
  ['2023456789', true],
  ['3023456789', false],
  ['102345678', false],
])('%s is an identity number: %p', (text, expected) => {
  expect(validateNumberIdFormat(text)).toBe(expected);
});

// Letters of any script may stand before the @, but not in the domain. `undefined` is tested as
// the text "undefined", which has no @.
test.each([
  ['Huda.Ali@Tavro.COM', true],
  ['هدى@tavro.com', true],
  ['"huda ali"@tavro.com', true],
  ['huda@[10.0.0.1]', true],
  ['huda..ali@tavro.com', false],
  ['huda ali@tavro.com', false],
  ['huda@tavro.c', false],
  ['huda@tavrö.com', false],
  ['huda@tavro', false],
  [undefined, false],
])('%s is an e-mail address: %p', (value, expected) => {
  expect(isEmailValid(value)).toBe(expected);
});

// "A|B" is no single member once the list is split. Splitting by an empty separator would find "B"
// among the letters, so it is refused.
test.each([
  ['A|B|C', 'B', '|', true],
  ['A|B|C', 'A|B', '|', false],
  ['A|B|C', 'b', '|', false],
  ['ABC', 'B', '', false],
])('the list "%s" holds "%s", parted by "%s": %p', (sentence, match, separator, expected) => {
  expect(stringIncludes({ sentence, match, separator })).toBe(expected);
});

test.each([
  ['12ab', false],
  [' -3', false],
  ['ab12', true],
  ['-', true],
])('"%s" begins with no number: %p', (text, expected) => {
  expect(isNaNumber(text)).toBe(expected);
});
