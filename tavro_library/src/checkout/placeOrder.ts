import { mapServerBasket } from '../catalogue/mapServerBasket';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { type CheckoutDetail, submitCheckout } from '../foundation/calls/checkoutManagement';
import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import { isAnothersCart } from '../foundation/holders/cartOwners';
import { isOrdered, noteOrder } from '../foundation/holders/orderedCarts';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { waitMilliseconds } from '../foundation/helpers/waiting';
import {
  carryOut,
  type Change,
  type ChangeOutcome,
  findEarlierOutcome,
  isUnsettled,
  leaveUnsettled,
} from '../foundation/requests/carryOut';
import {
  type ApiFailure,
  HttpStatusCodeEnum,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketStateEnum } from '../foundation/values/basket';
import { awaitOrder, noteOutcome } from './awaitedOrders';
import { isWaitingForApproval } from './payments/vekPayErrors';

export type OrderAnswer = { details?: CheckoutDetail[] } | null | undefined;

const NO_ORDER: readonly string[] = ['open', BasketStateEnum.FAILED];

/**
 * Carts whose buyer was sent to the bank, or should have been, had the answer with its page not been
 * lost. Nothing is ordered before it has agreed.
 */
const atTheBank = new Set<string>();

type CartState = 'ordered' | 'open' | 'processing';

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

async function findOrderedCart(basketId: string, language: string) {
  const cart = await fetchCart(basketId, language);
  const state = getCartState(cart);
  // Whether it will be paid is still being found out. Whoever has come back from the bank without an
  // answer may pay anew: that withdraws what the bank still asks.
  if (state === 'processing' && !atTheBank.has(basketId)) raise();
  return state === 'ordered' ? cart : undefined;
}

/** For `carryOut`: gives something when the cart is closed. */
export const lookForOrder = async (basketId: string, language: string) =>
  (await findOrderedCart(basketId, language)) && {};

/** For who isn't at the checkout any more. */
export async function findOrderState(basketId: string, language: string) {
  const state = await fetchCart(basketId, language).then(getCartState, () =>
    atTheBank.has(basketId) ? 'processing' : 'unclear',
  );
  if (state === 'ordered') noteOrder(basketId);
  return state;
}

const toChangeId = (shoppingCartId: string) => `order/${shoppingCartId}`;

const NOT_THEIRS: ApiFailure = {
  status: ResponseStatusEnum.ERROR,
  statusCode: HttpStatusCodeEnum.FORBIDDEN,
  error: { errorCode: HttpStatusCodeEnum.FORBIDDEN },
};

function describeOrder(
  shoppingCartId: string,
  language: string,
  details: CheckoutDetail[] = [],
): Change<OrderAnswer> {
  return {
    id: toChangeId(shoppingCartId),
    send: async () =>
      isAnothersCart(shoppingCartId)
        ? NOT_THEIRS
        : submitCheckout({ shoppingCartId, details }, language),
    look: () => lookForOrder(shoppingCartId, language),
  };
}

/** One from before the page was loaded: whoever tries next looks first. */
export const noteEarlierTry = (shoppingCartId: string) =>
  leaveUnsettled(toChangeId(shoppingCartId));

/** Asking for one of them again gives the same. */
const underWay = new Map<string, Promise<ChangeOutcome<OrderAnswer>>>();

const ORDERED: ChangeOutcome<OrderAnswer> = { outcome: 'done', data: {} };

/**
 * Turns a cart into its order, once, however often it is asked to and whichever answers are lost.
 * What a cart is paid with goes into the details. With a card the bank comes first: the answer names
 * its page, and `findEarlierOrder` tells whether the order has followed.
 */
export async function placeOrder(
  shoppingCartId: string,
  language: string,
  details: CheckoutDetail[],
  { isByCard = false } = {},
): Promise<ChangeOutcome<OrderAnswer>> {
  if (isOrdered(shoppingCartId)) return ORDERED;
  const known = underWay.get(shoppingCartId);
  if (known) return known;

  const change = describeOrder(shoppingCartId, language, details);
  awaitOrder(shoppingCartId);
  const order = carryOut(change).then((result) => {
    if (result.outcome === 'done' && !isByCard) noteOrder(shoppingCartId);
    const isAskedElsewhere =
      result.outcome === 'notDone' ? isWaitingForApproval(result.refusal) : isByCard;
    if (isAskedElsewhere) {
      atTheBank.add(shoppingCartId);
      leaveUnsettled(change.id);
    } else noteOutcome(shoppingCartId, result);
    underWay.delete(shoppingCartId);
    return result;
  });
  underWay.set(shoppingCartId, order);
  return order;
}

/** How often a cart is asked whether its payment has come, and how long after each other. */
const LOOKS = 3;
const PAUSE = 1000;

/**
 * What became of an order whose payment the bank is said to have agreed to. The back end may hear of
 * it later than the app: what is still in process then is as good as paid, and not paid anew.
 */
export async function findPaidOrder(shoppingCartId: string, language: string, looks = LOOKS) {
  atTheBank.delete(shoppingCartId);
  const found = await findEarlierOrder(shoppingCartId, language);
  if (found?.outcome !== 'unknown' || looks === 1) return found;
  await waitMilliseconds(PAUSE);
  return findPaidOrder(shoppingCartId, language, looks - 1);
}

/**
 * The same for who closes the page of the bank, and may have agreed in its app a moment ago. What the
 * bank still asks can then be paid anew.
 */
export async function findLeftOrder(shoppingCartId: string, language: string) {
  const found = await findPaidOrder(shoppingCartId, language);
  if (found?.outcome !== 'unknown') return found;
  atTheBank.add(shoppingCartId);
  return findEarlierOrder(shoppingCartId, language);
}

/**
 * The basket of an order that was placed before the app was closed, with which its checkout shows the
 * result as it opens; nothing where there is no order. Rejects when that can't be told.
 */
export async function recallOrder(
  shoppingCartId: string,
  language: string,
): Promise<ChangedBasket | undefined> {
  const cart = await findOrderedCart(shoppingCartId, language);
  if (!cart) return undefined;
  noteOrder(shoppingCartId);
  // As it was when it was ordered: nothing else is a basket.
  return { basket: mapServerBasket({ ...cart, status: 'open' }), basketFromServer: cart };
}

/** Carts whose buyers were told that nobody has to wait until it is clear what became of them. */
const stillUnclear = new Set<string>();

export const isStillUnclear = (shoppingCartId: string) => stillUnclear.has(shoppingCartId);

export function noteStillUnclear(shoppingCartId: string, isStill: boolean) {
  if (isStill) stillUnclear.add(shoppingCartId);
  else stillUnclear.delete(shoppingCartId);
}

/** Whether `findEarlierOrder` has anything to find. */
export const mayBeOrdered = (shoppingCartId: string) =>
  underWay.has(shoppingCartId) ||
  isOrdered(shoppingCartId) ||
  isUnsettled(toChangeId(shoppingCartId));

/** What became of an order that this cart may have; nothing when none was ever asked for. */
export async function findEarlierOrder(shoppingCartId: string, language: string) {
  await underWay.get(shoppingCartId);
  if (isOrdered(shoppingCartId)) return ORDERED;
  const earlier = await findEarlierOutcome(describeOrder(shoppingCartId, language));
  if (earlier) noteOutcome(shoppingCartId, earlier);
  if (earlier?.outcome === 'done') noteOrder(shoppingCartId);
  return earlier;
}
