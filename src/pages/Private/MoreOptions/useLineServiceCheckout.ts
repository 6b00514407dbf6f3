import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import type { MoreOptionActionEnum, OnLineServiceBasket } from 'tavro_library';
import { handleCheckoutNavigation, type ServiceManagingData } from '../../../navigation';

/** Leads the basket of a line's service to the checkout, which ends by saying what becomes of it. */
export function useLineServiceCheckout(
  selectedNumber: string,
  /** What is changed when the basket doesn't say so; without either there is no checkout. */
  defaultService?: MoreOptionActionEnum,
): OnLineServiceBasket {
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  return (basketData, managingService = defaultService, cartAction) => {
    if (!managingService) return;
    const serviceManagingData: ServiceManagingData = {
      managingService,
      ...(cartAction && { cartAction }),
      selectedNumber,
    };
    handleCheckoutNavigation({
      navigation,
      basketBuyNowId: basketData.basket.id,
      basketData,
      serviceManagingData,
      navigateToNewCheckout: false,
    });
  };
}
