import { getConfigs } from '../configuration/configs';
import { type DateValues, extractDate, toDateValues, withLeadingZero } from './dates';
import { isInHijriTable, toGregorianDay, toHijriDay } from './hijri';

/** A date of one calendar, also as text: "15/8/1410". */
export interface CalendarDate extends DateValues {
  /** The month counted from 0. */
  monthIndex: number;
  concat: string;
}

export enum FormatedDatesOutputFormat {
  YYYYMMDD,
  DDMMYYYY,
  DDMMYYYY_DASHED,
  YYYYMMDD_DASHED,
}

export const toCalendarDate = ({ day, month, year }: DateValues): CalendarDate => ({
  day,
  month,
  monthIndex: month - 1,
  year,
  concat: `${day}/${month}/${year}`,
});

/** Whether the year lies more than so many years back. Unreadable years don't. */
export function isYearOlderThan(text: string, years: number) {
  const { year } = extractDate(text);
  return year > 0 && year < new Date().getFullYear() - years;
}

/** A date text doesn't name its calendar; its year tells. */
export const isDateHijri = (text: string) => isYearOlderThan(text, 200);

/** The Hijri date of a text in either calendar; nothing when there is none. */
export function toHijriCalendarDate(text: string): CalendarDate | undefined {
  const date = extractDate(text);
  const hijri = isDateHijri(text) ? date : toHijriDay(date);
  return hijri && toCalendarDate(hijri);
}

/** Empty for a date that has no counterpart. */
export function convertGregorianToHijri(text: string) {
  const hijri = toHijriDay(extractDate(text));
  return hijri ? toCalendarDate(hijri).concat : '';
}

/** Today for a text that isn't a Hijri date, and empty for a date that has no counterpart. */
export function convertHijriToGregorian(text: string) {
  const hijri = extractDate(text);
  if (Number.isInteger(hijri.year) && !isInHijriTable(hijri.year)) return '';
  return toCalendarDate(toGregorianDay(hijri) ?? toDateValues(new Date())).concat;
}

const NO_DATE: DateValues = { day: 0, month: 0, year: 0 };

const withDateValues = (date: string | undefined) => ({
  date,
  dateValues: date ? extractDate(date) : NO_DATE,
});

/** The date in the Gregorian calendar, whichever calendar it is given in. */
export const getGregorianDateValue = (date?: string) =>
  withDateValues(date && isDateHijri(date) ? convertHijriToGregorian(date) : date);

/** The date in the Hijri calendar, whichever calendar it is given in. */
export const getHijriDateValue = (date?: string) =>
  withDateValues(date && !isDateHijri(date) ? convertGregorianToHijri(date) : date);

/** A birth date as the first identity check takes it: "1410-03-05", empty when there is none. */
export function toHijriIsoDate(text: string) {
  const hijri = toHijriCalendarDate(text);
  return hijri
    ? [hijri.year, withLeadingZero(hijri.month), withLeadingZero(hijri.day)].join('-')
    : '';
}

/**
 * A birth date as the second identity check takes it. Its form asks for month and year only; the
 * server expects the configured day with them, not the day that the conversion gives.
 */
export function formatHijriBirthDateV2({
  birthdateMonth,
  birthdateYear,
}: {
  birthdateMonth: string;
  birthdateYear: string;
}) {
  const { defaultBirthDayFor2Fa: day } = getConfigs();
  const hijri = toHijriCalendarDate(`${day}/${birthdateMonth}/${birthdateYear}`);
  return hijri ? [hijri.year, withLeadingZero(hijri.month), day].join('-') : '';
}

type Layout = (day: string, month: string, year: string) => string;

const layouts: Record<FormatedDatesOutputFormat, Layout> = {
  [FormatedDatesOutputFormat.YYYYMMDD]: (day, month, year) => year + month + day,
  [FormatedDatesOutputFormat.DDMMYYYY]: (day, month, year) => day + month + year,
  [FormatedDatesOutputFormat.DDMMYYYY_DASHED]: (day, month, year) => `${day}/${month}/${year}`,
  [FormatedDatesOutputFormat.YYYYMMDD_DASHED]: (day, month, year) => `${year}/${month}/${day}`,
};

/** A date text in a fixed layout; parts that aren't typed yet stay empty. */
export function formatDateStringWithLeadingZeros(text: string, format: FormatedDatesOutputFormat) {
  if (!text) return '';
  const { day, month, year } = extractDate(text);
  const write = (part: number) => (Number.isNaN(part) ? '' : withLeadingZero(part));
  return layouts[format](write(day), write(month), Number.isNaN(year) ? '' : String(year));
}
