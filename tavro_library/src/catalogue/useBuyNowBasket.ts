import { useEffect, useEffectEvent, useState } from 'react';
import { loadBasketCart } from '../checkout/basketChanges';
import { createBasketHolder } from '../foundation/holders/basketHolder';
import { type ClientBasket, createEmptyBasket } from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { useHeldBasket } from '../foundation/holders/shopBasket';
import { BasketTypeEnum } from '../foundation/values/basket';
import { describeBasketLines } from './basketContent';
import type { ShopBasketOperations } from './shopBasketOperations';
import { useBasketChanges } from './useBasketChanges';

export interface BuyNowOptions {
  basketBuyNowId?: string;
  /** With both of them the cart needn't be read. */
  initialBasketData?: { basket?: ClientBasket; basketFromServer?: ServerShoppingCart };
}

const BUY_NOW_BASKET = { type: BasketTypeEnum.BUYNOW, isForNewCart: true };

const doNothing = async () => {};

/** A basket for what is bought at once, beside that of the shop. */
export function useBuyNowBasket(
  language: string,
  { basketBuyNowId, initialBasketData }: BuyNowOptions = {},
): ShopBasketOperations {
  const [newHolder] = useState(() =>
    createBasketHolder({ basket: initialBasketData?.basket ?? createEmptyBasket() }),
  );
  const holder = useHeldBasket(newHolder);
  const { basketOperations, change } = useBasketChanges(holder, language, BUY_NOW_BASKET);

  const load = async (id: string) => {
    const { basket, basketFromServer } = initialBasketData ?? {};
    try {
      if (basket && basketFromServer) holder.updateBasket(basket, basketFromServer);
      else await loadBasketCart(change, id);
      await describeBasketLines(holder, language);
    } catch {
      // A cart that can't be read is told by `hasError`; one without its pictures is still a cart.
    }
  };
  const loadAtFirst = useEffectEvent(load);
  useEffect(() => {
    if (basketBuyNowId) void loadAtFirst(basketBuyNowId);
  }, [basketBuyNowId]);

  return {
    ...basketOperations,
    tryAgain: () => {
      basketOperations.tryAgain();
      if (basketBuyNowId && !holder.lastBasketFromServer) void load(basketBuyNowId);
    },
    loadBasketToContext: doNothing,
    handleChangeQuantity: doNothing,
    clearBasket: doNothing,
    resetBasket: () => {},
  };
}
