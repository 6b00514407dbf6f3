/*
 * Gives a purchase made at once a basket holder of its own. The holder starts with the initial
 * data, if there is any; for a basket id, an effect then reads the cart where needed and describes
 * its lines. Changes go through `useBasketChanges` on the same holder.
 */
import { useEffect, useEffectEvent } from 'react';
import { createBasketHolder } from '../foundation/holders/basketHolder';
import { useHeldBasket } from '../foundation/holders/shopBasket';
import { useOwned } from '../foundation/useOwned';
import { BasketTypeEnum } from '../foundation/values/basket';
import { describeBasketLines } from './basketContent';
import type { ChangedBasket, ShopBasketOperations } from './shopBasketOperations';
import { useBasketChanges } from './useBasketChanges';

export interface BuyNowOptions {
  basketBuyNowId?: string;
  /** Else the cart is read. */
  initialBasketData?: ChangedBasket;
}

const BUY_NOW_BASKET = { type: BasketTypeEnum.BUYNOW, isForNewCart: true };

const doNothing = async () => {};

/** A basket for what is bought at once, beside that of the shop. */
export function useBuyNowBasket(
  language: string,
  { basketBuyNowId, initialBasketData }: BuyNowOptions = {},
): ShopBasketOperations {
  const createHolder = () =>
    createBasketHolder(
      initialBasketData && {
        basket: initialBasketData.basket,
        lastBasketFromServer: initialBasketData.basketFromServer,
      },
    );
  const holder = useHeldBasket(useOwned(createHolder, basketBuyNowId));
  const { basketOperations, operations, complete } = useBasketChanges(
    holder,
    language,
    BUY_NOW_BASKET,
  );

  const load = async (id: string) => {
    try {
      // Skipped when the initial data brought a server basket; its lines are still described
      // below.
      if (!holder.lastBasketFromServer)
        await holder.changeBasket(() => operations.getBasketById(id), complete);
      await describeBasketLines(holder, language);
    } catch {
      // A cart that can't be read is told by `hasError`; one without its pictures is still a cart.
    }
  };
  // An effect event sees the latest holder and language without being a dependency, so a new id is
  // what starts another load.
  const loadAtFirst = useEffectEvent(load);
  useEffect(() => {
    if (basketBuyNowId) void loadAtFirst(basketBuyNowId);
  }, [basketBuyNowId]);

  // The members after the spread replace those of the same name, so it has to come first.
  return {
    ...basketOperations,
    tryAgain: () => {
      basketOperations.tryAgain();
      // A cart that was never read is loaded again as well.
      if (basketBuyNowId && !holder.lastBasketFromServer) void load(basketBuyNowId);
    },
    loadBasketToContext: doNothing,
    handleChangeQuantity: doNothing,
    clearBasket: doNothing,
    resetBasket: () => {},
  };
}
