/*
 * Checks the conversions between Gregorian and Hijri birth dates and the texts made from them. The
 * calendar of a text is told by its year against the current one, so the clock is fixed for the
 * whole file. Dates outside the Hijri table are expected to give nothing.
 */
import { updateConfigs } from '../configuration/configs';
import {
  convertGregorianToHijri,
  convertHijriToGregorian,
  formatDateStringWithLeadingZeros,
  FormatedDatesOutputFormat,
  formatHijriBirthDateV2,
  getGregorianDateValue,
  getHijriDateValue,
  isDateHijri,
  toHijriCalendarDate,
  toHijriIsoDate,
} from './birthDates';

// Months count from 0 here, so this is 22 December 2026. Years before 2026 - 200 = 1826 pass for
// Hijri.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 22) }));
afterAll(() => jest.useRealTimers());

test.each([
  ['15-8-1410', true],
  ['15/3/1990', false],
  ['1/1/1826', false],
  ['0/0/0', false],
  ['', false],
])('"%s" is a Hijri date: %p', (text, expected) => {
  expect(isDateHijri(text)).toBe(expected);
});

// New year's days as the kingdom's calendar has them, and births before the usual tables begin.
test.each([
  ['1/8/1924', '1/1/1343'],
  ['14/3/1937', '1/1/1356'],
  ['7/7/2024', '1/1/1446'],
  ['16/11/2077', '30/12/1500'],
])('%s is %s, and back', (gregorian, hijri) => {
  expect(convertGregorianToHijri(gregorian)).toBe(hijri);
  expect(convertHijriToGregorian(hijri)).toBe(gregorian);
});

test('has no date rather than a wrong one', () => {
  // One day before 1/8/1924, which is 1/1/1343, the first day covered here.
  expect(convertGregorianToHijri('31/7/1924')).toBe('');
  expect(convertGregorianToHijri('31/2/2020')).toBe('');
  expect(convertGregorianToHijri('5/3/90')).toBe('');
  expect(convertHijriToGregorian('29/12/1342')).toBe('');
  expect(toHijriCalendarDate('5/3/')).toBeUndefined();
  // A failed conversion leaves an empty text, whose date values are all 0.
  expect(getHijriDateValue('31/7/1924')).toEqual(getHijriDateValue(''));
  expect(toHijriIsoDate('31/7/1924')).toBe('');
  // 1910 isn't below 1826, so it is read as Gregorian and lies before the table.
  expect(formatHijriBirthDateV2({ birthdateMonth: '7', birthdateYear: '1910' })).toBe('');
});

test('takes today for a text that is no Hijri date', () => {
  // No year can be read from this text, so the table check is skipped and the fixed clock supplies
  // the date.
  expect(convertHijriToGregorian('soon')).toBe('22/12/2026');
});

test('gives a date in the calendar asked for', () => {
  const hijri = { date: '15/9/1445', dateValues: { day: 15, month: 9, year: 1445 } };
  const gregorian = { date: '25/3/2024', dateValues: { day: 25, month: 3, year: 2024 } };
  // Each date goes through both functions, so a date already in the calendar asked for must come
  // back unchanged.
  for (const { date } of [hijri, gregorian]) {
    expect(getHijriDateValue(date)).toEqual(hijri);
    expect(getGregorianDateValue(date)).toEqual(gregorian);
  }
  const noDate = { date: undefined, dateValues: { day: 0, month: 0, year: 0 } };
  expect(getGregorianDateValue()).toEqual(noDate);
});

test('sends birth dates in the Hijri calendar', () => {
  expect(toHijriIsoDate('5-3-1410')).toBe('1410-03-05');
  expect(toHijriIsoDate('25/3/2024')).toBe('1445-09-15');

  // The day is read from the configuration on each call, so it has to be set first.
  updateConfigs({ defaultBirthDayFor2Fa: '20' });
  const birth = { birthdateMonth: '7', birthdateYear: '1412' };
  expect(formatHijriBirthDateV2(birth)).toBe('1412-07-20');
  // 20/3/2024 converts to 10/9/1445; year and month are kept, but the configured 20 replaces the
  // 10.
  expect(formatHijriBirthDateV2({ birthdateMonth: '3', birthdateYear: '2024' })).toBe('1445-09-20');
});

test.each([
  ['5/3/2024', FormatedDatesOutputFormat.YYYYMMDD, '20240305'],
  ['5/3/2024', FormatedDatesOutputFormat.DDMMYYYY, '05032024'],
  ['5/3/2024', FormatedDatesOutputFormat.DDMMYYYY_DASHED, '05/03/2024'],
  ['5/3/2024', FormatedDatesOutputFormat.YYYYMMDD_DASHED, '2024/03/05'],
  ['12', FormatedDatesOutputFormat.DDMMYYYY, '12'],
  ['', FormatedDatesOutputFormat.DDMMYYYY, ''],
])('lays "%s" out in format %p as "%s"', (text, format, expected) => {
  expect(formatDateStringWithLeadingZeros(text, format)).toBe(expected);
});
