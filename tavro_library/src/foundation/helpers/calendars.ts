import { type DateValues, toDateValues } from './dates';
import { getHijriToday, toGregorianDay } from './hijri';

/** The wheels of a date picker. */
export enum CalendarFieldType {
  DAY = 'day',
  MONTH = 'month',
  YEAR = 'year',
}

export const getTodayIn = (isHijri: boolean): DateValues =>
  isHijri ? getHijriToday() : toDateValues(new Date());

const countTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

function countDays(month: number, year: number, isHijri: boolean) {
  if (isHijri) return toGregorianDay({ day: 30, month, year }) ? 30 : 29;
  return new Date(year, month, 0).getDate();
}

/** The months that a picker offers for a year: those of this year end with the current one. */
export function getSelectableMonths(year: number, isHijri: boolean, allowFutureDates = false) {
  const today = getTodayIn(isHijri);
  return countTo(!allowFutureDates && year === today.year ? today.month : 12);
}

/** The days that a picker offers for a month: those of this month end with today. */
export function getMonthDays(
  month: number,
  year: number,
  isHijri: boolean,
  allowFutureDates: boolean,
) {
  const today = getTodayIn(isHijri);
  const isThisMonth = month === today.month && year === today.year;
  return countTo(!allowFutureDates && isThisMonth ? today.day : countDays(month, year, isHijri));
}
