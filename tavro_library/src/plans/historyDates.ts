/** The days that a history shows. */
export interface HistoryDates {
  selectedStartDate?: Date;
  selectedEndDate?: Date;
  /** The range in words. */
  dateLabel?: string;
}

/** So many days up to a moment, today included. */
const getLastDays = (days: number, now: Date) => ({
  selectedStartDate: new Date(now.getFullYear(), now.getMonth(), now.getDate() - days + 1),
  selectedEndDate: now,
});

/** What a history shows when it is opened: the last week. */
export const getDefaultHistoryDates = (now = new Date()) => getLastDays(7, now);

/** The ranges that can be chosen with one press, all up to the same moment. */
export const getHistoryDateChoices = (now = new Date()) => [
  {
    label: 'historyPage.filter.date.lastDay',
    dates: { selectedStartDate: now, selectedEndDate: now },
  },
  { label: 'historyPage.filter.date.lastWeek', dates: getDefaultHistoryDates(now) },
  { label: 'historyPage.filter.date.lastMonth', dates: getLastDays(30, now) },
];
