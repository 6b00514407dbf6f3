/*
 * Gives the components below a provider one shared basket. The provider creates a holder once,
 * follows it as an external store and passes on what is held together with the holder's
 * operations. It resets the basket when a session ends, and when the cart with the basket's id is
 * recorded as ordered.
 */
import {
  createContext,
  type ReactNode,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { warnOfMissing } from '../configuration/warnings';
import { onSessionEnd } from '../session/sessionStore';
import { useIsOrdered } from './orderRecords';
import { type BasketHolder, createBasketHolder, type HeldBasket } from './basketHolder';
import { emptyBasket } from './clientBasket';

/** What is in the basket, and the holder that changes it. */
export type ShopBasket = HeldBasket & BasketHolder;

export const ShopBasketContext = createContext<ShopBasket>({
  basket: emptyBasket,
  ...createBasketHolder(),
  updateBasket: () => {},
  resetBasket: () => {},
  // Without a provider the request is still sent, from an empty basket, but its answer reaches the
  // caller alone: arrange and preview are ignored and nothing is held.
  changeBasket: (send) => {
    warnOfMissing('BasketProvider');
    return send({ basket: emptyBasket });
  },
});

/** Shows what is held, whoever changes it. */
export function useHeldBasket(holder: BasketHolder): ShopBasket {
  const held = useSyncExternalStore(holder.subscribe, holder.getHeld, holder.getHeld);
  return useMemo(() => ({ ...held, ...holder }), [held, holder]);
}

export function BasketProvider({ children }: { children?: ReactNode }) {
  const [holder] = useState(() => createBasketHolder());
  const held = useHeldBasket(holder);
  const isBought = useIsOrdered(held.basket.id);
  useEffect(() => onSessionEnd(holder.resetBasket), [holder]);
  useEffect(() => {
    if (isBought) holder.resetBasket();
  }, [holder, isBought]);
  return <ShopBasketContext value={held}>{children}</ShopBasketContext>;
}
