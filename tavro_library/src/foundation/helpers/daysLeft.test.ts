import { getDaysLeftText } from './daysLeft';

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 22) }));
afterAll(() => jest.useRealTimers());

test.each([
  [-48, 'reVidadPage.planAction.today'],
  [11, 'reVidadPage.planAction.today'],
  [13, '1 reVidadPage.planAction.day'],
  [36, '2 reVidadPage.planAction.days'],
])('%p hours ahead is "%s"', (hours, expected) => {
  const date = new Date(Date.now() + hours * 3_600_000);
  expect(getDaysLeftText(date.toISOString(), (key) => key)).toBe(expected);
});

test('says nothing of a date that cannot be read', () => {
  expect(getDaysLeftText('soon', (key) => key)).toBe('');
});
