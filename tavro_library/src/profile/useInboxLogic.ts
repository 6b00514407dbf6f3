import { useContext, useRef, useState } from 'react';
import { InboxNotificationContext } from '../foundation/holders/inboxBadge';
import { useNewest } from '../foundation/newest';
import { isListOf, orNoContent } from '../foundation/requests/answers';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { InboxCategoryNameEnum, InboxNotificationType } from '../foundation/values/inbox';

/** A message as the back end keeps it for a line. */
interface ServerInboxMessage {
  id: string;
  state?: string;
}

const ALL_MESSAGES = '1';

const categoryNames: Record<string, InboxCategoryNameEnum> = {
  '2': InboxCategoryNameEnum.OFFERS,
  '3': InboxCategoryNameEnum.ALERTS,
  '4': InboxCategoryNameEnum.NOTIFICATIONS,
};

const fetchInboxMessages = (phoneNumber: string, categoryId: string, language: string) =>
  httpGet<ServerInboxMessage[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.CommunicationManagement,
      path: 'messages',
      query: buildQuery({ phoneNumber, category: categoryNames[categoryId] }),
    }),
    { language, answer: orNoContent(isListOf()) },
  );

/** Counts the messages that the selected line has yet to read, for the badge of the inbox. */
export function useInboxLogic({ language }: { language: string }) {
  const { session } = useSession();
  const { updateInboxContextValue } = useContext(InboxNotificationContext);
  const [selectedCategory, setSelectedCategory] = useState(ALL_MESSAGES);
  const startLoad = useNewest();
  const countedFor = useRef<string | null>(null);

  // The account itself gets no messages.
  const msisdn = findSelectedNumber(session);

  return {
    selectedCategory,
    async onChangeSelectedCategory(categoryId: string) {
      setSelectedCategory(categoryId);
      const isNewest = startLoad();
      // Another line's number is worth nothing, however long this one's takes.
      if (!msisdn || countedFor.current !== msisdn) updateInboxContextValue({ badgeNumber: 0 });
      if (!msisdn) return;
      countedFor.current = msisdn;
      const response = await fetchInboxMessages(msisdn, categoryId, language);
      if (!isNewest() || response.status === ResponseStatusEnum.ERROR || !response.data) return;
      const unread = response.data.filter(({ state }) => state !== InboxNotificationType.READ);
      updateInboxContextValue({ badgeNumber: unread.length });
    },
  };
}
