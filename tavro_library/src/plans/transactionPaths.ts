import { startOfDay } from '../foundation/helpers/dates';
import { buildQuery } from '../foundation/requests/urlEncoding';
import type { UserSession } from '../foundation/session/userSession';
import type { HistoryDates } from './historyDates';
import type { AppliedHistoryFilter } from './historyFilters';

enum HistoryRequestTypeEnum {
  SUMMARY = 'summary',
  FILTERS = 'filters',
}

const DEFAULT_DAYS = 7;

function getDefaultTransactionStart() {
  const start = new Date();
  start.setDate(start.getDate() - DEFAULT_DAYS);
  return start.toISOString();
}

const getEndOfDay = (day: Date) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate() + 1, 0, 0, 0, -1);

/**
 * The service expects the end as the clock on the wall shows it. West of Greenwich that lies hours
 * back, and would leave out the latest payments.
 */
const writeLocalTime = (moment: Date) =>
  new Date(moment.getTime() + Math.max(0, -moment.getTimezoneOffset()) * 60_000).toISOString();

/**
 * Payments are asked for by moments. Days chosen in the calendar are marked by their midnights, and
 * today by one moment alone; both mean the whole of each day.
 */
function buildTransactionDateQuery({ selectedStartDate, selectedEndDate }: HistoryDates) {
  if (!selectedStartDate) return `?${buildQuery({ startDate: getDefaultTransactionStart() })}`;
  if (!selectedEndDate) return `?${buildQuery({ startDate: selectedStartDate.toISOString() })}`;
  const end = selectedEndDate.getTime();
  const areWholeDays =
    end === selectedStartDate.getTime() || end === startOfDay(selectedEndDate).getTime();
  const [first, last] = areWholeDays
    ? [startOfDay(selectedStartDate), getEndOfDay(selectedEndDate)]
    : [selectedStartDate, selectedEndDate];
  return `?${buildQuery({ startDate: first.toISOString(), endDate: writeLocalTime(last) })}`;
}

/** While one line is in view, the service wants to know all lines of the account. */
const buildSubscriberQuery = ({
  selectedAccountOrSubscription,
  accountSubscriptions,
}: UserSession) =>
  selectedAccountOrSubscription.isAccount
    ? ''
    : `&${buildQuery({ subscriber: accountSubscriptions.map(({ msisdn }) => msisdn) })}`;

const buildPath = (session: UserSession, dates: HistoryDates, step = '') =>
  `payment-management/payments${step}${buildTransactionDateQuery(dates)}${buildSubscriberQuery(session)}`;

export const buildTransactionListPath = (session: UserSession, dates: HistoryDates) =>
  buildPath(session, dates);

export function buildTransactionTotalsPath(
  session: UserSession,
  dates: HistoryDates,
  filters: readonly AppliedHistoryFilter[] = [],
) {
  const filter = filters.map(({ value }) => value);
  const filterQuery = filter.length > 0 ? `&${buildQuery({ filter })}` : '';
  const type = HistoryRequestTypeEnum.SUMMARY;
  return `${buildPath(session, dates, '/history')}${filterQuery}&type=${type}`;
}

export const buildTransactionFiltersPath = (session: UserSession, dates: HistoryDates) =>
  `${buildPath(session, dates, '/history')}&type=${HistoryRequestTypeEnum.FILTERS}`;
