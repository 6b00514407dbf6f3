import { useRef, useState } from 'react';
import type { Translate } from '../configuration/libraryConfig';
import {
  type CalendarDate,
  convertHijriToGregorian,
  isDateHijri,
  isYearOlderThan,
  toCalendarDate,
  toHijriCalendarDate,
} from './birthDates';
import { CalendarFieldType, getMonthDays, getSelectableMonths, getTodayIn } from './calendars';
import { type DateValues, extractDate } from './dates';
import { generateArrayOfMonthLabels } from './monthNames';

const YEARS_OFFERED = 100;

/** The date, or today for one that lies beyond the wheels. Day and month are not looked at. */
function clampGregorianPickerDate(text: string, allowFutureDates: boolean) {
  const today = toCalendarDate(getTodayIn(false));
  const isTooLate = !allowFutureDates && extractDate(text).year > today.year;
  return isTooLate || isYearOlderThan(text, YEARS_OFFERED - 1) ? today.concat : text;
}

function toGregorianCalendarDate(text: string, allowFutureDates: boolean) {
  const gregorian = isDateHijri(text) ? convertHijriToGregorian(text) : text;
  return toCalendarDate(extractDate(clampGregorianPickerDate(gregorian, allowFutureDates)));
}

function getStartingDate(initialValue: string, isHijri: boolean, allowFutureDates: boolean) {
  const date = isHijri
    ? toHijriCalendarDate(initialValue)
    : toGregorianCalendarDate(initialValue, allowFutureDates);
  // A date that is only half typed has empty parts.
  const isComplete = date && date.day > 0 && date.month > 0 && date.year > 0;
  return isComplete ? date : toCalendarDate(getTodayIn(isHijri));
}

function getSelectableYears(isHijri: boolean, allowFutureDates: boolean) {
  const first = getTodayIn(isHijri).year - YEARS_OFFERED + 1;
  const length = allowFutureDates ? 2 * YEARS_OFFERED : YEARS_OFFERED;
  return Array.from({ length }, (_, index) => first + index);
}

/**
 * A date picker with a wheel each for day, month and year, in one calendar. It starts from the
 * initial value and takes no later one: a screen that changes the calendar mounts a new picker.
 */
export function useDatePicker({
  initialValue,
  setDateCallback,
  translator,
  isHijri,
  allowFutureDates,
}: {
  /** With the day first, in either calendar; today when it is empty or half typed. */
  initialValue: string;
  /** Gets every new date with the day first, in the picker's calendar: "31/1/2024". */
  setDateCallback: (date: string) => void;
  translator: Translate;
  isHijri: boolean;
  allowFutureDates: boolean;
}) {
  const [held, setHeld] = useState(() => getStartingDate(initialValue, isHijri, allowFutureDates));
  // Two wheels can come to rest before the next drawing; the second must not undo the first.
  const newest = useRef<CalendarDate>(held);
  // On its way a wheel passes months without such a day, which must not cost the next one its day.
  const turn = useRef<{ field?: CalendarFieldType; from: CalendarDate }>({ from: held });

  const days = getMonthDays(held.month, held.year, isHijri, allowFutureDates);
  const months = getSelectableMonths(held.year, isHijri, allowFutureDates);
  const years = getSelectableYears(isHijri, allowFutureDates);

  /** Moves the date to the nearest one that the wheels offer. */
  function fitToWheels({ day, month, year }: DateValues) {
    const lastMonth = getSelectableMonths(year, isHijri, allowFutureDates).length;
    const fittingMonth = Math.min(month, lastMonth);
    const lastDay = getMonthDays(fittingMonth, year, isHijri, allowFutureDates).length;
    return toCalendarDate({ day: Math.min(day, lastDay), month: fittingMonth, year });
  }

  const indexes: Record<CalendarFieldType, number> = {
    [CalendarFieldType.DAY]: days.indexOf(held.day),
    [CalendarFieldType.MONTH]: held.monthIndex,
    [CalendarFieldType.YEAR]: years.indexOf(held.year),
  };

  return {
    carouselValues: {
      days,
      months,
      monthLabels: generateArrayOfMonthLabels(isHijri, translator),
      years,
    },

    /** Takes a day, a month counted from 0, or a year. */
    onChangeDate(value: number, field: CalendarFieldType) {
      const changed = field === CalendarFieldType.MONTH ? value + 1 : value;
      if (turn.current.field !== field) turn.current = { field, from: newest.current };
      const date = fitToWheels({ ...turn.current.from, [field]: changed });
      newest.current = date;
      setHeld(date);
      setDateCallback(date.concat);
    },

    /** Where a wheel stands; at its start for a date of more than a century ago. */
    getCurrentIndex: (field: CalendarFieldType) => Math.max(0, indexes[field]),

    dateValues: {
      year: held.year,
      day: held.day,
      month: held.month,
      monthIndex: held.monthIndex,
    },
  };
}
