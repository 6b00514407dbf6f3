import { useNavigation, useRoute } from '@react-navigation/native';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  resetNavigation,
  type RouteParams,
} from '../../../navigation';

interface LoginParams {
  /** Where to go after the login: a tab, one of its screens, and the parameters of that. */
  nextStack?: string;
  nextScreen?: string;
  nextParams?: RouteParams & { resetTo?: { name: string; params?: RouteParams }[] };
}

/** The ways out of the login. */
export function useLoginNavigation() {
  const { nextStack, nextScreen, nextParams } = (useRoute().params ?? {}) as LoginParams;
  const navigation = useNavigation();

  return {
    leave: () => {
      if (navigation.canGoBack()) navigation.goBack();
      else resetNavigation([{ name: AppStackScreensEnum.APP }]);
    },

    openNext: (isRegistered: boolean) => {
      if (nextScreen && nextParams?.resetTo?.length) return resetNavigation(nextParams.resetTo);
      if (!nextScreen)
        return resetNavigation([
          { name: isRegistered ? AppStackScreensEnum.APP : AuthStackEnum.REGISTER_STACK },
        ]);
      const params = { screen: nextStack, params: { screen: nextScreen, ...nextParams } };
      return resetNavigation([{ name: AppStackScreensEnum.APP, params }]);
    },
  };
}
