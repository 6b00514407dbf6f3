/*
 * Fetches the basket for the checkout phase with validations on, maps it, and passes both the
 * mapped basket and the server's cart to updateBasket. The load has no selection until it is
 * wanted, either from the start or through loadRecentBasket. Its state goes to the loading
 * callbacks and, as a status, to the caller.
 */
import { useState } from 'react';
import { fetchBasketForPhase, SalesProcessPhaseEnum } from '../catalogue/basketRequests';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import type { ShopBasketOperations } from '../catalogue/shopBasketOperations';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getSession } from '../foundation/session/sessionStore';
import { useSelectionLoad } from '../foundation/useSelectionLoad';

/** Reads the cart of a running checkout again, with all that the server has to say of it. */
export function useCheckoutBasketUpdateLogic({
  basketId,
  updateOnMount,
  language,
  updateBasket,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks &
  Pick<ShopBasketOperations, 'updateBasket'> & {
    basketId: string;
    /** Else it is first read when asked to. */
    updateOnMount: boolean;
    language: string;
  }) {
  const [isWanted, setWanted] = useState(updateOnMount);
  const startLoad = useNewest();
  const { status, isLoading, reload } = useSelectionLoad(
    (isWanted && basketId) || undefined,
    async () => {
      // Taken before the request goes out: when two loads overlap, the one started last may write
      // the basket, even if the older one answers after it.
      const isNewest = startLoad();
      const { isUserAuthenticated } = getSession();
      const cart = await requireAnswer(
        fetchBasketForPhase(basketId, isUserAuthenticated, language, {
          phase: SalesProcessPhaseEnum.CHECKOUT,
          runValidations: true,
        }),
      );
      const basket = mapServerBasket(cart);
      if (isNewest()) updateBasket(basket, cart);
    },
  );
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });
  return {
    basketRequestStatus: status,
    loadRecentBasket: () => {
      // Without updateOnMount this gives the load its first selection. Once it is true, setting it
      // again changes nothing, and reload is what asks for a fresh read.
      setWanted(true);
      reload();
    },
  };
}
