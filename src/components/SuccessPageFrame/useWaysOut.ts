import {
  SessionProviderRoleEnum,
  useFeedbackOperations,
  useRefreshToken,
  useSession,
} from 'tavro_library';
import {
  AppStackScreensEnum,
  getTabAfterPurchase,
  navigate,
  resetNavigation,
} from '../../navigation';
import { forgetPaidESim } from './paidESim';

/** Where the result of a checkout leads to. */
export function useWaysOut() {
  const { isUserAuthenticated, role } = useSession().session;
  const { showLoading, hideLoading } = useFeedbackOperations();
  const leaveTo: typeof resetNavigation = (routes) => {
    void forgetPaidESim();
    resetNavigation(routes);
  };
  const openOrderList = () => {
    void forgetPaidESim();
    navigate(AppStackScreensEnum.APP, {
      screen: AppStackScreensEnum.MORE_STACK,
      params: { screen: AppStackScreensEnum.MY_ORDER },
    });
  };
  // The token says of which lines the orders may be read, and a new line may have come.
  const { refreshToken } = useRefreshToken({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onFinish: openOrderList,
    onUnchanged: openOrderList,
  });

  return {
    isUserAuthenticated,
    /** Who has bought a first line finds it only after signing in with its number. */
    findsNewLines: isUserAuthenticated && role !== SessionProviderRoleEnum.INITIAL,
    openOrders: () => void refreshToken(),
    /** The checkout doesn't stay behind. */
    goHome: () => leaveTo([getTabAfterPurchase(isUserAuthenticated)]),
    openFirstTab: () => leaveTo([{ name: AppStackScreensEnum.APP }]),
  };
}
