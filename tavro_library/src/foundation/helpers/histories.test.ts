/*
 * Pins how a call's minutes are written and how many page choices a count of orders gives.
 */
import { buildOrderPages, buildPageOptions, formatDurationPart } from './histories';

test.each([
  [7, '07m '],
  [12, '12m '],
  [0, ''],
])('%d minutes of a call read "%s"', (duration, expected) => {
  expect(formatDurationPart({ duration, translation: 'm' })).toBe(expected);
});

test.each([
  [25, ['1', '2', '3']],
  [20, ['1', '2']],
  [0, []],
])('%d orders fill the pages %p', (orders, labels) => {
  expect(buildOrderPages(orders).map(({ label }) => label)).toEqual(labels);
});

// Number('?') is NaN, which Array.from takes as a length of 0.
test('a page count that is no number gives no pages', () => {
  expect(buildPageOptions(Number('?'))).toEqual([]);
});
