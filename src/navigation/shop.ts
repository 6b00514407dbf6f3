import { navigate } from './navigate';
import { AppStackScreensEnum } from './screenNames';

/** Opens the shop's tab, as it was left. */
export const openShop = () =>
  navigate(AppStackScreensEnum.APP, { screen: AppStackScreensEnum.SHOP_STACK });
