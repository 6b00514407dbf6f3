import { use, useEffect, useEffectEvent } from 'react';
import { SessionContext, ShopBasketContext } from 'tavro_library';
import { AuthStackEnum, navigationRef, resetNavigation } from '../../navigation';

const loginScreens: readonly string[] = [AuthStackEnum.LOGIN, AuthStackEnum.LOGIN_PASSCODE];

/** Leads to the login whoever was signed out by the back end, once for each time. */
export function useForcedLogout() {
  const { session, resetForcedLogout } = use(SessionContext);
  const { basket, resetBasket } = use(ShopBasketContext);

  const leave = useEffectEvent(() => {
    // Requests that went out together are refused together: the later ones find the login open.
    const screen = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
    if (!screen || !loginScreens.includes(screen)) {
      if (basket.id) resetBasket();
      resetNavigation([{ name: AuthStackEnum.LOGIN }]);
    }
    resetForcedLogout();
  });
  useEffect(() => {
    if (session.wasLogoutForced) leave();
  }, [session.wasLogoutForced]);
}
