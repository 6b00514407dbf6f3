/*
 * Gives a press handler that logs the login click, then navigates to the login.
 */
import { AnalyticsEventNamesEnum, useAnalytics } from 'tavro_library';
import { AuthStackEnum, navigate } from '../../../navigation';

export function useOpenLogin() {
  const { logEvent } = useAnalytics();
  return () => {
    logEvent(AnalyticsEventNamesEnum.CLICKED_LOGIN);
    navigate(AuthStackEnum.LOGIN);
  };
}
