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

/** An admin does among those of the account, with their codes; all others sign in with the number. */
export const useFindsNewLines = () => {
  const { isUserAuthenticated, role } = useSession().session;
  return isUserAuthenticated && role === SessionProviderRoleEnum.ADMIN;
};

/** Where the result of a checkout leads to. That of the cart, where one is given, doesn't come back. */
export function useWaysOut(cartId?: string) {
  const { isUserAuthenticated, role } = useSession().session;
  const findsNewLines = useFindsNewLines();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const endResult = () => {
    if (cartId) void forgetPaidESim(cartId);
  };
  const openOrderList = () => {
    endResult();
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
    findsNewLines,
    /** Whoever has none needs what they have bought to go on. */
    hasOwnLine: isUserAuthenticated && role !== SessionProviderRoleEnum.INITIAL,
    openOrders: () => void refreshToken(),
    /** The checkout doesn't stay behind. */
    goHome: () => {
      endResult();
      resetNavigation([getTabAfterPurchase(isUserAuthenticated)]);
    },
  };
}
