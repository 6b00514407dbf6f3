import {
  ContentTypeEnum,
  getConfigs,
  type BasketAddProductInput,
  type ProductData,
} from 'tavro_library';
import { navigate, push } from './navigate';
import { AppStackScreensEnum, ShopCategoryId, ShopStackScreensEnum } from './screenNames';

const { APP, SHOP_STACK } = AppStackScreensEnum;
const { GIFT, GIFT_STACK, SHOP, SHOP_PRODUCT_DETAILS, SHOP_SIM_BYOP } = ShopStackScreensEnum;

/** Opens the shop's tab, as it was left. */
export const openShop = () => navigate(APP, { screen: SHOP_STACK });

/** Opens one of the shop's categories, by its name or its id. */
export const openShopCategory = (selectedCategory: string) =>
  navigate(APP, { screen: SHOP_STACK, params: { screen: SHOP, selectedCategory } });

/** Opens what comes with a SIM. */
export const openSims = () => openShopCategory(getConfigs().shop.simPlansCategoryIdentifier ?? '');

/** Opens the way to give a product to somebody. */
export const openGift = (product: BasketAddProductInput) =>
  navigate(GIFT_STACK, { screen: GIFT, product });

/** What the page of a product is opened with; its buttons are the page's own. */
const describe = ({ uiActions, ...product }: ProductData) => ({
  id: product.id,
  product,
  fromReVidad: false,
});

/** Opens the page of a product, or the one on which the customer puts its plan together. */
export function openProduct(product: ProductData) {
  const params = describe(product);
  if (!product.byopBasicInfo?.isByop) navigate(SHOP_PRODUCT_DETAILS, params);
  else if (product.type === ContentTypeEnum.PLAN) openShopCategory(ShopCategoryId.Plans);
  else navigate(SHOP_SIM_BYOP, { product: params.product });
}

/** Opens the page of a product above whatever is open, be it the page of another product. */
export function openProductAbove(product: ProductData) {
  const params = describe(product);
  if (!push(SHOP_PRODUCT_DETAILS, params))
    navigate(APP, { screen: SHOP_STACK, params: { screen: SHOP_PRODUCT_DETAILS, params } });
}
