/** A date in numbers, in the calendar that the context tells; what couldn't be read is NaN. */
export interface DateValues {
  day: number;
  month: number;
  year: number;
}

export const padToTwoDigits = (number: number, pad: boolean) =>
  pad ? String(number).padStart(2, '0') : String(number);

export const withLeadingZero = (number: number) => padToTwoDigits(number, true);

export const isDateValid = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime());

export const startOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const isSameDay = (one: Date, other: Date) =>
  startOfDay(one).getTime() === startOfDay(other).getTime();

export const isToday = (date: Date) => isSameDay(date, new Date());

/** By the calendar: where clocks change, yesterday's midnight isn't always 24 hours before today's. */
export function isYesterday(date: Date) {
  const yesterday = new Date();
  yesterday.setDate(yesterday.getDate() - 1);
  return isSameDay(date, yesterday);
}

const MILLISECONDS_PER_SECOND = 1000;
export const MILLISECONDS_PER_DAY = 86_400 * MILLISECONDS_PER_SECOND;

/** Whole days from one date to a later one; 0 when there is no such span. */
export function daysBetween(from: Date, to: Date) {
  return isDateValid(from) && isDateValid(to) && from <= to
    ? Math.floor((to.getTime() - from.getTime()) / MILLISECONDS_PER_DAY)
    : 0;
}

/** Seconds, with their fraction, from one date to a later one; -1 when there is no such span. */
export function secondsBetween(from: Date, to: Date) {
  return isDateValid(from) && isDateValid(to) && from <= to
    ? (to.getTime() - from.getTime()) / MILLISECONDS_PER_SECOND
    : -1;
}

export const toDateValues = (date: Date): DateValues => ({
  day: date.getDate(),
  month: date.getMonth() + 1,
  year: date.getFullYear(),
});

/** Reads a text with the day first: "5/3/2024" or "05-03-2024". */
export function extractDate(text: string): DateValues {
  const [day, month, year] = text.split(text.includes('-') ? '-' : '/').map(Number);
  return { day: day ?? NaN, month: month ?? NaN, year: year ?? NaN };
}

/** "05-03-2024", or as the options say; empty for an invalid date. */
export function formatDate(
  date: Date,
  {
    separator = '-',
    leadingZero = true,
    shortYear = false,
    includeTime = false,
  }: {
    separator?: string;
    leadingZero?: boolean;
    shortYear?: boolean;
    includeTime?: boolean;
  } = {},
) {
  if (!isDateValid(date)) return '';
  const write = (number: number) => padToTwoDigits(number, leadingZero);
  const { day, month, year } = toDateValues(date);
  const yearText = String(year).slice(shortYear ? -2 : 0);
  const dateText = [write(day), write(month), yearText].join(separator);
  return includeTime
    ? `${dateText} ${write(date.getHours())}:${write(date.getMinutes())}`
    : dateText;
}

/** "09:05". */
export const formatTime = (date: Date) =>
  `${withLeadingZero(date.getHours())}:${withLeadingZero(date.getMinutes())}`;

/** Day and month as two digits each. */
export const formatDayAndMonth = (date: Date) => ({
  day: withLeadingZero(date.getDate()),
  month: withLeadingZero(date.getMonth() + 1),
});

/** "1990-07-04", the form in which dates are sent. */
export function formatQueryDate(date: Date) {
  const { day, month } = formatDayAndMonth(date);
  return `${date.getFullYear()}-${month}-${day}`;
}

export const formatBirthDate = formatQueryDate;
