import { deleteBasket } from '../catalogue/basketRequests';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { type CheckoutDetail, submitCheckout } from '../foundation/calls/checkoutManagement';
import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import { getConfigs } from '../foundation/configuration/configs';
import { isAnothersCart } from '../foundation/holders/cartOwners';
import {
  canBeTakenBack,
  canStillBeOrdered,
  changeOrderRecord,
  findWalletsEnd,
  getOrderRecord,
  isOrdered,
  noteOrder,
  readOrderRecords,
} from '../foundation/holders/orderRecords';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { waitMilliseconds } from '../foundation/helpers/waiting';
import { type ChangeOutcome, findRefusal, isTurnedAway } from '../foundation/requests/carryOut';
import {
  type ApiFailure,
  HttpStatusCodeEnum,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketStateEnum } from '../foundation/values/basket';
import { findBuyer, isInView, listAwaitedOrders, noteTold } from './checkoutsInView';
import { EARLIER_ORDERED } from './payments/paymentErrors';
import { isWaitingForApproval } from './payments/vekPayErrors';

export type OrderAnswer = { details?: CheckoutDetail[] } | null | undefined;

export interface UnclearOrder {
  outcome: 'unknown';
  refusal?: undefined;
  /** Paying the same cart again is safe, since the back end takes each cart once. */
  canBePaid: boolean;
  /** Another look was in vain: nobody has to stay at the checkout until it is clear. */
  isStillUnclear: boolean;
}

export type OrderOutcome =
  Exclude<ChangeOutcome<OrderAnswer>, { outcome: 'unknown' }> | UnclearOrder;

/** Whether nothing can be done before more is known. */
export const mustWait = (order?: OrderOutcome): order is UnclearOrder =>
  order?.outcome === 'unknown' && !order.canBePaid;

/** Whether its cart has to stay as it is. */
export const isPaidOrBlocked = (
  order?: OrderOutcome,
): order is Exclude<OrderOutcome, { outcome: 'notDone' }> =>
  order?.outcome === 'done' || mustWait(order);

export interface FoundOrder {
  /** Nothing where none was ever asked for. One that is pending waits for the customer of a bank or wallet. */
  news?: 'ordered' | 'notOrdered' | 'pending' | 'unclear';
  canBePaid: boolean;
  /** Another look a moment later may tell more. */
  isMoving?: boolean;
}

type CartState = 'ordered' | 'open' | 'processing' | 'unclear';

const NO_ORDER: readonly string[] = ['open', BasketStateEnum.FAILED];

async function fetchCart(basketId: string, language: string): Promise<ServerShoppingCart> {
  const answer = fetchShoppingCart({ basketId, language });
  // Carts are forgotten, but not those of orders.
  return (await answer).statusCode === HttpStatusCodeEnum.NOT_FOUND ? {} : requireAnswer(answer);
}

function getCartState({ status = 'open', productOrder }: ServerShoppingCart): CartState {
  if (productOrder?.id) return 'ordered';
  if (status === BasketStateEnum.PAYMENT_PROCESSING) return 'processing';
  return NO_ORDER.includes(status.toLowerCase()) ? 'open' : 'ordered';
}

/**
 * What can be said of an order, and whether its cart may be paid. An open cart says that nothing was
 * ordered once no request can arrive any more, and never while a wallet still asks its owner.
 */
export async function findOrder(cartId: string, language: string): Promise<FoundOrder> {
  await readOrderRecords();
  const record = getOrderRecord(cartId);
  const { state } = record;
  if (state === 'open') return { canBePaid: true };
  if (state === 'ordered' || state === 'notOrdered')
    return { news: state, canBePaid: state === 'notOrdered' };

  const canArrive = canStillBeOrdered(cartId);
  const cart = await fetchCart(cartId, language).then(getCartState, (): CartState => 'unclear');
  if (cart === 'ordered') {
    noteOrder(cartId);
    return { news: cart, canBePaid: false };
  }
  if (cart === 'open' && !canArrive) {
    // It may have been asked for again meanwhile.
    if (getOrderRecord(cartId) === record) void changeOrderRecord(cartId, { state: 'notOrdered' });
    return { news: 'notOrdered', canBePaid: true };
  }
  const isAtBank = cart === 'processing';
  const isAskedFor = isAtBank || (state !== 'agreed' && !canBeTakenBack(cartId));
  return {
    news: isAskedFor ? 'pending' : 'unclear',
    // Paying anew withdraws what a bank still asks, unless it has agreed already.
    canBePaid: cart === 'open' || (isAtBank && state === 'atBank'),
    isMoving: cart !== 'open',
  };
}

