/*
 * Checks how dates are written, read and subtracted, with local dates built from numbers, so the
 * expected texts hold in any time zone.
 */
import { daysBetween, extractDate, formatBirthDate, formatDate, secondsBetween } from './dates';

/**
 * Months count from 0, so this is 5 March; its one-digit parts show whether zeros are added.
 */
const date = new Date(2024, 2, 5, 9, 5);

test.each([
  [undefined, '05-03-2024'],
  [{ separator: '.', includeTime: true }, '05.03.2024 09:05'],
  [{ separator: '.', shortYear: true }, '05.03.24'],
  [{ leadingZero: false, includeTime: true }, '5-3-2024 9:5'],
])('writes a date with the options %p as %s', (options, expected) => {
  expect(formatDate(date, options)).toBe(expected);
});

test('writes nothing for an invalid date', () => {
  expect(formatDate(new Date(NaN))).toBe('');
});

test('writes a birth date with the year first', () => {
  expect(formatBirthDate(new Date(1990, 6, 4))).toBe('1990-07-04');
});

// Without a separator the whole text lands in `day` and the rest is NaN.
test.each([
  ['5/3/2024', { day: 5, month: 3, year: 2024 }],
  ['05-03-2024', { day: 5, month: 3, year: 2024 }],
  ['2024', { day: 2024, month: NaN, year: NaN }],
])('reads "%s"', (text, expected) => {
  expect(extractDate(text)).toEqual(expected);
});

test('counts whole days and seconds forwards only', () => {
  // Half a second short of two days: `daysBetween` cuts that to 1, while `secondsBetween` keeps
  // the fraction, 172800 - 0.5. Backwards they give 0 and -1.
  const later = new Date(2024, 2, 7, 9, 4, 59, 500);
  expect([daysBetween(date, later), daysBetween(later, date)]).toEqual([1, 0]);
  expect([secondsBetween(date, later), secondsBetween(later, date)]).toEqual([172799.5, -1]);
});
