import { createContext, type ReactNode, useMemo, useState } from 'react';
import { type ClientBasket, createEmptyBasket, emptyBasket } from './clientBasket';
import type { ServerShoppingCart } from './serverCart';

export interface ShopBasket {
  basket: ClientBasket;
  /** The cart that the basket was last made from; changes are sent against it. */
  lastBasketFromServer?: ServerShoppingCart;
  /** Without a cart the last one stays. */
  updateBasket: (basket: ClientBasket, cart?: ServerShoppingCart) => void;
  resetBasket: () => void;
}

export const ShopBasketContext = createContext<ShopBasket>({
  basket: emptyBasket,
  updateBasket: () => {},
  resetBasket: () => {},
});

type Held = Pick<ShopBasket, 'basket' | 'lastBasketFromServer'>;

export function BasketProvider({ children }: { children?: ReactNode }) {
  const [held, setHeld] = useState<Held>(() => ({ basket: createEmptyBasket() }));
  const [operations] = useState(() => ({
    updateBasket: (basket: ClientBasket, cart?: ServerShoppingCart) =>
      setHeld(({ lastBasketFromServer }) => ({
        basket,
        lastBasketFromServer: cart ?? lastBasketFromServer,
      })),
    resetBasket: () => setHeld({ basket: createEmptyBasket() }),
  }));
  const shopBasket = useMemo(() => ({ ...held, ...operations }), [held, operations]);
  return <ShopBasketContext value={shopBasket}>{children}</ShopBasketContext>;
}
