import type { BasketItem } from '../holders/clientBasket';
import { BasketTypeEnum } from '../values/basket';
import { ContentTypeEnum } from '../values/catalogue';

const CODE_TYPES: readonly (string | undefined)[] = [
  ContentTypeEnum.REWARDS,
  ContentTypeEnum.CARDSNCODES,
];

/** Whether the basket holds something that its buyer gets as a code; that of a gift goes elsewhere. */
export const checkBasketProductsForCoupons = (basket?: {
  type?: string;
  basketItems: readonly Pick<BasketItem, 'productType'>[];
}) =>
  basket !== undefined &&
  basket.type !== BasketTypeEnum.GIFT &&
  basket.basketItems.some(({ productType }) => CODE_TYPES.includes(productType));
