/*
 * Checks the labels for days, histories and date filters against a small table of English texts.
 * The time zone and the clock are both fixed, because "Today" and "Yesterday" depend on them.
 */
import { runTestsIn } from '../testing/timeZone';
import { formatDateRangeLabel, formatDayMonthLabel, formatHistoryDayLabel } from './dayLabels';

const texts: Record<string, string> = {
  'historyPage.time.today.title': 'Today',
  'historyPage.time.yesterday.title': 'Yesterday',
  'calendar.month.december': 'December',
  'calendar.month.february': 'February',
  'calendar.month.january': 'January',
  'calendar.month.march': 'March',
};
/**
 * A key missing from the table comes back as itself, so a wrong key shows up in the compared
 * label.
 */
const translate = (key: string) => texts[key] ?? key;

// The day after the clocks went forward in London: yesterday had 23 hours.
runTestsIn('Europe/London');
// Stops the clock at noon on 30 March 2026, local time, the day that the tests below call today.
beforeAll(() => void jest.useFakeTimers({ now: new Date(2026, 2, 30, 12) }));
afterAll(() => void jest.useRealTimers());

test.each([
  ['2026-03-30', 'Today, 30.03.2026'],
  ['2026-03-29', 'Yesterday, 29.03.2026'],
  ['2026-03-28', '28.03.2026'],
])('heads the history of %s with "%s"', (day, expected) => {
  expect(formatHistoryDayLabel(day, translate)).toBe(expected);
});

test('puts the comma of the language after the name of a day', () => {
  // The translator answers in Arabic whatever the key, and the comma follows the script of that
  // answer.
  expect(formatHistoryDayLabel('2026-03-30', () => 'اليوم')).toBe('اليوم، 30.03.2026');
});

test('writes day and month, and only what is asked for beside them', () => {
  const date = new Date();
  // Without options there is no year, no day name and no shortening, although the date is today.
  expect(formatDayMonthLabel({ translator: translate, date })).toBe('30 March');
  expect(
    formatDayMonthLabel({
      translator: translate,
      date,
      includeTodayLabel: true,
      includeYear: true,
      abreviateMonths: true,
    }),
  ).toBe('Today, 30 Mar 26');
});

const february = new Date(2024, 1, 28);
const march = new Date(2024, 2, 5);

// Two separate objects for the same day read as one day. The start shows its year only in the last
// row, where the range crosses into a new year. None of these dates is the faked today, so no day
// name appears.
test.each([
  [undefined, undefined, undefined],
  [undefined, march, '05 Mar 24'],
  [march, new Date(march), '05 Mar 24'],
  [february, march, '28 Feb - 05 Mar 24'],
  [new Date(2023, 11, 28), new Date(2024, 0, 5), '28 Dec 23 - 05 Jan 24'],
])('a filter from %p to %p reads "%s"', (start, end, expected) => {
  expect(formatDateRangeLabel(translate, true, start, end)).toBe(expected);
});
