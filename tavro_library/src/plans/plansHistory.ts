/*
 * Turns plan events from the server into the day groups that a history screen lists. The events
 * are sorted and grouped by the date part of their timestamp, then each becomes an item with a
 * title, status, time of day and typed allowances. Nothing is fetched or stored here: the caller
 * brings the events, the catalogue contents and the language.
 */
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import type { PlanEvent } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { formatHistoryDayLabel } from '../foundation/helpers/dayLabels';
import {
  extractDatePart,
  extractTimeOfDay,
  parseDateTime,
} from '../foundation/helpers/serverDates';
import {
  PlanHistoryItemAllowanceEnum,
  PlanHistoryStatusEnum,
  PlansHistoryServerItemEnum,
} from '../foundation/values/history';
import { groupInOrder } from './groupInOrder';

/** What happened to a plan or an add-on, as the screens show it. */
export interface PlanHistoryItem {
  id: string;
  name: string;
  /**
   * Absent when the server's status has no entry in the map below; the event is still listed.
   */
  status?: PlanHistoryStatusEnum;
  time: string;
  /** The line that it belongs to. */
  relatedSubscriptionMsisdn?: string;
  allowances?: { name: string; type: PlanHistoryItemAllowanceEnum }[];
}

export interface PlanHistoryGroup {
  date: string;
  items: PlanHistoryItem[];
}

const PLAN_HISTORY_STATUS_MAP: Partial<Record<string, PlanHistoryStatusEnum>> = {
  [PlansHistoryServerItemEnum.Active]: PlanHistoryStatusEnum.Active,
  [PlansHistoryServerItemEnum.Inactive]: PlanHistoryStatusEnum.Deactivated,
  [PlansHistoryServerItemEnum.Suspended]: PlanHistoryStatusEnum.Paused,
  [PlansHistoryServerItemEnum.PreActive]: PlanHistoryStatusEnum.PreActive,
};

const { Data, Voice, Other } = PlanHistoryItemAllowanceEnum;

/**
 * Keys must stay in upper case, since units are upper-cased before the lookup.
 */
const ALLOWANCE_TYPES: Partial<Record<string, PlanHistoryItemAllowanceEnum>> = {
  GB: Data,
  MB: Data,
  KILOBYTES: Data,
  BYTES: Data,
  MINUTES: Voice,
  MIN: Voice,
};

/**
 * A unit of 'gb' is looked up as 'GB' and gives Data; an unlisted or missing unit gives Other.
 */
export const getPlanHistoryAllowanceType = (unit = '') =>
  ALLOWANCE_TYPES[unit.toUpperCase()] ?? Other;

/**
 * The catalogue title in the asked language wins, then the event's own name, then an empty string.
 * The number is passed on only with a subscription id, and `allowances` is left out altogether
 * when there are none.
 */
const mapPlanEvent = (
  { id, name = '', status = '', eventDate = '', phoneNumber, subscriptionId, allowance }: PlanEvent,
  contents: readonly CatalogueContentProduct[],
  language: string,
): PlanHistoryItem => ({
  id,
  name: contents.find(({ productId }) => productId === id)?.content?.[language]?.title ?? name,
  status: PLAN_HISTORY_STATUS_MAP[status],
  time: extractTimeOfDay(eventDate),
  relatedSubscriptionMsisdn: subscriptionId && phoneNumber,
  ...(allowance?.length && {
    allowances: allowance.map(({ name: allowanceName = '', unit }) => ({
      name: allowanceName,
      type: getPlanHistoryAllowanceType(unit),
    })),
  }),
});

/** Newest first. */
export function mapPlansHistory(
  events: readonly PlanEvent[],
  contents: readonly CatalogueContentProduct[],
  translator: Translate,
  language: string,
): PlanHistoryGroup[] {
  // Events whose date can't be read count as time 0, so they sink below those of recent years.
  const getTime = ({ eventDate = '' }: PlanEvent) => parseDateTime(eventDate) ?? 0;
  // Sorts a copy, because `sort` would reorder the caller's own array.
  const newestFirst = [...events].sort((one, other) => getTime(other) - getTime(one));
  const days = groupInOrder(newestFirst, ({ eventDate = '' }) => extractDatePart(eventDate));
  return days.map(([day, ofDay]) => ({
    date: day && formatHistoryDayLabel(day, translator),
    items: ofDay.map((event) => mapPlanEvent(event, contents, language)),
  }));
}
