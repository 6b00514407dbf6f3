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
import { findOutWhetherOrdered } from './placeOrder';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

interface OrderNews {
  cartId: string;
  /** Not told while it can still go through. */
  isOrdered?: boolean;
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
  const warnedOf = useRef(new Set<string>());

  useEffect(() => onSessionEnd(forgetVisitorsOrders), []);

  const findOut = useEffectEvent((cartId: string) => findOutWhetherOrdered(cartId, language));
  const tell = useEffectEvent((cartId: string, isOrdered: boolean) => {
    const order = forgetAwaitedOrder(cartId);
    const wasWarned = warnedOf.current.delete(cartId);
    if (order && (isOrdered || !order.isGivenUp || wasWarned)) onNews({ cartId, isOrdered });
  });
  const warn = useEffectEvent((cartId: string) => {
    warnedOf.current.add(cartId);
    onNews({ cartId });
  });
  useEffect(() => {
    if (!untold) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    let isWarned = !nextCheckout;
    const look = async (pause: number) => {
      for (const cartId of untold.split(',')) {
        const isOrdered = await findOut(cartId);
        if (isOver) return;
        if (isOrdered !== undefined) tell(cartId, isOrdered);
        else if (!isWarned) {
          isWarned = true;
          warn(cartId);
        }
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
