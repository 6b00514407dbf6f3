import { formatDecimals, roundToDecimals } from './numbers';

// Usage and money must not share one rule: what falls just short of a half goes different ways.
test.each([
  [1.005, 1.01, '1.00'],
  [2.675, 2.68, '2.67'],
  [0.125, 0.13, '0.13'],
  [0.124, 0.12, '0.12'],
])('%p is %p of usage and %s of money', (number, usage, money) => {
  expect(roundToDecimals(number, 2)).toBe(usage);
  expect(formatDecimals(number, 2)).toBe(money);
});
