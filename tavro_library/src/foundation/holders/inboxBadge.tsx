/*
 * Shares the number for the inbox badge through context, with a function that merges partial
 * changes into it. The end of a session puts the number back to 0. Without the provider it stays
 * 0, and an update just warns.
 */
import { createContext, type ReactNode, useEffect, useMemo, useState } from 'react';
import { warnOfMissing } from '../configuration/warnings';
import { onSessionEnd } from '../session/sessionStore';

export interface InboxBadge {
  /** How many notifications of the inbox to flag. */
  badgeNumber: number;
}

export interface InboxNotification {
  inbox: InboxBadge;
  updateInboxContextValue: (changes: Partial<InboxBadge>) => void;
}

const EMPTY_INBOX: InboxBadge = { badgeNumber: 0 };

export const InboxNotificationContext = createContext<InboxNotification>({
  inbox: EMPTY_INBOX,
  updateInboxContextValue: () => warnOfMissing('InboxProvider'),
});

export function InboxProvider({ children }: { children?: ReactNode }) {
  const [inbox, setInbox] = useState(EMPTY_INBOX);
  // Created once, so its identity is stable. It merges into the newest state, so two changes in
  // one batch both count.
  const [updateInboxContextValue] = useState(
    () => (changes: Partial<InboxBadge>) => setInbox((current) => ({ ...current, ...changes })),
  );
  useEffect(() => onSessionEnd(() => setInbox(EMPTY_INBOX)), []);
  const value = useMemo(
    () => ({ inbox, updateInboxContextValue }),
    [inbox, updateInboxContextValue],
  );
  return <InboxNotificationContext value={value}>{children}</InboxNotificationContext>;
}
