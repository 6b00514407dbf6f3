/*
 * Sorts a customer's messages into an unread and a read section, with the texts, times and
 * availability that the inbox displays. The products that the messages refer to are looked up
 * together first; then each message is read, mapped to an item and added to its section. Messages
 * are ordered before that loop, because the day labels depend on what has already been added.
 */
import type { CampaignParams } from '../catalogue/productBasketInputs';
import type { ProductData } from '../catalogue/productData';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { type ContentPicture, ImageParser } from '../foundation/helpers/contentPictures';
import {
  formatDate,
  formatTime,
  isDateValid,
  isToday,
  MILLISECONDS_PER_DAY,
} from '../foundation/helpers/dates';
import { joinDayName } from '../foundation/helpers/dayLabels';
import { InboxNotificationStatus, InboxNotificationType } from '../foundation/values/inbox';
import { WeekDaysEnum } from '../foundation/values/weekDays';
import { isRead, type MessageBody, readInboxBody, type ServerInboxMessage } from './messageBody';
import {
  findMessageProducts,
  type InboxNotificationTarget,
  type MessageReading,
  readMessage,
} from './messageContent';

/** Until when what a message offers can be had. */
export interface MessageAvailability {
  /**
   * False as well when the message names no end or one that can't be read as a date.
   */
  isAvailable: boolean;
  /** Whole days, begun ones included. */
  daysAvailable?: number;
}

/** A message as the inbox shows it. */
export interface InboxNotificationItem {
  id: string;
  title: string;
  description: string;
  /** Where its main button leads; absent for a product whose page can't be opened. */
  target?: InboxNotificationTarget;
  primaryButtonName: string;
  /** What it shows when it is opened. */
  details?: {
    images: ContentPicture[];
    description: string;
    actionButtons: { name?: string; target?: string }[];
  };
  /** "09:05". */
  time: string;
  /** The day, on the newest message of each day in a section. */
  period: string;
  availability: MessageAvailability;
  /**
   * Every item is built as closed, unlike the sections, one of which starts open.
   */
  status: InboxNotificationStatus;
  campaignParams?: CampaignParams;
}

export interface InboxNotificationSection {
  type: InboxNotificationType;
  status: InboxNotificationStatus;
  /** Newest first. */
  notificationItems: InboxNotificationItem[];
}

type Moment = string | number | undefined;

/**
 * A missing moment is turned into an invalid date, and an invalid date into undefined, so callers
 * have just one case to handle.
 */
const toDate = (moment: Moment) => {
  const date = new Date(moment ?? '');
  return isDateValid(date) ? date : undefined;
};

/**
 * An absent end counts as 1970, which is long past. Begun days are rounded up: 25 hours left give
 * 25 / 24 = 1.04 and so 2 days, a single minute gives 1, and an end that is exactly now gives
 * none.
 */
function getMessageAvailability(end: Moment): MessageAvailability {
  const left = (toDate(end)?.getTime() ?? 0) - Date.now();
  return left > 0
    ? { isAvailable: true, daysAvailable: Math.ceil(left / MILLISECONDS_PER_DAY) }
    : { isAvailable: false };
}

/** Those without a time come last. */
const compareMessagesNewestFirst = (one: Moment, other: Moment) =>
  (toDate(other)?.getTime() ?? 0) - (toDate(one)?.getTime() ?? 0);

/** "Today, 03.03.25". */
function formatNotificationPeriod(date: Date, translator: Translate) {
  // The number from getDay, 0 for Sunday to 6 for Saturday, is looked up in the enum for the name
  // that completes the translation key.
  const day = isToday(date)
    ? translator('reVidadPage.planAction.today')
    : translator(`weekDays.${WeekDaysEnum[date.getDay()]}`);
  return joinDayName(day, formatDate(date, { separator: '.', shortYear: true }));
}

/**
 * Compares the label with those of all items added so far. Of three messages with two from the
 * same day, the first keeps its label, the second gets an empty one and the third shows its own
 * day. This puts the label on the newest message only if the items arrive newest first.
 */
const blankRepeatedPeriod = (
  items: readonly Pick<InboxNotificationItem, 'period'>[],
  label: string,
) => (items.some(({ period }) => period === label) ? '' : label);

/**
 * Images may come singly or in a list. When there is no image, description or button, undefined
 * says that opening the message would show nothing more.
 */
function mapDetails(body: MessageBody): InboxNotificationItem['details'] {
  const images = body.images ? [body.images].flat() : [];
  const description = body.description ?? '';
  const actionButtons = body.actionButtons ?? [];
  if (images.length === 0 && description === '' && actionButtons.length === 0) return undefined;
  return { images: images.map(ImageParser.parseRenditionImages), description, actionButtons };
}

function mapInboxNotificationItem(
  { id, timestamp, characteristic }: ServerInboxMessage,
  body: MessageBody,
  products: readonly ProductData[],
  { translator, ...reading }: MessageReading & { translator: Translate },
): InboxNotificationItem {
  // Everything that reading yields besides the content, such as the target and the campaign, is
  // kept together and spread into the item last, so it would win over a field of the same name.
  const { content, ...leading } = readMessage(body, characteristic, products, reading);
  // A message without a readable time is still shown, with an empty time and day.
  const created = toDate(timestamp?.created);
  return {
    id,
    title: content.title ?? '',
    description: content.smallDescription ?? '',
    primaryButtonName: content.primaryButtonName ?? '',
    details: mapDetails(content),
    time: created ? formatTime(created) : '',
    period: created ? formatNotificationPeriod(created, translator) : '',
    availability: getMessageAvailability(timestamp?.duration),
    status: InboxNotificationStatus.CLOSED,
    ...leading,
  };
}

/** New messages, then those that were read; the first of the two that has any is open. */
export async function groupInboxNotifications(
  messages: readonly ServerInboxMessage[],
  reading: MessageReading & { translator: Translate },
): Promise<InboxNotificationSection[]> {
  const products = await findMessageProducts(messages, reading);
  const unread: InboxNotificationItem[] = [];
  const read: InboxNotificationItem[] = [];
  // Sorts a copy, since the caller's list is read-only. The order carries over to both sections,
  // as items are only ever appended.
  const sorted = [...messages].sort((one, other) =>
    compareMessagesNewestFirst(one.timestamp?.created, other.timestamp?.created),
  );
  for (const message of sorted) {
    const body = readInboxBody(message);
    // A message whose body can't be read is left out and doesn't stop the others.
    if (!body) continue;
    const item = mapInboxNotificationItem(message, body, products, reading);
    const items = isRead(message) ? read : unread;
    // The label is compared within the item's own section, so the same day can stand once among
    // the unread and once among the read.
    items.push({ ...item, period: blankRepeatedPeriod(items, item.period) });
  }
  const { OPEN, CLOSED } = InboxNotificationStatus;
  const { READ, UNREAD } = InboxNotificationType;
  // Both sections are returned even when empty, and exactly one is open: the unread one if it has
  // items, otherwise the read one, also when there are no messages at all.
  return [
    { type: UNREAD, status: unread.length > 0 ? OPEN : CLOSED, notificationItems: unread },
    { type: READ, status: unread.length > 0 ? CLOSED : OPEN, notificationItems: read },
  ];
}
