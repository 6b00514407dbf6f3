import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { findEarlierOrder } from '../checkout/placeOrder';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { useSession } from '../foundation/session/sessionContext';
import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import { useLiveState } from '../foundation/useLiveState';

/**
 * A basket for the small orders that an agent makes for a customer, each of whom has one of their own.
 * A cart that has become an order makes room for a new one.
 */
export function useCareBasket({ language }: { language: string }) {
  const { msisdn } = useSession().session;
  const { addNewProductToBasket, resetVirtualBasket, ...operations } = useVirtualBasket({
    language,
    owner: msisdn,
  });
  const { getState, change } = useLiveState<{ cartId?: string }>(() => ({}), msisdn);

  const forgetCart = () => {
    change({ cartId: undefined });
    resetVirtualBasket();
  };

  /** What was asked for on one customer's page is done for nobody else, nor for the agent. */
  const requireCustomer = () => {
    const customer = getSession();
    return customer.isUserAuthenticated && customer.msisdn === msisdn ? customer : raise();
  };

  return {
    ...operations,
    forgetCart,
    getHeldCartId: () => getState().cartId,

    /** Rejects when it fails. */
    async putIntoCart(
      buildCart: (session: UserSession) => ServerShoppingCart,
    ): Promise<ChangedBasket> {
      const { cartId } = getState();
      const order = cartId ? await findEarlierOrder(cartId, language) : undefined;
      if (order?.outcome === 'unknown') raise();
      if (order?.outcome === 'done') forgetCart();
      const changed = (await addNewProductToBasket(buildCart(requireCustomer()))) ?? raise();
      change({ cartId: changed.basket.id });
      return changed;
    },
  };
}
