import { raise } from '../requests/raise';
import { createWriteQueue } from '../writeQueue';
import { type ClientBasket, createEmptyBasket } from './clientBasket';
import type { ServerShoppingCart } from './serverCart';

export interface HeldBasket {
  basket: ClientBasket;
  /** The cart that the basket was last made from; changes are built from it. */
  lastBasketFromServer?: ServerShoppingCart;
  /** The basket shows changes that the server hasn't answered yet. */
  isChanging?: boolean;
}

type ArrangeBasket = (basket: ClientBasket) => ClientBasket;

/** A basket that several screens show and change. It can be read at any moment. */
export interface BasketHolder {
  getHeld: () => HeldBasket;
  subscribe: (listener: () => void) => () => void;
  /** Without a cart the last one stays. */
  updateBasket: (basket: ClientBasket, cart?: ServerShoppingCart) => void;
  /** For a new user or after an order. Changes begun before it change nothing any more. */
  resetBasket: () => void;
  /** What it returns says, at any later moment, whether the basket was reset since. */
  watchReset: () => () => boolean;
  /**
   * Changes the basket when the changes asked for earlier have ended. `send` gets what the server
   * last answered, `arrange` completes the answer from what was known before it. A change must not
   * wait for another one of the same basket. What `preview` makes of the basket shows at once, until
   * the change has ended: refused, it is as if nothing had been asked.
   */
  changeBasket: <Changed extends HeldBasket = HeldBasket>(
    send: (held: HeldBasket) => Promise<Changed>,
    arrange?: (basket: ClientBasket, known: ClientBasket) => ClientBasket,
    preview?: ArrangeBasket,
  ) => Promise<Changed>;
}

export function createBasketHolder(
  first: HeldBasket = { basket: createEmptyBasket() },
): BasketHolder {
  let settled = first;
  let held = first;
  const previews = new Set<ArrangeBasket>();
  // What was asked for before a reset holds nothing up that comes after it.
  let queue = createWriteQueue();
  const listeners = new Set<() => void>();

  const show = () => {
    held =
      previews.size === 0
        ? settled
        : {
            ...settled,
            basket: [...previews].reduce((basket, preview) => preview(basket), settled.basket),
            isChanging: true,
          };
    listeners.forEach((listener) => listener());
  };
  const hold = (next: HeldBasket) => {
    settled = next;
    show();
  };
  const watchReset = () => {
    const queueNow = queue;
    return () => queueNow !== queue;
  };

  return {
    getHeld: () => held,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    updateBasket: (basket, cart = settled.lastBasketFromServer) =>
      hold({ basket, lastBasketFromServer: cart }),
    resetBasket: () => {
      queue = createWriteQueue();
      previews.clear();
      hold({ basket: createEmptyBasket() });
    },
    watchReset,
    changeBasket: async (send, arrange = (basket) => basket, preview) => {
      const wasReset = watchReset();
      // A copy, since the same preview may be asked for twice.
      const shown = preview && ((basket: ClientBasket) => preview(basket));
      if (shown) {
        previews.add(shown);
        show();
      }
      try {
        return await queue(async () => {
          if (wasReset()) raise();
          const answer = await send(settled);
          if (wasReset()) raise();
          const changed = { ...answer, basket: arrange(answer.basket, settled.basket) };
          if (shown) previews.delete(shown);
          hold({ basket: changed.basket, lastBasketFromServer: changed.lastBasketFromServer });
          return changed;
        });
      } finally {
        if (shown && previews.delete(shown)) show();
      }
    },
  };
}
