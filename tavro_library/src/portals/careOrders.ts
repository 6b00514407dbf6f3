import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { isOrdered, orderRecords } from '../foundation/holders/orderRecords';
import { createStoredList } from '../foundation/storedList';
import { createWriteQueue } from '../foundation/writeQueue';

/** The last order that an agent has begun for an account. */
export interface CareOrder {
  cartId: string;
  /** What it is for: whoever asks for the same again tries again. */
  wish: string;
  /** Nothing for one from before the page was loaded. */
  changed?: ChangedBasket;
  /** The agent knows that it is ordered. */
  isTold?: boolean;
}

interface StoredOrder extends Pick<CareOrder, 'cartId' | 'wish'> {
  account: string;
  /** In milliseconds. */
  askedAt: number;
}

const KEY = 'CARE_ORDERS';
const storedOrders = createStoredList<StoredOrder>(KEY);

/** One after the other also in all tabs of a browser that can hold them to it. */
function createTurns(account: string): ReturnType<typeof createWriteQueue> {
  const { navigator }: { navigator?: Partial<Navigator> } = globalThis;
  const { locks } = navigator ?? {};
  return locks ? (order) => locks.request(`${KEY}/${account}`, order) : createWriteQueue();
}

const createAccountOrders = (account: string) => ({
  account,
  /** One order after the other, whichever pages they are asked for on. */
  inTurn: createTurns(account),
  last: undefined as CareOrder | undefined,
});

export type AccountOrders = ReturnType<typeof createAccountOrders>;

/**
 * By account and kind. They outlive the page: it may be closed, and another customer opened, while an
 * order is under way or its answer lost.
 */
const accounts = new Map<string, AccountOrders>();

export function getAccountOrders(account: string) {
  const orders = accounts.get(account) ?? createAccountOrders(account);
  accounts.set(account, orders);
  return orders;
}

/** Also one that may have been ordered before the page was loaded, or in another tab. */
export async function findLastOrder(orders: AccountOrders) {
  const { last } = orders;
  if (last && !last.isTold) return last;
  const stored = (await storedOrders.read()).find(
    ({ account, cartId }) => account === orders.account && cartId !== last?.cartId,
  );
  if (stored && orders.last === last) {
    const { cartId, wish } = stored;
    orders.last = { cartId, wish };
  }
  return orders.last;
}

/** Before a cart is ordered: agents load a page anew that doesn't answer. */
export async function rememberOrder(cartId: string) {
  const orders = [...accounts.values()].find(({ last }) => last?.cartId === cartId);
  if (!orders?.last) return;
  const { account, last } = orders;
  const asked = { account, cartId, wish: last.wish, askedAt: Date.now() };
  await storedOrders.change((stored) => [
    ...stored.filter((other) => other.account !== account),
    asked,
  ]);
}

/** The agent knows what became of it. */
export const forgetOrder = (cartId: string) =>
  storedOrders.change((stored) => stored.filter((other) => other.cartId !== cartId));

/** For a cart that goes to the common checkout, which orders it and tells of it by itself. */
export async function rememberUntilOrdered(cartId: string) {
  await rememberOrder(cartId);
  const forgetOnceOrdered = () => {
    if (!isOrdered(cartId)) return;
    stop();
    void forgetOrder(cartId);
  };
  const stop = orderRecords.subscribe(forgetOnceOrdered);
  forgetOnceOrdered();
}
