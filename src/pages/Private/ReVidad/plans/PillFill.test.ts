/*
 * Checks the start and end that `getFill` gives for both variants, with limits that are ordinary,
 * exceeded, zero or missing.
 */
import { TypePillEnum } from 'tavro_library';
import { getFill } from './PillFill';

const { available, used } = TypePillEnum;

// A quarter used starts at -200 and ends at -200 × (1 - 0.25) = -150; the numbers hold for a pill
// height of 200.
test.each([
  ['half is left', 5, 10, available, 200, 100],
  ['a quarter was used', 2.5, 10, used, -200, -150],
  ['more than there was', 12, 10, available, 200, 0],
  ['nothing to have', 3, 0, available, 200, 200],
  ['no end to what is left', 0, 'Unlimited', available, 0, 0],
  ['no end to what can be used', 7, 'unlimited', used, 200, 200],
])('%s: the fill moves as far as that', (_case, amount, maxValue, variant, from, to) => {
  expect(getFill({ amount, maxValue }, variant)).toEqual({ from, to });
});
