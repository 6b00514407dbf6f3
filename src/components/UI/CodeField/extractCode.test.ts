/*
 * Checks which surroundings let four digits count as a code in a message.
 */
import { extractCode } from './extractCode';

// A blank is needed on at least one side: after the code at the start of a line, before it
// elsewhere. A bare `4821` has neither.
test.each([
  ['after a blank and before a full stop', 'Your code is 4821.', '4821'],
  ['before a comma', 'Use 4821, please', '4821'],
  ['at the start of a line', '4821 is your code', '4821'],
  ['alone on its line', 'Your code:\n4821\nTavro', '4821'],
  ['at the very end', 'Your code is 4821', '4821'],
  ['the first of two', 'Code 4821 (not 1111 )', '4821'],
  ['not within a longer number', 'Call 966500 or 48219 for 4821!', '4821'],
  ['not without a blank around it', '4821', undefined],
  ['not right after a colon', 'Code:4821', undefined],
  ['not in Arabic digits', 'رمزك ٤٨٢١ .', undefined],
])('finds a code of four digits %s', (_where, message, code) => {
  expect(extractCode(message, 4)).toBe(code);
});
