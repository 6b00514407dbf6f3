import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { RegisterStackScreensEnum, type ScreenParams } from '../../../navigation';

/** Opens the success page; nothing leads back from it to another registration. */
export function useSuccessPage() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return (params: ScreenParams['RegisterSuccess']) =>
    navigation.reset({
      index: 0,
      routes: [{ name: RegisterStackScreensEnum.REGISTER_SUCCESS, params }],
    });
}
