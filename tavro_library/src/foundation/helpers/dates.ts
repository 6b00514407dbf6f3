export const withLeadingZero = (value: number) => String(value).padStart(2, '0');

/** Day and month of a date as two digits each. */
export const formatDayAndMonth = (date: Date) => ({
  day: withLeadingZero(date.getDate()),
  month: withLeadingZero(date.getMonth() + 1),
});
