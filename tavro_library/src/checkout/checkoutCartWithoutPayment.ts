import { buildCartContext, deleteBasket } from '../catalogue/basketRequests';
import { lookForOrder, placeOrder } from './placeOrder';
import { requestCheckoutValidation } from '../foundation/calls/checkoutManagement';
import { createShoppingCart } from '../foundation/calls/shoppingCart';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  type ApiError,
  type ApiFailure,
  type ApiResponse,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import type { UserSession } from '../foundation/session/userSession';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';

interface CheckoutOutcome {
  status: ResponseStatusEnum;
  error?: ApiError;
  /** Its order may still have been placed: another try of the same goes on with this cart. */
  unclearCartId?: string;
  /** Whether it was can't be told now; else the cart was still open after the try. */
  isUnclear?: boolean;
}

const fail = (error?: ApiError): CheckoutOutcome => ({ status: ResponseStatusEnum.ERROR, error });

const hasFailed = (response: ApiResponse): response is ApiFailure =>
  response.status === ResponseStatusEnum.ERROR;

async function submitCart(id: string, language: string): Promise<CheckoutOutcome> {
  const submitted = await placeOrder(id, language, []);
  if (submitted.outcome === 'done') return { status: ResponseStatusEnum.SUCCESS };
  if (submitted.refusal) return fail(submitted.refusal);
  return {
    ...fail({ errorCode: ErrorCodeEnum.UNEXPECTED_ERROR }),
    unclearCartId: id,
    isUnclear: submitted.outcome === 'unknown',
  };
}

interface CartWish {
  /** What the cart changes, as "renewal/PLAN-1". */
  of: string;
  /** What it is to become. */
  wish: string;
}

/** By who wants it and what it changes. */
const unclearCarts = new Map<string, { id: string; wish: string; askedAt: number }>();

/** Whoever wants the same later on may have had it changed back meanwhile, on another phone or by an agent. */
const LONGEST_BETWEEN_TRIES = 15 * 60_000;

/**
 * A wish that was given up must not come true after the one in its place. Says whether that is sure: its
 * cart is gone, or was ordered, and the next order comes after that one.
 */
async function isSettled(basketId: string, language: string) {
  if (!(await deleteBasket(basketId, language))) return true;
  return lookForOrder(basketId, language).then(Boolean, () => false);
}

/**
 * Submits a cart that has nothing to pay, such as the end of a line. Never rejects. After a try that
 * stayed unclear, the same wish goes on with the cart of that one.
 */
export async function checkoutCartWithoutPayment(
  cart: ServerShoppingCart,
  { isUserAuthenticated, SSOId }: UserSession,
  language: string,
  {
    change,
    isAlwaysFree = false,
  }: {
    /** Nothing where another try is another change. */
    change?: CartWish;
    /** The back end need not say so. */
    isAlwaysFree?: boolean;
  } = {},
): Promise<CheckoutOutcome> {
  const name = `${SSOId}/${change?.of}`;
  const submit = async (id: string) => {
    const outcome = await submitCart(id, language);
    if (change && outcome.unclearCartId)
      unclearCarts.set(name, { id, wish: change.wish, askedAt: Date.now() });
    else unclearCarts.delete(name);
    return outcome;
  };

  const earlier = unclearCarts.get(name);
  if (earlier) {
    const isSameTry =
      earlier.wish === change?.wish && Date.now() - earlier.askedAt < LONGEST_BETWEEN_TRIES;
    if (isSameTry) return submit(earlier.id);
    if (!(await isSettled(earlier.id, language)))
      return { ...fail({ errorCode: ErrorCodeEnum.UNEXPECTED_ERROR }), isUnclear: true };
    unclearCarts.delete(name);
  }

  const created = await createShoppingCart({
    postData: cart,
    context: buildCartContext(isUserAuthenticated),
    language,
  });
  if (hasFailed(created)) return fail(created.error);
  const { id = '', validationResults } = created.data;
  if (!validationResults?.valid) return fail({ errorCode: validationResults?.message?.[0]?.code });

  const steps = await requestCheckoutValidation({ shoppingCartId: id, language });
  if (hasFailed(steps)) return fail(steps.error);
  const payment = steps.data.find((step) => step.id === CheckoutStepIdentifierEnum.Payment);
  if (payment ? payment.required : !isAlwaysFree)
    return fail({ errorCode: ErrorCodeEnum.MANDATORY_DATA });

  return submit(id);
}
