import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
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

/**
 * Finds out what became of orders whose checkout was left before it could tell, as when the session
 * ends or the phone closes the app. Tells it to who has ordered, and to nobody else.
 */
export function useOrderNews(
  language: string,
  onNews: (news: { cartId: string; isOrdered: boolean }) => void,
) {
  const currentBuyer = useBuyerId();
  const awaited = useAwaitedOrders();
  const checkouts = useSyncExternalStore(checkoutsInView.subscribe, checkoutsInView.get);
  const untold = awaited
    .filter(({ cartId, buyerId }) => buyerId === currentBuyer && !includesCart(checkouts, cartId))
    .map(({ cartId }) => cartId)
    .join();

  useEffect(() => onSessionEnd(forgetVisitorsOrders), []);

  const findOut = useEffectEvent((cartId: string) => findOutWhetherOrdered(cartId, language));
  const tell = useEffectEvent((cartId: string, isOrdered: boolean) => {
    const order = forgetAwaitedOrder(cartId);
    if (order && (isOrdered || !order.isGivenUp)) onNews({ cartId, isOrdered });
  });
  useEffect(() => {
    if (!untold) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const look = async (pause: number) => {
      for (const cartId of untold.split(',')) {
        const isOrdered = await findOut(cartId);
        if (isOver) return;
        if (isOrdered !== undefined) tell(cartId, isOrdered);
      }
      timer = setTimeout(() => void look(Math.min(2 * pause, LONGEST_PAUSE)), pause);
    };
    void look(FIRST_PAUSE);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [untold]);
}