/** For who is at the checkout: its page tells what this gives. */
function tell(cartId: string, { news, canBePaid }: FoundOrder, isTried = false): OrderOutcome {
  if (news === 'ordered' || news === 'notOrdered') {
    noteTold(cartId, news);
    return news === 'ordered' ? { outcome: 'done', data: {} } : { outcome: 'notDone' };
  }
  const { told } = getOrderRecord(cartId);
  const isStillUnclear = told === 'unclear' || told === 'stillUnclear';
  if (isTried || !canBePaid) noteTold(cartId, isStillUnclear ? 'stillUnclear' : 'unclear');
  // Who gives up what a bank asks takes it for failed, and hears of it only if it went through after all.
  else if (news === 'pending') noteTold(cartId, 'notOrdered');
  return { outcome: 'unknown', canBePaid, isStillUnclear };
}

/** By cart; asking for one of them again gives the same. */
const underWay = new Map<string, Promise<OrderOutcome>>();

/**
 * What became of an order that its buyer has given up for another one. What can still arrive of it is
 * taken back, or both are paid. No call takes back what a bank or a wallet asks its owner.
 */
export async function withdrawOrder(cartId: string, language: string): Promise<FoundOrder> {
  const found = await findOrder(cartId, language);
  const isOpen = found.news === 'unclear' && found.canBePaid;
  // Its page may have been opened again meanwhile.
  const isGivenUp = !isInView(cartId) && !underWay.has(cartId);
  if (!isOpen || !isGivenUp || !canBeTakenBack(cartId)) return found;
  // What isn't taken back may have been ordered a moment before.
  const isKept = await deleteBasket(cartId, language);
  return isKept ? findOrder(cartId, language) : { news: 'notOrdered', canBePaid: false };
}

/** Before another order of the same buyer. Tells whether one of before has gone through unseen. */
async function settleEarlierOrders(cartId: string, language: string) {
  const settle = async (earlierId: string) => {
    const wasKnown = isOrdered(earlierId);
    const { news } = await withdrawOrder(earlierId, language);
    // Of no use beside what becomes of the next.
    if (news === 'notOrdered') void changeOrderRecord(earlierId, { told: news });
    return news === 'ordered' && !wasKnown;
  };
  const earlier = listAwaitedOrders(findBuyer(cartId)).filter((id) => id !== cartId);
  return (await Promise.all(earlier.map(settle))).includes(true);
}

const NOT_THEIRS: ApiFailure = {
  status: ResponseStatusEnum.ERROR,
  statusCode: HttpStatusCodeEnum.FORBIDDEN,
  error: { errorCode: HttpStatusCodeEnum.FORBIDDEN },
};

