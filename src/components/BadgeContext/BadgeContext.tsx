import { createContext, use, useMemo, useState, type ReactNode } from 'react';
import { carryIntoOverlays } from '../overlay/surroundings';

interface InboxVisit {
  /** The user has just left the inbox, or a push has come: its badge may be out of date. */
  fromInbox: boolean;
  setFromInbox: (fromInbox: boolean) => void;
}

const BadgeContext = carryIntoOverlays(
  createContext<InboxVisit>({ fromInbox: false, setFromInbox: () => {} }),
);

export function BadgeContextProvider({ children }: { children: ReactNode }) {
  const [fromInbox, setFromInbox] = useState(false);
  const visit = useMemo(() => ({ fromInbox, setFromInbox }), [fromInbox]);
  return <BadgeContext value={visit}>{children}</BadgeContext>;
}

export const useBadge = () => use(BadgeContext);
