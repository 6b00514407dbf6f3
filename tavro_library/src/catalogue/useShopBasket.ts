import type { ChangedBasket, ShopBasketOperations } from './shopBasketOperations';
import { useBuyNowBasket } from './useBuyNowBasket';
import { useContextBasket } from './useContextBasket';

export interface ShopBasketOptions {
  basketBuyNowId?: string;
  basketData?: ChangedBasket;
}

/** The basket that a screen works on: the shop's, unless something is being bought beside it. */
export function useShopBasket(
  language: string,
  { basketBuyNowId, basketData }: ShopBasketOptions = {},
): ShopBasketOperations {
  const contextBasket = useContextBasket({ language });
  const buyNowBasket = useBuyNowBasket(language, {
    basketBuyNowId,
    initialBasketData: basketData,
  });
  return basketBuyNowId ? buyNowBasket : contextBasket;
}