async function tryOrder(
  cartId: string,
  language: string,
  details: CheckoutDetail[],
  { isByCard = false, isByWallet = false }: Payer,
): Promise<OrderOutcome> {
  const earlier = await findOrder(cartId, language);
  if (!earlier.canBePaid) return tell(cartId, earlier);
  // Whoever wants both asks for this one again.
  if (await settleEarlierOrders(cartId, language))
    return { outcome: 'notDone', refusal: { errorCode: EARLIER_ORDERED } };

  const { arrivesUntil: earlierArrivesUntil, atWalletUntil } = getOrderRecord(cartId);
  await changeOrderRecord(cartId, {
    state: isByCard ? 'atBank' : 'asked',
    atWalletUntil: isByWallet ? findWalletsEnd() : atWalletUntil,
    arrivesUntil: Date.now() + getConfigs().timeoutRequestsInMilliseconds,
    buyerId: findBuyer(cartId),
    told: undefined,
    toldAt: undefined,
  });
  const response = isAnothersCart(cartId)
    ? NOT_THEIRS
    : await submitCheckout({ shoppingCartId: cartId, details }, language);
  if (response.status === ResponseStatusEnum.SUCCESS) {
    if (isByCard) void changeOrderRecord(cartId, { arrivesUntil: earlierArrivesUntil });
    else {
      noteOrder(cartId);
      noteTold(cartId, 'ordered');
    }
    return { outcome: 'done', data: response.data };
  }

  const refusal = findRefusal(response);
  const isWaiting = isWaitingForApproval(refusal);
  if (isTurnedAway(response))
    void changeOrderRecord(cartId, {
      arrivesUntil: earlierArrivesUntil,
      atWalletUntil: isWaiting ? findWalletsEnd() : atWalletUntil,
    });
  // A refusal too: where a connection breaks, phones send again by themselves, and what is refused the
  // second time may have been done the first.
  const found = await findOrder(cartId, language);
  const isSettled = isWaiting ? found.news !== 'ordered' : found.canBePaid;
  if (!refusal || !isSettled || Date.now() < earlierArrivesUntil) return tell(cartId, found, true);
  noteTold(cartId, isWaiting ? 'unclear' : 'notOrdered');
  return { outcome: 'notDone', refusal };
}

interface Payer {
  /** The bank comes first: the answer names its page, and `findEarlierOrder` tells whether the order has followed. */
  isByCard?: boolean;
  /** Which may ask its owner. */
  isByWallet?: boolean;
}

/**
 * Turns a cart into its order, once, however often it is asked to and whichever answers are lost.
 * What a cart is paid with goes into the details.
 */
export function placeOrder(
  cartId: string,
  language: string,
  details: CheckoutDetail[],
  payer: Payer = {},
): Promise<OrderOutcome> {
  const known = underWay.get(cartId);
  if (known) return known;
  const order = tryOrder(cartId, language, details, payer).finally(() => underWay.delete(cartId));
  underWay.set(cartId, order);
  return order;
}

/** What became of an order that this cart may have; nothing when none was ever asked for. */
export async function findEarlierOrder(cartId: string, language: string) {
  await underWay.get(cartId);
  const found = await findOrder(cartId, language);
  return found.news && tell(cartId, found);
}

/** How often a cart is asked whether its payment has come, and how long after each other. */
const LOOKS = 3;
const PAUSE = 1000;

async function awaitBank(cartId: string, language: string, looks = LOOKS): Promise<FoundOrder> {
  const found = await findOrder(cartId, language);
  if (!found.isMoving || looks === 1) return found;
  await waitMilliseconds(PAUSE);
  return awaitBank(cartId, language, looks - 1);
}

/** For who closes the page of the bank, and may have agreed in its app a moment ago. */
export const findLeftOrder = async (cartId: string, language: string) =>
  tell(cartId, await awaitBank(cartId, language));

/**
 * What became of an order whose payment the bank is said to have agreed to. The back end may hear of
 * it later than the app: what is still in process then is as good as paid, and not paid anew.
 */
export function findPaidOrder(cartId: string, language: string) {
  if (getOrderRecord(cartId).state === 'atBank')
    void changeOrderRecord(cartId, { state: 'agreed' });
  return findLeftOrder(cartId, language);
}

/** For `carryOut`: gives something when the cart is closed, and rejects when that can't be told. */
export async function lookForOrder(cartId: string, language: string) {
  const state = getCartState(await fetchCart(cartId, language));
  if (state === 'processing') raise();
  return state === 'ordered' ? {} : undefined;
}

/**
 * The basket of an order that was placed before the app was closed, with which its checkout shows the
 * result as it opens; nothing where there is no order. Rejects when that can't be told.
 */
export async function recallOrder(
  cartId: string,
  language: string,
): Promise<ChangedBasket | undefined> {
  const cart = await fetchCart(cartId, language);
  if (getCartState(cart) !== 'ordered') return undefined;
  noteOrder(cartId);
  // As it was when it was ordered: nothing else is a basket.
  return { basket: mapServerBasket({ ...cart, status: 'open' }), basketFromServer: cart };
}
