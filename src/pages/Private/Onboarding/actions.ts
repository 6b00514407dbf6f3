/*
 * Ways out of the welcome screen: one leads into the app's shop stack, the other logs the press
 * and opens the login.
 */
import { AnalyticsEventNamesEnum, useAnalytics } from 'tavro_library';
import { AppStackScreensEnum, AuthStackEnum, navigate } from '../../../navigation';

export const openShop = () =>
  navigate(AppStackScreensEnum.APP, { screen: AppStackScreensEnum.SHOP_STACK });

export function useOpenLogin() {
  const { logEvent } = useAnalytics();
  return () => {
    logEvent(AnalyticsEventNamesEnum.CLICKED_LOGIN);
    navigate(AuthStackEnum.LOGIN);
  };
}
