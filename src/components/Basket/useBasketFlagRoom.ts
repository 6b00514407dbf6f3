import { use } from 'react';
import { ShopBasketContext } from 'tavro_library';
import { scale } from '../../theme';
import { BasketContext } from './BasketManager';

/** Of the flag with the basket's total, which stands on the tab bar. */
export const BASKET_FLAG_HEIGHT = scale(35);

/** What a page leaves free below the buttons at its foot, so that the flag covers none of them. */
export function useBasketFlagRoom(): number {
  const { basket } = use(ShopBasketContext);
  const { isPlansCategory } = use(BasketContext);
  return basket.basketItems.length > 0 && !isPlansCategory ? BASKET_FLAG_HEIGHT : 0;
}
