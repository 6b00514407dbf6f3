import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { RegisterTypeEnum } from 'tavro_library';
import { RegisterStackScreensEnum } from '../../../navigation';

/** What the success page tells. */
export interface RegisterSuccessParams {
  /** Place of the line among those of the account. */
  numberOfSubscriptions: number;
  registrationType: RegisterTypeEnum;
  registeredNumber: string;
}

/** Opens the success page; nothing leads back from it to another registration. */
export function useSuccessPage() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return (params: RegisterSuccessParams) =>
    navigation.reset({
      index: 0,
      routes: [{ name: RegisterStackScreensEnum.REGISTER_SUCCESS, params }],
    });
}
