import { gregorianToHijri, hijriToGregorian } from '@tabby_ai/hijri-converter';
import { type DateValues, toDateValues } from './dates';

/** The years of the Umm al-Qura table; August 1924 to November 2077. */
const FIRST_YEAR = 1343;
const LAST_DAY: DateValues = { day: 30, month: 12, year: 1500 };

export const isInHijriTable = (year: number) => year >= FIRST_YEAR && year <= LAST_DAY.year;

/** The converter checks ranges by throwing, but lets parts through that aren't whole numbers. */
function convert(date: DateValues, converter: (date: DateValues) => DateValues) {
  if (![date.day, date.month, date.year].every(Number.isInteger)) return undefined;
  try {
    return converter(date);
  } catch {
    return undefined;
  }
}

function isGregorianDay({ day, month, year }: DateValues) {
  const date = new Date(year, month - 1, day);
  return date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day;
}

/** The same day in the Umm al-Qura calendar; nothing for a date that isn't one or isn't in its table. */
export const toHijriDay = (date: DateValues) =>
  isGregorianDay(date) ? convert(date, gregorianToHijri) : undefined;

/** The same day in the Gregorian calendar; nothing for a date that isn't one or isn't in the table. */
export const toGregorianDay = (date: DateValues) => convert(date, hijriToGregorian);

/** A clock set beyond the table stands at its last day. */
export const getHijriToday = () => toHijriDay(toDateValues(new Date())) ?? LAST_DAY;
