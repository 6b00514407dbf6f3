/*
 * Checks the wording of the days left, with the clock stopped so that the test and the helper
 * share one "now".
 */
import { getDaysLeftText } from './daysLeft';

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 22) }));
afterAll(() => jest.useRealTimers());

// Days are rounded: 11 hours are 0.46 of a day and so today, 13 hours make 1 and 36 hours make 2.
// Past dates also read as today.
test.each([
  [-48, 'reVidadPage.planAction.today'],
  [11, 'reVidadPage.planAction.today'],
  [13, 'calendar.days 1'],
  [36, 'calendar.days 2'],
])('%p hours ahead is "%s"', (hours, expected) => {
  const date = new Date(Date.now() + hours * 3_600_000);
  const translate = (key: string, { count }: { count?: number } = {}) =>
    [key, count].filter(Boolean).join(' ');
  expect(getDaysLeftText(date.toISOString(), translate)).toBe(expected);
});

test('says nothing of a date that cannot be read', () => {
  expect(getDaysLeftText('soon', (key) => key)).toBe('');
});
