/*
 * Checks the arithmetic behind usage bars and shared allowances, mostly at its edges: missing
 * amounts, zero totals and rounding.
 */
import {
  calculatePercentage,
  formatShareValue,
  limit,
  resolveMultipleHeightsToValue,
} from './allowances';

test.each([
  [5, 0, 0],
  [-5, '10', 50],
  ['', 10, 0],
  ['unlimited', 10, 100],
  [5, undefined, 100],
  [null, 0, 100],
])('%p of %p is %p %', (part, total, expected) => {
  expect(calculatePercentage(part, total)).toBe(expected);
});

test('holds a value between its bounds', () => {
  expect([130, -4, 50].map((value) => limit(value, 0, 100))).toEqual([100, 0, 50]);
});

test.each([
  [12.25, 50, 'minutes', 'unit', '12'],
  [1.25, 50, 'GB', 'unit', '1.3'],
  [1, 8, 'GB', 'percentage', '12.5'],
  [1.25, 0, 'GB', 'percentage', '1.3'],
] as const)('%p of %p %s, by %s, reads %s', (value, total, unit, mode, expected) => {
  expect(formatShareValue(value, total, unit, mode)).toBe(expected);
});

test('turns the bands of a pill into amounts', () => {
  // The bands are 40, 60 and 100 high: 40 * 30 / 200 = 6.
  expect(resolveMultipleHeightsToValue([0, 40, 100], 30, 200)).toEqual([6, 9, 15]);
});
