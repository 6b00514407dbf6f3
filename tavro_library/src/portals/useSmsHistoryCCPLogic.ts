/*
 * Builds the pages of a text message history for the selected line. The session gives the phone
 * number, `usePagedHistory` holds the dates and the page and calls `loadPage` with them, and the
 * entries that come back are mapped to rows with ready texts. The number is also the owner of that
 * paged state, which ties the rows to one line.
 */
import {
  type CommunicationMessage,
  fetchCommunicationMessages,
} from '../foundation/calls/communicationManagement';
import { getLastYearRange } from '../foundation/helpers/histories';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { requirePage, toQueryDates, usePagedHistory } from './usePagedHistory';

const MESSAGES_ON_A_PAGE = 10;

/** A text message that a customer was sent. */
export interface SmsHistoryRow {
  id: string;
  /** "05/03/2024 2:07:00 PM" */
  timeStamp: string;
  sender: string;
  receiver: string;
  content: string;
}

/** From "05.03.2024 14:07". */
function formatSendTime(sendTime = '') {
  // "05.03.2024 14:07" gives 14 % 12 = 2 and "PM"; at "00:07" the remainder 0 becomes 12, so it
  // reads "12:07:00 AM". The seconds are always written as 00. A text without minutes is returned
  // as it came.
  const [date = '', time = ''] = sendTime.split(' ');
  const [hours = '', minutes] = time.split(':');
  if (!minutes) return sendTime;
  const half = Number(hours) < 12 ? 'AM' : 'PM';
  return `${date.replaceAll('.', '/')} ${Number(hours) % 12 || 12}:${minutes}:00 ${half}`;
}

const mapSmsHistoryRow = (message: CommunicationMessage): SmsHistoryRow => ({
  id: message.id,
  timeStamp: formatSendTime(message.sendTime),
  sender: message.sender?.name ?? '',
  receiver: message.receiver?.[0]?.phoneNumber ?? '',
  content: message.content ?? '',
});

/** The text messages that the selected line was sent, for agents. */
export function useSmsHistoryCCPLogic(callbacks: LoadingCallbacks) {
  const phoneNumber = findSelectedNumber(useSession().session);
  const { rows, paging } = usePagedHistory({
    ...callbacks,
    owner: phoneNumber ?? '',
    getDefaultDates: getLastYearRange,
    loadPage: async (dates, page) => {
      const { entries, readCount } = await requirePage(
        fetchCommunicationMessages({
          phoneNumber: phoneNumber ?? raise(),
          page,
          limit: MESSAGES_ON_A_PAGE,
          dates: toQueryDates(dates),
        }),
      );
      // A count of 0 still makes one page, so an empty history has a page to stand on.
      return { rows: entries.map(mapSmsHistoryRow), pageCount: readCount('x-total-pages') || 1 };
    },
  });
  return { smsHistoryPageData: rows, ...paging };
}
