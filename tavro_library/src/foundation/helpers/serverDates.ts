import { formatQueryDate, isDateValid, padToTwoDigits } from './dates';

/** The date of "2024-03-05 14:07:33.120". */
export const extractDatePart = (text: string) => text.split(' ')[0] ?? '';

/** Hour and minute of "2024-03-05 14:07:33.120", as written; empty without a time. */
export function extractTimeOfDay(text: string) {
  const [hours, minutes] = text.split(' ')[1]?.split('.')[0]?.split(':') ?? [];
  return minutes === undefined ? '' : `${hours}:${minutes}`;
}

/**
 * The local time of a server's date and time, to the minute; midnight without a readable time, and
 * nothing without a readable date.
 */
export function parseDateTime(text: string) {
  const [year = NaN, month = NaN, day = NaN] = extractDatePart(text).split('-').map(Number);
  if ([year, month, day].some(Number.isNaN)) return undefined;
  const [hours = 0, minutes = 0] = extractTimeOfDay(text).split(':').map(Number);
  const time = [hours, minutes].some(Number.isNaN)
    ? ([0, 0] as const)
    : ([hours, minutes] as const);
  return new Date(year, month - 1, day, ...time).getTime();
}

/** "2024-3-5", or as the options say; empty for an invalid date. */
export function formatDateWithSeparator({
  date: value,
  formatLeadingZero = false,
  dateSeparator = '-',
  displayYearLast = false,
}: {
  date: Date | number | string;
  formatLeadingZero?: boolean;
  dateSeparator?: string;
  displayYearLast?: boolean;
}) {
  const date = new Date(value);
  if (!isDateValid(date)) return '';
  const day = padToTwoDigits(date.getDate(), formatLeadingZero);
  const month = padToTwoDigits(date.getMonth() + 1, formatLeadingZero);
  const parts = [date.getFullYear(), month, day];
  return (displayYearLast ? parts.reverse() : parts).join(dateSeparator);
}

/** Adds the days of a date filter to an address that has a query already. */
export function appendDateRangeQuery(
  address: string,
  { selectedStartDate, selectedEndDate }: { selectedStartDate?: Date; selectedEndDate?: Date },
) {
  const start = selectedStartDate ? `&startDate=${formatQueryDate(selectedStartDate)}` : '';
  const end = selectedEndDate ? `&endDate=${formatQueryDate(selectedEndDate)}` : '';
  return address + start + end;
}
