import { useEffect, useState } from 'react';
import { onSessionEnd, updatePushMessage, useSession } from 'tavro_library';
import { useBadge } from '../../components/BadgeContext/BadgeContext';
import { later } from '../../components/ErrorBoundary/later';
import { useOpenLink } from '../../navigation';
import type { PushData } from '../../platform/push';
import { googlePushHandler, huaweiPushHandler } from './pushHandlers';
import { registerPhone } from './registerPhone';

interface NotificationsSetupProps {
  isNavigationReady: boolean;
  /** Whether the phone has the Huawei services; they take the place of Google's. */
  hasHms: boolean;
}

const Notices = later(() => import('./notices/Notices').then(({ Notices: Shown }) => Shown));

/**
 * Lets the back end reach this phone, follows the pushes that the user taps, and shows what others
 * bring while the app is open.
 */
export function NotificationsSetup({ isNavigationReady, hasHms }: NotificationsSetupProps) {
  const openLink = useOpenLink();
  const { setFromInbox } = useBadge();
  const { isUserAuthenticated } = useSession().session;
  /** The notices to fetch; nothing before the first push. */
  const [pendingIds, setPendingIds] = useState<readonly string[]>();

  useEffect(() => {
    if (!isNavigationReady) return;
    const handler = hasHms ? huaweiPushHandler : googlePushHandler;

    /** Tells the back end that a push has brought its notice, which the inbox then holds too. */
    const acknowledge = async ({ inAppId }: PushData) => {
      if (!inAppId) return;
      await updatePushMessage(inAppId);
      setFromInbox(true);
    };
    // Counts those who have signed out, each with the notices that still wait.
    let users = 0;
    const showNotice = async ({ inAppId }: PushData) => {
      if (!inAppId) return;
      const user = users;
      await Notices.load();
      if (user === users) setPendingIds((ids = []) => [...ids, inAppId]);
    };
    const receivePush = (data: PushData) => {
      void acknowledge(data);
      // It still lies in the inbox when it can't be shown now.
      showNotice(data).catch(() => {});
    };
    const followPush = (data: PushData = {}) => {
      openLink(data.click_action);
      void acknowledge(data);
    };
    const register = async () => {
      const token = await handler.getToken();
      if (!token || !(await registerPhone(token))) return;
      const newToken = await handler.renewToken();
      if (newToken) await registerPhone(newToken);
    };
    const start = async () => {
      if (!(await handler.canReceive())) return;
      await Promise.all([
        register(),
        handler.getLaunchPush().then(followPush),
        handler.getLaunchLink().then(openLink),
      ]);
    };
    // Without a token or an answer of the vendor's the app does without pushes until its next start.
    start().catch(() => {});

    const stopListening = [
      onSessionEnd(() => {
        users += 1;
        setPendingIds(undefined);
        // The next one to hold the phone gets no more of this user's messages.
        register().catch(() => {});
      }),
      handler.onPush(receivePush),
      handler.onPushTapped(followPush),
      handler.onLink(openLink),
    ];
    return () => stopListening.forEach((stop) => stop());
  }, [isNavigationReady, hasHms, openLink, setFromInbox]);

  return (
    pendingIds && (
      <Notices
        // What came before a sign-in may have been for whoever has signed out: it goes.
        key={String(isUserAuthenticated)}
        pendingIds={pendingIds}
        // Another push may have come since these were drawn.
        onFetch={() => setPendingIds((ids) => ids?.slice(pendingIds.length))}
      />
    )
  );
}
