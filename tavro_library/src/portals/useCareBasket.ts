import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { findEarlierOrder, mustWait, recallOrder } from '../checkout/placeOrder';
import { createEmptyBasket } from '../foundation/holders/clientBasket';
import { isOrdered } from '../foundation/holders/orderRecords';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { useSession } from '../foundation/session/sessionContext';
import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import { useIsCustomerOpen } from '../foundation/session/useIsCustomerOpen';
import type { BasketTypeEnum } from '../foundation/values/basket';
import { type CareOrder, findLastOrder, forgetOrder, getAccountOrders } from './careOrders';

/**
 * A basket for the small orders that an agent makes for a customer, each of whom has one of their own.
 * What became of the last one for the account is found out before the next one begins.
 */
export function useCareBasket({ language, type }: { language: string; type: BasketTypeEnum }) {
  const { msisdn, accountId } = useSession().session;
  const { addNewProductToBasket, updateBasket, ...operations } = useVirtualBasket({
    language,
    owner: msisdn,
    isOrderedOnce: true,
  });
  const isCustomerOpen = useIsCustomerOpen();
  const orders = getAccountOrders(`${type}/${accountId || msisdn}`);

  /** What was asked for on one customer's page is done for nobody else, nor for the agent. */
  const requireCustomer = () => {
    const customer = getSession();
    return customer.isUserAuthenticated && isCustomerOpen() ? customer : raise();
  };

  /** Gives the last order if nobody has heard yet that it went through, and it was for the same. */
  const findDone = async (last: CareOrder, wish: string) => {
    const earlier = await findEarlierOrder(last.cartId, language);
    if (mustWait(earlier)) raise();
    if (!earlier) return undefined;
    const known = last.changed ?? (await recallOrder(last.cartId, language));
    requireCustomer();
    // Every try is for the same cart, which can be ordered only once.
    updateBasket(
      known?.basket ?? createEmptyBasket(),
      known?.basketFromServer ?? { id: last.cartId },
    );
    return earlier.outcome === 'done' && last.wish === wish ? known : undefined;
  };

  return {
    ...operations,
    inTurn: orders.inTurn,
    getLastOrder: () => orders.last,
    findLastOrder: () => findLastOrder(orders),
    noteTold(order: CareOrder) {
      if (orders.last === order) orders.last = { ...order, isTold: true };
      void forgetOrder(order.cartId);
    },

    /**
     * Rejects when it fails. Gives the cart of the last order where `wish` is still the same and that
     * one has gone through: its checkout tells of it.
     */
    async putIntoCart(
      wish: string,
      buildCart: (session: UserSession) => ServerShoppingCart,
    ): Promise<ChangedBasket> {
      const last = await findLastOrder(orders);
      const isOpen = last !== undefined && !isOrdered(last.cartId);
      const done = isOpen && (await findDone(last, wish));
      if (done) return done;
      const changed = (await addNewProductToBasket(buildCart(requireCustomer()))) ?? raise();
      // Another cart than before: that one may have been ordered in the moment in which it was changed.
      const isReplaced = isOpen && changed.basket.id !== last.cartId;
      const doneMeanwhile = isReplaced && (await findDone(last, wish));
      if (doneMeanwhile) return doneMeanwhile;
      if (isReplaced) updateBasket(changed.basket, changed.basketFromServer);
      orders.last = { cartId: changed.basket.id, wish, changed };
      return changed;
    },
  };
}
