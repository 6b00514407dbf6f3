import { raise } from '../requests/raise';
import { createWriteQueue } from '../writeQueue';
import { type ClientBasket, createEmptyBasket } from './clientBasket';
import type { ServerShoppingCart } from './serverCart';

export interface HeldBasket {
  basket: ClientBasket;
  /** The cart that the basket was last made from; changes are built from it. */
  lastBasketFromServer?: ServerShoppingCart;
}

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
   * Changes the basket when the changes asked for earlier have ended. `send` gets what is held at
   * that moment, `arrange` completes the answer from what is shown when it comes. A change must not
   * wait for another one of the same basket.
   */
  changeBasket: <Changed extends HeldBasket = HeldBasket>(
    send: (held: HeldBasket) => Promise<Changed>,
    arrange?: (basket: ClientBasket, shown: ClientBasket) => ClientBasket,
  ) => Promise<Changed>;
}

export function createBasketHolder(
  first: HeldBasket = { basket: createEmptyBasket() },
): BasketHolder {
  let held = first;
  // What was asked for before a reset holds nothing up that comes after it.
  let queue = createWriteQueue();
  const listeners = new Set<() => void>();

  const hold = (next: HeldBasket) => {
    held = next;
    listeners.forEach((listener) => listener());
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
    updateBasket: (basket, cart = held.lastBasketFromServer) =>
      hold({ basket, lastBasketFromServer: cart }),
    resetBasket: () => {
      queue = createWriteQueue();
      hold({ basket: createEmptyBasket() });
    },
    watchReset,
    changeBasket: (send, arrange = (basket) => basket) => {
      const wasReset = watchReset();
      return queue(async () => {
        if (wasReset()) raise();
        const answer = await send(held);
        if (wasReset()) raise();
        const changed = { ...answer, basket: arrange(answer.basket, held.basket) };
        hold({ basket: changed.basket, lastBasketFromServer: changed.lastBasketFromServer });
        return changed;
      });
    },
  };
}
