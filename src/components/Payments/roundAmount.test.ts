/*
 * In binary fractions this subtraction ends just below 15.2, which `toBe` would refuse.
 */
import { roundAmount } from './roundAmount';

test('what is missing is asked for to the halala', () => {
  expect(roundAmount(45.3 - 30.1)).toBe(15.2);
});
