/*
 * Turns months into translated names by their position in two lists of translation keys, one
 * Gregorian and one Hijri. The caller passes the translate function, so nothing is translated
 * before a name is asked for.
 */
import type { Translate } from '../configuration/libraryConfig';

/**
 * The order matters: translateMonthName takes month 1 from index 0, so month 12 is index 11.
 */
const MONTH_NAME_KEYS = [
  'calendar.month.january',
  'calendar.month.february',
  'calendar.month.march',
  'calendar.month.april',
  'calendar.month.may',
  'calendar.month.june',
  'calendar.month.july',
  'calendar.month.august',
  'calendar.month.september',
  'calendar.month.october',
  'calendar.month.november',
  'calendar.month.december',
];

const HIJRI_MONTH_NAME_KEYS = [
  'calendar.hijri.month.muharram',
  'calendar.hijri.month.safar',
  'calendar.hijri.month.rabiAlAwwal',
  'calendar.hijri.month.rabiAlThani',
  'calendar.hijri.month.jumadaAlAwwal',
  'calendar.hijri.month.jumadaAlThani',
  'calendar.hijri.month.rajab',
  'calendar.hijri.month.shaBan',
  'calendar.hijri.month.ramadan',
  'calendar.hijri.month.shawwal',
  'calendar.hijri.month.dhuAlAaDah',
  'calendar.hijri.month.dhuAlHijjah',
];

/**
 * The labels keep calendar order, so the label of month n is at index n - 1.
 */
export const generateArrayOfMonthLabels = (isHijri: boolean, translate: Translate) =>
  (isHijri ? HIJRI_MONTH_NAME_KEYS : MONTH_NAME_KEYS).map((key) => translate(key));

/** The name of a Gregorian month, counted from 1. */
export const translateMonthName = (translate: Translate, month: number) =>
  translate(MONTH_NAME_KEYS[month - 1] ?? '');
