import { useSyncExternalStore } from 'react';
import { getConfigs } from '../configuration/configs';
import { createWriteQueue } from '../writeQueue';
import { createStore } from './createStore';
import { notePlanChange } from './planChanges';

/**
 * What is known of the order of one cart. Everybody asks this record, and nobody keeps a second one: it
 * is stored, so that it holds in all tabs, and after the phone has closed the app.
 */
export interface OrderRecord {
  state:
    /** Nothing was asked for. */
    | 'open'
    /** The request is under way, or its answer was lost. */
    | 'asked'
    /** A card is paid with: its bank may ask the customer, and the order follows. */
    | 'atBank'
    /** The bank is said to have agreed, and the order follows. */
    | 'agreed'
    /** Nothing that was sent can order the cart any more. */
    | 'notOrdered'
    | 'ordered';
  /**
   * Until when the phone waits for the answer to what was sent, in milliseconds; 0 when it has one. An
   * open cart proves nothing before, nor until a slow back end has had its time.
   */
  arrivesUntil: number;
  /**
   * Until when a wallet may ask its owner, in milliseconds. The order follows. The cart stays open
   * meanwhile, and nothing else that pays it takes that back.
   */
  atWalletUntil?: number | undefined;
  /** Who is to hear of it: the buyer of the checkout, empty for a visitor. Nobody waits for small orders. */
  buyerId?: string | undefined;
  /** What the buyer has heard of the last try. */
  told?: 'ordered' | 'notOrdered' | 'pending' | 'unclear' | 'stillUnclear' | undefined;
  /** The cart of the other checkout at which that was. */
  toldAt?: string | undefined;
  changedAt: number;
}

type OrderRecords = Readonly<Record<string, OrderRecord>>;

const KEY = 'ORDER_RECORDS';
const DAY = 86_400_000;
const BEGINNING: OrderRecord = { state: 'open', arrivesUntil: 0, changedAt: 0 };

/** By cart. */
export const orderRecords = createStore<OrderRecords>({});

export const getOrderRecord = (cartId: string) => orderRecords.get()[cartId] ?? BEGINNING;

const listRecent = (records: OrderRecords) =>
  Object.entries(records).filter(([, { changedAt }]) => Date.now() - changedAt < DAY);

/** Takes over what other tabs and earlier starts have noted. What a storage can't give isn't there. */
export async function readOrderRecords() {
  const stored = await getConfigs()
    .localStorage.get(KEY)
    .catch(() => undefined);
  const newer = listRecent((stored ?? {}) as OrderRecords).filter(
    ([cartId, { changedAt }]) => changedAt > getOrderRecord(cartId).changedAt,
  );
  if (newer.length > 0) orderRecords.set({ ...orderRecords.get(), ...Object.fromEntries(newer) });
}

const queueWrite = createWriteQueue();

/** Holds at once in this tab, and in the others when the promise is kept. */
export function changeOrderRecord(cartId: string, changes: Partial<OrderRecord>) {
  const record = { ...getOrderRecord(cartId), ...changes, changedAt: Date.now() };
  orderRecords.set({ ...orderRecords.get(), [cartId]: record });
  return queueWrite(async () => {
    await readOrderRecords();
    await getConfigs().localStorage.set(KEY, Object.fromEntries(listRecent(orderRecords.get())));
  }).catch(() => {});
}

/** Whether the buyer has yet to hear what became of an order. */
export const isAwaited = ({ state, buyerId, told }: OrderRecord) =>
  buyerId !== undefined && state !== 'open' && state !== told;

/** A slow back end takes up a request long after the phone has given up waiting for its answer. */
const LONGEST_DELAY = 15 * 60_000;

/** No wallet asks its owner for longer. */
export const findWalletsEnd = () => Date.now() + DAY;

export const isAtWallet = ({ atWalletUntil = 0 }: OrderRecord) => Date.now() < atWalletUntil;

/**
 * Whether a payment that is still on its way comes to nothing without its cart: no wallet may be asking for
 * the money, nor a bank, whose page would have come as the answer.
 */
export function canBeTakenBack(cartId: string) {
  const record = getOrderRecord(cartId);
  const isUnanswered = record.state === 'atBank' && record.arrivesUntil > 0;
  return (record.state === 'asked' || isUnanswered) && !isAtWallet(record);
}

/** Whether something that was sent before can still order an open cart, as it is then. */
export function canStillBeOrdered(cartId = '') {
  const record = getOrderRecord(cartId);
  const { state, arrivesUntil } = record;
  const isAskedFor = state === 'asked' || state === 'atBank' || state === 'agreed';
  return isAskedFor && (isAtWallet(record) || Date.now() < arrivesUntil + LONGEST_DELAY);
}

export const isOrdered = (cartId = '') => getOrderRecord(cartId).state === 'ordered';

/** Tells whoever still holds the cart that nothing more can be put into it. */
export function noteOrder(cartId: string) {
  if (!cartId || isOrdered(cartId)) return;
  void changeOrderRecord(cartId, { state: 'ordered' });
  notePlanChange();
}

export function useIsOrdered(cartId: string): boolean {
  const getNow = () => isOrdered(cartId);
  return useSyncExternalStore(orderRecords.subscribe, getNow, getNow);
}
