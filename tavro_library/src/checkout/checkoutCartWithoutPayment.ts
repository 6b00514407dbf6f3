import { buildCartContext } from '../catalogue/basketRequests';
import { placeOrder } from './placeOrder';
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
  /** Its order may still have been placed: another try has to go on with this cart. */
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

/** Submits a cart that has nothing to pay, such as the end of a line. Never rejects. */
export async function checkoutCartWithoutPayment(
  cart: ServerShoppingCart,
  { isUserAuthenticated }: UserSession,
  language: string,
  {
    unclearCartId,
    isAlwaysFree = false,
  }: {
    /** What the try before has left of the same cart. */
    unclearCartId?: string;
    /** The back end need not say so. */
    isAlwaysFree?: boolean;
  } = {},
): Promise<CheckoutOutcome> {
  if (unclearCartId) return submitCart(unclearCartId, language);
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

  return submitCart(id, language);
}
