import type { BasketItem } from '../holders/clientBasket';
import { ContentTypeEnum } from '../values/catalogue';

const CODE_TYPES: readonly (string | undefined)[] = [
  ContentTypeEnum.REWARDS,
  ContentTypeEnum.CARDSNCODES,
];

/** Whether the basket holds something that is delivered as a code. */
export const checkBasketProductsForCoupons = (basket?: {
  basketItems: readonly Pick<BasketItem, 'productType'>[];
}) => basket?.basketItems.some(({ productType }) => CODE_TYPES.includes(productType)) ?? false;
