import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { onSessionEnd } from '../foundation/session/sessionStore';
import {
  checkoutsInView,
  forgetAwaitedOrder,
  forgetVisitorsOrders,
  includesCart,
  useAwaitedOrders,
  useBuyerId,
} from './awaitedOrders';
import { findOrderState } from './placeOrder';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

export interface OrderNews {
  cartId: string;
  /** One that is pending can still be paid; of one that is unclear only the answer may be missing. */
  outcome: 'ordered' | 'notOrdered' | 'pending' | 'unclear';
}

/**
 * Finds out what became of orders whose checkout was left before it could tell, as when the session
 * ends or the phone closes the app. Tells it to who has ordered, and to nobody else. No call takes back
 * what a bank still asks, so whoever opens another checkout meanwhile is told that both can be paid.
 */
export function useOrderNews(language: string, onNews: (news: OrderNews) => void) {
  const currentBuyer = useBuyerId();
  const awaited = useAwaitedOrders();
  const checkouts = useSyncExternalStore(checkoutsInView.subscribe, checkoutsInView.get);
  const untold = awaited
    .filter(({ cartId, buyerId }) => buyerId === currentBuyer && !includesCart(checkouts, cartId))
    .map(({ cartId }) => cartId)
    .join();
  const nextCheckout = checkouts.at(-1)?.cartId;
  /** By order: the checkout at which its buyer was last told of it, and what. */
  const warnedAt = useRef(new Map<string, { checkout: string; isPending: boolean }>());

  useEffect(() => onSessionEnd(forgetVisitorsOrders), []);

  const findOut = useEffectEvent((cartId: string) => findOrderState(cartId, language));
  const tell = useEffectEvent((cartId: string, isOrdered: boolean) => {
    const order = forgetAwaitedOrder(cartId);
    const wasWarned = warnedAt.current.delete(cartId);
    if (order && (isOrdered || !order.isGivenUp || wasWarned))
      onNews({ cartId, outcome: isOrdered ? 'ordered' : 'notOrdered' });
  });
  const warn = useEffectEvent((cartId: string, isPending: boolean) => {
    const last = warnedAt.current.get(cartId);
    if (!nextCheckout || (last?.checkout === nextCheckout && (last.isPending || !isPending)))
      return;
    warnedAt.current.set(cartId, { checkout: nextCheckout, isPending });
    onNews({ cartId, outcome: isPending ? 'pending' : 'unclear' });
  });
  useEffect(() => {
    if (!untold) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const look = async (pause: number) => {
      for (const cartId of untold.split(',')) {
        const state = await findOut(cartId);
        if (isOver) return;
        if (state === 'ordered' || state === 'open') tell(cartId, state === 'ordered');
        else warn(cartId, state === 'processing');
      }
      timer = setTimeout(() => void look(Math.min(2 * pause, LONGEST_PAUSE)), pause);
    };
    void look(FIRST_PAUSE);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [untold, nextCheckout]);
}
