import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useInboxBadge, useSession } from 'tavro_library';
import { useBadge } from '../../../components/BadgeContext/BadgeContext';
import { useTranslation } from '../../../texts';

/** The number of unread messages; read again for another line and when it may be out of date. */
export function useInboxCount(): number {
  const { language } = useTranslation().i18n;
  const { badgeNumber, countAgain } = useInboxBadge();
  const { id } = useSession().session.selectedAccountOrSubscription;
  const { fromInbox, setFromInbox } = useBadge();
  const isFocused = useIsFocused();

  const count = useEffectEvent(() => void countAgain(language));
  useEffect(() => count(), [id]);
  useEffect(() => {
    if (!fromInbox || !isFocused) return;
    count();
    setFromInbox(false);
  }, [fromInbox, isFocused, setFromInbox]);

  return badgeNumber;
}
