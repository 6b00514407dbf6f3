/*
 * Checks which digits survive when a changed text holds more than its field takes.
 */
import { limitDigits } from './limitDigits';

// For 1324 over 124, the 1 in front and the 24 behind are recognised as old, so the added 3 is
// dropped.
test.each([
  ['a pasted code with what stands around it', '', ' \u200e1٢-3 \u200f', '123'],
  ['a digit that is typed into a full field', '124', '1324', '124'],
  ['a digit at the end of a full field', '124', '1245', '124'],
  ['a digit that is twice there', '112', '1112', '112'],
  ['digits that are pasted between others', '12', '13452', '132'],
  ['another code in the place of the old one', '124', '5678', '567'],
])('a field for three digits takes %s', (_, before, typed, taken) => {
  expect(limitDigits(before, typed, 3)).toBe(taken);
});
