/*
 * Loads the inbox messages of the selected line, one category at a time, and shapes them into
 * sections for a page. Nothing is requested until a caller opens the inbox or picks a category;
 * from then on a key made of line and category decides what is loaded. A load fetches the
 * messages, groups them into sections and reports the size of the unread section to the badge.
 * Opening and closing leaves the loaded sections as they are: the flipped keys are kept beside
 * them and laid over them at each render.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  InboxCategoryNameEnum,
  InboxNotificationStatus,
  InboxNotificationType,
} from '../foundation/values/inbox';
import { groupInboxNotifications, type InboxNotificationSection } from './inboxSections';
import { fetchInboxMessages } from './messageCalls';
import { useInboxBadge } from './useInboxBadge';

/**
 * Here the title is a translation key; the hook hands out copies in which it has been translated.
 */
export interface InboxCategory {
  id: string;
  title: string;
  name: InboxCategoryNameEnum;
}

const { ALL, OFFERS, ALERTS, NOTIFICATIONS } = InboxCategoryNameEnum;

const ALL_MESSAGES = { id: '1', title: 'inboxPage.categories.all.title', name: ALL };

const CATEGORIES: readonly InboxCategory[] = [
  ALL_MESSAGES,
  { id: '2', title: 'inboxPage.categories.offers.title', name: OFFERS },
  { id: '3', title: 'inboxPage.categories.alerts.title', name: ALERTS },
  { id: '4', title: 'inboxPage.categories.notifications.title', name: NOTIFICATIONS },
];

export interface InboxOptions {
  language: string;
  translator: Translate;
  /** Puts the names of products into the messages that leave room for them. */
  shouldTranslateProducts?: boolean;
}

/** The messages of the selected line, those of one category at a time. */
export function useInboxLogic({
  language,
  translator,
  shouldTranslateProducts = true,
}: InboxOptions) {
  const { session } = useSession();
  const { enabledNotificationsProductTranslations, enableCampaignOfffersProductDetailsPage } =
    useFeatureTogglesContext();
  const { badgeNumber, beginCount, markNotificationsRead } = useInboxBadge();
  const [selectedCategory, setSelectedCategory] = useState(ALL_MESSAGES.id);
  const [isOpened, setIsOpened] = useState(false);
  // Starts without `of`, which equals the undefined `loaded` of an inbox that has no sections yet.
  const [flipped, setFlipped] = useState<Flipped>({ keys: [] });

  const { id: lineId, isAccount } = session.selectedAccountOrSubscription;
  // The account itself gets no messages.
  const hasMessages = isOpened && session.isUserAuthenticated && !isAccount;
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(
    hasMessages ? `${lineId}/${selectedCategory}` : undefined,
    async () => {
      const name = CATEGORIES.find(({ id }) => id === selectedCategory)?.name;
      // Begun before the first await and finished only when the sections are there, so the count
      // spans the request and the grouping.
      const finishCount = beginCount();
      const messages = await requireAnswer(
        fetchInboxMessages({
          phoneNumber: findSelectedNumber(session) ?? raise(),
          category: name === ALL ? undefined : name,
          language,
        }),
      );
      const sections = await groupInboxNotifications(messages, {
        language,
        translator,
        shouldTranslateProducts:
          shouldTranslateProducts && enabledNotificationsProductTranslations === true,
        shouldFetchProductsDetailsPage: enableCampaignOfffersProductDetailsPage === true,
      });
      // Without an unread section the count is 0.
      finishCount(sections.find(isUnread)?.notificationItems.length ?? 0);
      return sections;
    },
  );

  // After a failure the list is empty, even if an earlier result is still held.
  const loaded = hasFailed ? undefined : result;
  // A new load shows everything as it was at first.
  const keys = flipped.of === loaded ? flipped.keys : [];
  // Adds the key, or takes it out when it is already there: from [] to ["a"], and back to [] on
  // the second call. The sections are stored with it, since keys count only for the very array
  // they were made on.
  const flip = (key: string) =>
    setFlipped({
      of: loaded,
      keys: keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key],
    });

  return {
    notificationList: loaded ? flipStatuses(loaded, keys) : [],
    categories: CATEGORIES.map((category) => ({ ...category, title: translator(category.title) })),
    selectedCategory,
    notificationBadge: badgeNumber,
    notificationStatus: { hasError: hasFailed, isLoading, isWaiting: !isOpened },

    /** Begins; from then on the messages are always those of the selected line. */
    loadNotifications: () => setIsOpened(true),

    /** Loads the category, also when it is the one that is shown. */
    onChangeSelectedCategory(categoryId: string) {
      setIsOpened(true);
      // Selecting the same id again would leave the key unchanged and load nothing, hence the
      // explicit reload.
      if (categoryId === selectedCategory) reload();
      else setSelectedCategory(categoryId);
    },

    /** They stay among the new ones until the next load. */
    onReadNotifications: () =>
      markNotificationsRead(loaded?.find(isUnread)?.notificationItems ?? []),

    // A section's key is its bare type, a message's is type and id, so both fit in one list
    // without clashing.
    onChangeNotificationIsOpen: (type: InboxNotificationType) => flip(type),

    onChangeNotificationItemDetailsIsOpen: (type: InboxNotificationType, id: string) =>
      flip(itemKey(type, id)),
  };
}

/** The sections and messages that were opened or closed since they were loaded. */
interface Flipped {
  of?: readonly InboxNotificationSection[];
  keys: readonly string[];
}

const isUnread = ({ type }: InboxNotificationSection) => type === InboxNotificationType.UNREAD;

/**
 * The type is part of the key so that equal ids in two sections are flipped separately.
 */
const itemKey = (type: InboxNotificationType, id: string) => `${type}/${id}`;

/**
 * Returns copies in which a listed key turns OPEN into CLOSED and any other status into OPEN; what
 * isn't listed keeps its loaded status.
 */
function flipStatuses(
  sections: readonly InboxNotificationSection[],
  keys: readonly string[],
): InboxNotificationSection[] {
  const { OPEN, CLOSED } = InboxNotificationStatus;
  const getStatus = (status: InboxNotificationStatus, key: string) =>
    keys.includes(key) ? (status === OPEN ? CLOSED : OPEN) : status;
  return sections.map(({ type, status, notificationItems }) => ({
    type,
    status: getStatus(status, type),
    notificationItems: notificationItems.map((item) => ({
      ...item,
      status: getStatus(item.status, itemKey(type, item.id)),
    })),
  }));
}
