import { use, useEffect, useEffectEvent } from 'react';
import { SessionContext } from 'tavro_library';
import { ToastType } from '../../components/UI-V2/Toast/Toast';
import { useToast } from '../../components/UI-V2/Toast/useToast';
import { AuthStackEnum, navigationRef, resetNavigation } from '../../navigation';
import { useTranslation } from '../../texts';

const loginScreens: readonly string[] = [AuthStackEnum.LOGIN, AuthStackEnum.LOGIN_PASSCODE];

/** Leads to the login whoever was signed out by the back end, once for each time, and says why. */
export function useForcedLogout() {
  const { session, resetForcedLogout } = use(SessionContext);
  const { t } = useTranslation();
  const { showToast } = useToast();

  const leave = useEffectEvent(() => {
    // Requests that went out together are refused together: the later ones find the login open.
    const screen = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
    if (!screen || !loginScreens.includes(screen)) {
      resetNavigation([{ name: AuthStackEnum.LOGIN }]);
      showToast({
        type: ToastType.INFO,
        title: t('login.signedOut.title'),
        message: t('login.signedOut.subtitle'),
      });
    }
    resetForcedLogout();
  });
  useEffect(() => {
    if (session.wasLogoutForced) leave();
  }, [session.wasLogoutForced]);
}
