import { useState } from 'react';
import type { ShopBasketOperations } from '../../catalogue/shopBasketOperations';
import { useCheckoutBasketUpdateLogic } from '../../checkout/useCheckoutBasketUpdateLogic';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';

/** The cart that is told who buys. It is read again first: an earlier step may have changed it. */
export function usePersonalDataCart({
  shoppingCartId,
  language,
  updateBasket,
  isBusy = false,
  ...callbacks
}: LoadingCallbacks &
  Pick<ShopBasketOperations, 'updateBasket'> & {
    shoppingCartId: string;
    language: string;
    /** Something else of the step is loading. */
    isBusy?: boolean;
  }) {
  const { basketRequestStatus, loadRecentBasket } = useCheckoutBasketUpdateLogic({
    basketId: shoppingCartId,
    updateOnMount: true,
    language,
    updateBasket,
  });
  const [isWriting, setIsWriting] = useState(false);
  useLoadingCallbacks(
    isBusy || isWriting || basketRequestStatus === RequestStatusEnum.InProgress,
    callbacks,
  );
  return {
    basketRequestStatus,
    loadRecentBasket,
    /** Tells whether it went well. */
    async write(update: () => Promise<boolean>): Promise<boolean> {
      setIsWriting(true);
      const isWritten = await update().catch(() => false);
      setIsWriting(false);
      return isWritten;
    },
  };
}
