import { useState } from 'react';
import type { AnalyticsInfo } from '../foundation/analytics/ecommerce';
import { createOneAtATime } from '../foundation/useOneAtATime';
import type { BasketAddProductInput } from './basketAddProduct';
import type { ChangedBasket } from './shopBasketOperations';
import { useBuyNowBasket } from './useBuyNowBasket';
import { useContextBasket } from './useContextBasket';

/** A basket that can be checked out, or why there is none. */
export interface BuyNowResult {
  basketId?: string;
  basketUpdateResponse?: ChangedBasket;
  hasBuyNowError?: string;
  handleResetBuyNowError?: () => void;
}

export interface AddToBasketCallbacks {
  onBuyNowSelection?: (result: BuyNowResult) => void;
  /** With the id of the shop's basket, or else with what went wrong. */
  onAddToCartSelection?: (basketId?: string, handleReset?: () => void, errorCode?: string) => void;
}

interface AddToBasketOptions {
  language: string;
  callBackBuyNow?: AddToBasketCallbacks['onBuyNowSelection'];
  callBackAddBasket?: AddToBasketCallbacks['onAddToCartSelection'];
}

/** The two ways to add a product: to the shop's basket, and to one that is bought at once. */
export function useAddToBasketActions({
  language,
  callBackBuyNow,
  callBackAddBasket,
}: AddToBasketOptions) {
  const shopBasket = useContextBasket({ language });
  const buyNowBasket = useBuyNowBasket(language);
  const [oneAdd] = useState(createOneAtATime);
  const [onePurchase] = useState(createOneAtATime);

  const resetShopError = () => shopBasket.handleErrorState(false, '');
  const resetBuyNowError = () => buyNowBasket.handleErrorState(false, '');

  return {
    // An add is told when it is done: a second unit joins its line, so the lines tell nothing of it.
    addToBasketShop: (product: BasketAddProductInput, analyticsInfo: AnalyticsInfo) =>
      oneAdd(async () => {
        const changed = await shopBasket.addNewProductToBasket(product, analyticsInfo, (code) =>
          callBackAddBasket?.(undefined, resetShopError, code),
        );
        if (changed) callBackAddBasket?.(changed.basket.id);
        return changed;
      }, JSON.stringify(product)),

    /** Leads to the checkout of what was pressed last, also when the sheet is closed meanwhile. */
    addToBasketBuyNow: (product: BasketAddProductInput, analyticsInfo: AnalyticsInfo) =>
      onePurchase(async (isNewest) => {
        const changed = await buyNowBasket.addNewProductToBasket(
          product,
          analyticsInfo,
          (hasBuyNowError) => {
            if (isNewest())
              callBackBuyNow?.({ hasBuyNowError, handleResetBuyNowError: resetBuyNowError });
          },
        );
        if (!changed?.basket.id || !isNewest()) return changed;
        callBackBuyNow?.(
          changed.basket.validationResult
            ? { hasBuyNowError: 'error', handleResetBuyNowError: resetBuyNowError }
            : { basketId: changed.basket.id, basketUpdateResponse: changed },
        );
        return changed;
      }, JSON.stringify(product)),
  };
}
