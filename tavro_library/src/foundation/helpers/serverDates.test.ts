/*
 * Checks the reading of server times, the writing of dates and the query of a date filter.
 * Expected dates are built from local parts, so the results hold in any time zone.
 */
import {
  appendDateRangeQuery,
  extractTimeOfDay,
  formatDateWithSeparator,
  parseDateTime,
} from './serverDates';

// Seconds are dropped, and an hour without minutes gives midnight. With a "T" the day would be
// "05T14:07:33", which is no number, so no date comes out.
test.each([
  ['2024-03-05 14:07:33.120', '14:07', new Date(2024, 2, 5, 14, 7)],
  ['2024-03-05 14', '', new Date(2024, 2, 5)],
  ['2024-03-05', '', new Date(2024, 2, 5)],
  ['05/03/2024', '', undefined],
  ['2024-03-05T14:07:33', '', undefined],
])('reads "%s"', (text, timeOfDay, date) => {
  expect(extractTimeOfDay(text)).toBe(timeOfDay);
  expect(parseDateTime(text)).toBe(date?.getTime());
});

test('writes dates with the year first or last', () => {
  const date = new Date(2024, 2, 5);
  expect(formatDateWithSeparator({ date })).toBe('2024-3-5');
  expect(
    formatDateWithSeparator({
      date: '2024-03-05T14:07:33',
      formatLeadingZero: true,
      dateSeparator: '.',
      displayYearLast: true,
    }),
  ).toBe('05.03.2024');
  expect(formatDateWithSeparator({ date: 'soon' })).toBe('');
});

test('adds only the ends that a filter has', () => {
  expect(appendDateRangeQuery('history?a=1', { selectedEndDate: new Date(2024, 2, 5) })).toBe(
    'history?a=1&endDate=2024-03-05',
  );
});
