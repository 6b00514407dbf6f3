import type { Translate } from '../configuration/libraryConfig';

/** Ends of the translation keys, in calendar order. */
export const MONTH_NAME_KEYS = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const;

const HIJRI_MONTH_NAME_KEYS = [
  'muharram',
  'safar',
  'rabiAlAwwal',
  'rabiAlThani',
  'jumadaAlAwwal',
  'jumadaAlThani',
  'rajab',
  'shaBan',
  'ramadan',
  'shawwal',
  'dhuAlAaDah',
  'dhuAlHijjah',
] as const;

export const generateArrayOfMonthLabels = (isHijri: boolean, translate: Translate) =>
  isHijri
    ? HIJRI_MONTH_NAME_KEYS.map((key) => translate(`calendar.hijri.month.${key}`))
    : MONTH_NAME_KEYS.map((key) => translate(`calendar.month.${key}`));

/** The name of a Gregorian month, counted from 1. */
export const translateMonthName = (translate: Translate, month: number) =>
  translate(`calendar.month.${MONTH_NAME_KEYS[month - 1]}`);
