import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { findEarlierOrder } from '../checkout/placeOrder';
import { isOrdered } from '../foundation/holders/orderedCarts';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { useSession } from '../foundation/session/sessionContext';
import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import type { BasketTypeEnum } from '../foundation/values/basket';
import { createWriteQueue } from '../foundation/writeQueue';
import { useIsCustomerOpen } from './useIsCustomerOpen';

/** A cart with what the agent has asked for. */
export interface CareCart {
  asked: ServerShoppingCart;
  changed: ChangedBasket;
  /** The agent knows that it is ordered. */
  isTold?: boolean;
}

const createAccountCarts = () => ({
  /** One order after the other, whichever pages they are asked for on. */
  inTurn: createWriteQueue(),
  last: undefined as CareCart | undefined,
});

/**
 * By account and kind. They outlive the page: it may be closed, and another customer opened, while an
 * order is under way or its answer lost.
 */
const accounts = new Map<string, ReturnType<typeof createAccountCarts>>();

function getAccountCarts(key: string) {
  const carts = accounts.get(key) ?? createAccountCarts();
  accounts.set(key, carts);
  return carts;
}

const isSameOrder = (cart: ServerShoppingCart, other: ServerShoppingCart) =>
  JSON.stringify(cart.cartItem) === JSON.stringify(other.cartItem);

/**
 * A basket for the small orders that an agent makes for a customer, each of whom has one of their own.
 * What became of the last one for the account is found out before the next one begins.
 */
export function useCareBasket({ language, type }: { language: string; type: BasketTypeEnum }) {
  const { msisdn, accountId } = useSession().session;
  const { addNewProductToBasket, updateBasket, ...operations } = useVirtualBasket({
    language,
    owner: msisdn,
  });
  const isCustomerOpen = useIsCustomerOpen();
  const carts = getAccountCarts(`${type}/${accountId || msisdn}`);

  /** What was asked for on one customer's page is done for nobody else, nor for the agent. */
  const requireCustomer = () => {
    const customer = getSession();
    return customer.isUserAuthenticated && isCustomerOpen() ? customer : raise();
  };

  return {
    ...operations,
    inTurn: carts.inTurn,
    getLastCart: () => carts.last,
    noteTold() {
      if (carts.last) carts.last = { ...carts.last, isTold: true };
    },

    /** Rejects when it fails. */
    async putIntoCart(
      buildCart: (session: UserSession) => ServerShoppingCart,
    ): Promise<ChangedBasket> {
      const { last } = carts;
      const lastId = last?.changed.basket.id ?? '';
      const earlier = isOrdered(lastId) ? undefined : await findEarlierOrder(lastId, language);
      if (earlier?.outcome === 'unknown') raise();
      const asked = buildCart(requireCustomer());
      if (last && earlier) {
        // Every try is for the same cart, which can be ordered only once.
        updateBasket(last.changed.basket, last.changed.basketFromServer);
        // Nobody has heard of the order yet: its checkout tells of it.
        if (earlier.outcome === 'done' && isSameOrder(asked, last.asked)) return last.changed;
      }
      const changed = (await addNewProductToBasket(asked)) ?? raise();
      carts.last = { asked, changed };
      return changed;
    },
  };
}
