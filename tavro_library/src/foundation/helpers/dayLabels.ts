/*
 * Writes dates as labels for people, with month and day names from the translator. History
 * headings and filter ranges are put together from the same pieces: a numeric or month label, with
 * "Today" or "Yesterday" in front where it applies. Which day is today is read from the clock at
 * each call, so a label kept past midnight goes stale.
 */
import type { Translate } from '../configuration/libraryConfig';
import { isSameDay, isToday, isYesterday, withLeadingZero } from './dates';
import { translateMonthName } from './monthNames';
import { parseDateTime } from './serverDates';

const translateToday = (translate: Translate) => translate('historyPage.time.today.title');

/**
 * Undefined for any other day and for a missing time; the caller then shows the bare date.
 */
function getDayName(time: number | undefined, translate: Translate) {
  if (time === undefined) return undefined;
  if (isToday(new Date(time))) return translateToday(translate);
  return isYesterday(new Date(time)) ? translate('historyPage.time.yesterday.title') : undefined;
}

/** "Today, 05.03.24", with the comma of the language that the name is in. */
export const joinDayName = (name: string, day: string) =>
  `${name}${/\p{Script=Arabic}/u.test(name) ? '،' : ','} ${day}`;

/** The heading of a day in a history, from its "2024-03-05": "Today, 05.03.2024". */
export function formatHistoryDayLabel(day: string, translate: Translate) {
  // Reorders the text itself, "2024-03-05" to "05.03.2024", so no time zone can shift the date
  // shown. Only the day name needs the parsed time.
  const label = day.split('-').reverse().join('.');
  const dayName = getDayName(parseDateTime(day), translate);
  return dayName ? joinDayName(dayName, label) : label;
}

/** "Today, 05 Mar 24", or less of it. */
export function formatDayMonthLabel({
  translator,
  date,
  includeTodayLabel = false,
  includeYear = false,
  abreviateMonths = false,
}: {
  translator: Translate;
  date: Date;
  includeTodayLabel?: boolean;
  includeYear?: boolean;
  abreviateMonths?: boolean;
}) {
  // `getMonth` counts from 0, while the month names are asked for from 1.
  const monthName = translateMonthName(translator, date.getMonth() + 1);
  // Cuts the translated name to its first three characters, "March" to "Mar", in whatever language
  // it is.
  const month = abreviateMonths ? monthName.slice(0, 3) : monthName;
  // The last two digits of a four-digit year, 2024 to "24", with the space that sets them off.
  const year = includeYear ? ` ${String(date.getFullYear()).slice(2, 4)}` : '';
  const label = `${withLeadingZero(date.getDate())} ${month}${year}`;
  return includeTodayLabel && isToday(date)
    ? joinDayName(translateToday(translator), label)
    : label;
}

/** "March 5, 2024". */
export const formatLongDate = (date: Date, translate: Translate) =>
  translate('calendar.date.long', {
    day: date.getDate(),
    month: translateMonthName(translate, date.getMonth() + 1),
    year: date.getFullYear(),
  });

/** "2:07 PM". */
export const formatTimeOfDay = (date: Date, translate: Translate) =>
  translate(date.getHours() < 12 ? 'calendar.time.am' : 'calendar.time.pm', {
    time: `${date.getHours() % 12 || 12}:${withLeadingZero(date.getMinutes())}`,
  });

/** What a date filter is set to: "28 Feb - 05 Mar 24", one day, or nothing. */
export function formatDateRangeLabel(
  translator: Translate,
  abreviateMonths: boolean,
  start?: Date,
  end?: Date,
) {
  // The day name is always allowed here, so a range that ends today reads "28 Feb - Today, 05 Mar
  // 24".
  const write = (date: Date, includeYear = true) =>
    formatDayMonthLabel({
      translator,
      date,
      includeTodayLabel: true,
      includeYear,
      abreviateMonths,
    });
  // One missing end, or both on the same day, gives a single day; with neither, `day` is undefined
  // and so is the result.
  if (!start || !end || isSameDay(start, end)) {
    const day = start ?? end;
    return day && write(day);
  }
  // Within one year the start leaves its year out, as the end shows it: "28 Feb - 05 Mar 24", but
  // "28 Dec 23 - 05 Jan 24".
  const isOverNewYear = start.getFullYear() !== end.getFullYear();
  return `${write(start, isOverNewYear)} - ${write(end)}`;
}
