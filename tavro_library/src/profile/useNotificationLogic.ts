import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import {
  buildInAppNotification,
  type InAppNotification,
  type NotificationNavigation,
} from './inAppNotification';
import { fetchPushMessage } from './messageCalls';

export interface NotificationOptions extends LoadingCallbacks {
  language: string;
  /** Gets each message that can be shown, and nothing when the one on screen is closed. */
  onNotification: (notification?: InAppNotification) => void;
  navigateTo: (navigation: NotificationNavigation) => void;
}

/** Fetches the messages that pushes name, ready to be shown. */
export function useNotificationLogic({
  language,
  onNotification,
  navigateTo,
  ...loadingCallbacks
}: NotificationOptions) {
  const { session } = useSession();
  const {
    enableStockManagement,
    enabledNotificationsProductTranslations,
    enableCampaignOfffersProductDetailsPage,
  } = useFeatureTogglesContext();
  const { status, run } = useRequest<void>();
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, loadingCallbacks);

  return {
    /** Several may be under way; each is handed on, and one that fails never is. */
    fetchNotification: (id: string) =>
      run(async () => {
        const message = await requireAnswer(fetchPushMessage(id, language));
        const notification = await buildInAppNotification(id, message, {
          language,
          navigateTo,
          isUserAuthenticated: session.isUserAuthenticated,
          isStocksFeatureAvailable: enableStockManagement === true,
          shouldTranslateProducts: enabledNotificationsProductTranslations === true,
          shouldFetchProductsDetailsPage: enableCampaignOfffersProductDetailsPage === true,
        });
        onNotification(notification);
      }),
    onCloseNotification: () => onNotification(),
  };
}
