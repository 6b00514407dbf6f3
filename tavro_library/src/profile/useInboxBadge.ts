import { useContext, useRef } from 'react';
import { InboxNotificationContext } from '../foundation/holders/inboxBadge';
import { createNewest } from '../foundation/newest';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { followRequestUser } from '../foundation/session/requestTokens';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { countUnreadMessages } from './messageBody';
import { fetchInboxMessages, markMessagesRead } from './messageCalls';

/** The tab bar and the open inbox count for one badge: whoever began last is right. */
const startCount = createNewest();

/** The number of messages that the selected line has yet to read, as the whole app shows it. */
export function useInboxBadge() {
  const { inbox, updateInboxContextValue } = useContext(InboxNotificationContext);
  const { session } = useSession();
  const countedFor = useRef<string | null>(null);
  // The account itself gets no messages.
  const msisdn = findSelectedNumber(session);

  const show = (badgeNumber: number) => updateInboxContextValue({ badgeNumber });

  /** Call it before the messages are asked for, and what it returns with their number. */
  const beginCount = () => {
    const isNewest = startCount();
    const isSameUser = followRequestUser();
    return (count: number) => {
      if (isNewest() && isSameUser()) show(count);
    };
  };

  return {
    badgeNumber: inbox.badgeNumber,
    beginCount,

    async countAgain(language: string) {
      const finishCount = beginCount();
      // Another line's number is worth nothing, however long this one's takes.
      if (!msisdn || countedFor.current !== msisdn) show(0);
      if (!msisdn) return;
      countedFor.current = msisdn;
      const response = await fetchInboxMessages({ phoneNumber: msisdn, language });
      if (response.status === ResponseStatusEnum.SUCCESS)
        finishCount(countUnreadMessages(response.data));
    },

    /** Tells whether the back end has taken it. */
    async markNotificationsRead(messages: readonly { id: string }[]) {
      if (messages.length === 0) return false;
      const { status } = await markMessagesRead(messages);
      if (status === ResponseStatusEnum.ERROR) return false;
      // Begun anew, since a count that is under way may still have seen them unread.
      beginCount()(0);
      return true;
    },
  };
}
