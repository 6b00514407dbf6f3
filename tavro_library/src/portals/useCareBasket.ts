import { useRef } from 'react';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { findEarlierOrder } from '../checkout/placeOrder';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';

/**
 * A basket for the small orders that an agent makes for a customer. A cart that has become an order,
 * or that belongs to the customer before, makes room for a new one.
 */
export function useCareBasket({ language }: { language: string }) {
  const { addNewProductToBasket, resetVirtualBasket, ...operations } = useVirtualBasket({
    language,
  });
  const held = useRef<{ cartId: string; msisdn: string }>(undefined);

  const forgetCart = () => {
    held.current = undefined;
    resetVirtualBasket();
  };

  return {
    ...operations,
    forgetCart,
    /** Nothing when there is none for the customer of now. */
    getHeldCartId: () =>
      held.current?.msisdn === getSession().msisdn ? held.current.cartId : undefined,

    /** Rejects when it fails. */
    async putIntoCart(
      buildCart: (session: UserSession) => ServerShoppingCart,
    ): Promise<ChangedBasket> {
      const session = getSession();
      if (held.current && held.current.msisdn !== session.msisdn) forgetCart();
      if (held.current) {
        const order = await findEarlierOrder(held.current.cartId, language);
        if (order?.outcome === 'unknown' || getSession().msisdn !== session.msisdn) raise();
        if (order?.outcome === 'done') forgetCart();
      }
      const changed = (await addNewProductToBasket(buildCart(session))) ?? raise();
      held.current = { cartId: changed.basket.id, msisdn: session.msisdn };
      return changed;
    },
  };
}
