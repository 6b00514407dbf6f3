import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import {
  changeOrderRecord,
  getOrderRecord,
  isAtWallet,
  isAwaited,
  isOrdered,
  orderRecords,
  readOrderRecords,
} from '../foundation/holders/orderRecords';
import { onSessionEnd } from '../foundation/session/sessionStore';
import { checkoutsInView, listAwaitedOrders, useBuyerId } from './checkoutsInView';
import { findOrder, type FoundOrder, withdrawOrder } from './placeOrder';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

export interface OrderNews {
  cartId: string;
  /** One that is pending can still be paid; of one that is unclear only the answer may be missing. */
  outcome: NonNullable<FoundOrder['news']>;
  /** A pending one waits for the owner of a wallet, not for a bank. */
  isAtWallet: boolean;
}

/** The next one on the phone may be somebody else. */
function forgetVisitors() {
  for (const [cartId, { buyerId }] of Object.entries(orderRecords.get()))
    if (buyerId === '') void changeOrderRecord(cartId, { buyerId: undefined });
}

/**
 * Finds out what became of orders whose checkout was left before it could tell, as when the session
 * ends or the phone closes the app. Tells it to who has ordered, and to nobody else. Whoever opens
 * another checkout meanwhile has given it up, and is told where both can still be paid.
 */
export function useOrderNews(language: string, onNews: (news: OrderNews) => void) {
  const currentBuyer = useBuyerId();
  const records = useSyncExternalStore(orderRecords.subscribe, orderRecords.get, orderRecords.get);
  const checkouts = useSyncExternalStore(checkoutsInView.subscribe, checkoutsInView.get);
  const nextCheckout = checkouts.at(-1)?.cartId;
  /** Each with its state, since one that has an end now is told at once. */
  const untold = listAwaitedOrders(currentBuyer, records, checkouts)
    .map((cartId) => `${cartId}/${records[cartId]?.state}`)
    .join();

  useEffect(() => void readOrderRecords(), []);
  useEffect(() => onSessionEnd(forgetVisitors), []);

  const findOut = useEffectEvent((cartId: string) => {
    const isBuyingAnew = nextCheckout !== undefined && !isOrdered(nextCheckout);
    return isBuyingAnew ? withdrawOrder(cartId, language) : findOrder(cartId, language);
  });
  const tell = useEffectEvent((cartId: string, outcome: OrderNews['outcome']) => {
    const record = getOrderRecord(cartId);
    if (!isAwaited(record)) return;
    const isOver = outcome === 'ordered' || outcome === 'notOrdered';
    const isWarned =
      record.toldAt === nextCheckout && (record.told === 'pending' || outcome === 'unclear');
    if (!isOver && (!nextCheckout || isWarned)) return;
    void changeOrderRecord(cartId, { told: outcome, toldAt: nextCheckout });
    // Beside what was ordered in its place it would be taken for that.
    if (outcome === 'notOrdered' && isOrdered(record.toldAt)) return;
    onNews({ cartId, outcome, isAtWallet: isAtWallet(record) });
  });
  useEffect(() => {
    if (!untold) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLeft = false;
    const look = async (pause: number) => {
      for (const order of untold.split(',')) {
        const [cartId = ''] = order.split('/');
        const { news } = await findOut(cartId);
        if (isLeft) return;
        if (news) tell(cartId, news);
      }
      timer = setTimeout(() => void look(Math.min(2 * pause, LONGEST_PAUSE)), pause);
    };
    void look(FIRST_PAUSE);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [untold, nextCheckout]);
}
