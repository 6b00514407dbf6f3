import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { InboxNotificationContext, useInboxLogic, useSession } from 'tavro_library';
import { useBadge } from '../../../components/BadgeContext/BadgeContext';
import { useTranslation } from '../../../texts';

/** The number of unread messages; read again for another line and when the user leaves the inbox. */
export function useInboxCount(): number {
  const { language } = useTranslation().i18n;
  const { selectedCategory, onChangeSelectedCategory } = useInboxLogic({ language });
  const { id } = useSession().session.selectedAccountOrSubscription;
  const { fromInbox, setFromInbox } = useBadge();
  const isFocused = useIsFocused();

  const count = useEffectEvent(() => void onChangeSelectedCategory(selectedCategory));
  useEffect(() => count(), [id]);
  useEffect(() => {
    if (!fromInbox || !isFocused) return;
    count();
    setFromInbox(false);
  }, [fromInbox, isFocused, setFromInbox]);

  return use(InboxNotificationContext).inbox.badgeNumber;
}
