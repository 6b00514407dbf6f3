/*
 * Drives the date picker with the clock held at 22/12/2026, and checks the lists of days and
 * months behind its wheels. `openPicker` renders the hook and collects each date that it reports,
 * while `turn` plays the movements of the wheels. The tests then compare the reported dates with
 * where the picker stands.
 */
import { act } from 'react';
import { renderHook } from '../testing/renderHook';
import { CalendarFieldType, getMonthDays, getSelectableMonths } from './calendars';
import { useDatePicker } from './useDatePicker';

// 13/7/1448 in the Hijri calendar.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 22) }));
afterAll(() => jest.useRealTimers());

const { DAY, MONTH, YEAR } = CalendarFieldType;

async function openPicker(
  initialValue: string,
  { isHijri = false, allowFutureDates = false } = {},
) {
  const dates: string[] = [];
  const { result } = await renderHook(useDatePicker, {
    initialValue,
    setDateCallback: (date: string) => dates.push(date),
    translator: (key: string) => key,
    isHijri,
    allowFutureDates,
  });
  const turn = (...turns: [value: number, field: CalendarFieldType][]) =>
    act(async () => {
      // Turns given in one call share one `onChangeDate`, as when wheels move before the next
      // drawing; separate calls draw in between.
      const { onChangeDate } = result();
      for (const [value, field] of turns) onChangeDate(value, field);
    });
  return { dates, getPicker: result, turn };
}

// The hundred years up to 2026 begin with 1927, so 1920 falls back to today, as does 2030 unless
// future dates are allowed. Opening alone reports nothing.
test.each([
  ['15/3/1990', { day: 15, month: 3, monthIndex: 2, year: 1990 }, {}],
  ['15/9/1445', { day: 25, month: 3, monthIndex: 2, year: 2024 }, {}],
  ['25/3/2024', { day: 15, month: 9, monthIndex: 8, year: 1445 }, { isHijri: true }],
  ['1/1/2030', { day: 22, month: 12, monthIndex: 11, year: 2026 }, {}],
  ['1/1/2030', { day: 1, month: 1, monthIndex: 0, year: 2030 }, { allowFutureDates: true }],
  ['1/1/1920', { day: 22, month: 12, monthIndex: 11, year: 2026 }, {}],
  ['', { day: 13, month: 7, monthIndex: 6, year: 1448 }, { isHijri: true }],
  ['5--', { day: 22, month: 12, monthIndex: 11, year: 2026 }, {}],
])('opened with "%s", it stands at %p', async (initialValue, expected, options) => {
  const { dates, getPicker } = await openPicker(initialValue, options);
  expect(getPicker().dateValues).toEqual(expected);
  expect(dates).toEqual([]);
});

test('keeps the day within the month, and reports every turn', async () => {
  const { dates, getPicker, turn } = await openPicker('31/1/2024');
  await turn([1, MONTH]);
  await turn([2023, YEAR]);
  expect(dates).toEqual(['29/2/2024', '28/2/2023']);
  // Day 28 stands at 27, February at 1, and 2023 at 2023 - 1927 = 96.
  expect([DAY, MONTH, YEAR].map(getPicker().getCurrentIndex)).toEqual([27, 1, 96]);
});

// Both turns are of the month wheel, so the second starts again from 31/1 and not from 29/2.
test('a month that a wheel passes on its way takes no day from the next', async () => {
  const { dates, turn } = await openPicker('31/1/2024');
  await turn([1, MONTH], [2, MONTH]);
  expect(dates.at(-1)).toBe('31/3/2024');
});

// Another wheel starts from the date that the first one left, even before it is drawn.
test('keeps both of two turns that end together', async () => {
  const { dates, turn } = await openPicker('5/3/1990');
  await turn([6, DAY], [1991, YEAR]);
  expect(dates.at(-1)).toBe('6/3/1991');
});

// Turning to the current year cuts month 12 to 7, and then day 30 to 13.
test('ends its wheels with today', async () => {
  const { dates, getPicker, turn } = await openPicker('30/12/1447', { isHijri: true });
  expect(getPicker().carouselValues.years).toHaveLength(100);
  await turn([1448, YEAR]);
  expect(dates).toEqual(['13/7/1448']);
  expect(getPicker().carouselValues.years.at(-1)).toBe(1448);
  expect(getPicker().carouselValues.months).toHaveLength(7);
  expect(getPicker().carouselValues.days).toHaveLength(13);
});

test.each([
  [12, 2026, false, false, 22],
  [12, 2026, false, true, 31],
  [2, 2024, false, false, 29],
  [9, 1445, true, false, 30],
  [10, 1445, true, false, 29],
])('month %p of %p (Hijri: %p, future: %p) has %p days', (month, year, isHijri, future, count) => {
  expect(getMonthDays(month, year, isHijri, future)).toHaveLength(count);
});

test('cuts the months of the current year of the same calendar only', () => {
  expect(getSelectableMonths(1448, true)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(getSelectableMonths(1448, true, true)).toHaveLength(12);
  // Read as a Hijri year, 2026 isn't the current one and keeps its twelve months.
  expect(getSelectableMonths(2026, true)).toHaveLength(12);
});
