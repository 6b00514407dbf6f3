/*
 * Works out where the login leads, from the route parameters it was opened with: back to where the
 * user came from, or on to the screen that asked for the login.
 */
import { useNavigation } from '@react-navigation/native';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  resetNavigation,
  useScreenParams,
} from '../../../navigation';

/** The ways out of the login. */
export function useLoginNavigation() {
  const { nextStack, nextScreen, nextParams } = useScreenParams<'Login'>();
  const navigation = useNavigation();

  return {
    leave: () => {
      // A login opened as the first screen has nothing below it, so leaving resets to the app
      // instead.
      if (navigation.canGoBack()) navigation.goBack();
      else resetNavigation([{ name: AppStackScreensEnum.APP }]);
    },

    openNext: (isRegistered: boolean) => {
      // A resetTo list counts only together with nextScreen, and an empty one is passed over. With
      // nextScreen set, isRegistered plays no part.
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
