import { useEffect } from 'react';
import { updatePushMessage } from 'tavro_library';
import { useOpenLink } from '../../navigation';
import type { PushData } from '../../platform/push';
import { googlePushHandler, huaweiPushHandler } from './pushHandlers';
import { registerPhone } from './registerPhone';

interface NotificationsSetupProps {
  isNavigationReady: boolean;
  /** Whether the phone has the Huawei services; they take the place of Google's. */
  hasHms: boolean;
}

/** Tells the back end that a push has brought its notice. */
function acknowledge({ inAppId }: PushData) {
  if (inAppId) void updatePushMessage(inAppId);
}

/** Lets the back end reach this phone, and follows the pushes that the user taps. */
export function NotificationsSetup({ isNavigationReady, hasHms }: NotificationsSetupProps) {
  const openLink = useOpenLink();

  useEffect(() => {
    if (!isNavigationReady) return;
    const handler = hasHms ? huaweiPushHandler : googlePushHandler;

    const followPush = (data: PushData = {}) => {
      openLink(data.click_action);
      acknowledge(data);
    };
    const start = async () => {
      if (!(await handler.canReceive())) return;
      await Promise.all([
        handler.getToken().then((token) => (token ? registerPhone(token) : undefined)),
        handler.getLaunchPush().then(followPush),
        handler.getLaunchLink().then(openLink),
      ]);
    };
    // Without a token or an answer of the vendor's the app does without pushes until its next start.
    start().catch(() => {});

    const stopListening = [
      handler.onPush(acknowledge),
      handler.onPushTapped(followPush),
      handler.onLink(openLink),
    ];
    return () => stopListening.forEach((stop) => stop());
  }, [isNavigationReady, hasHms, openLink]);

  return null;
}
