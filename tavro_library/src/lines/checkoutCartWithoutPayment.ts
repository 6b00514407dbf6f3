/*
 * Takes a cart through creation, validation and order placement, one after the other, as the later
 * calls need the id that the first one returns. Each step that fails ends the run with an error
 * outcome, so an order is placed only for a valid cart whose payment step asks for nothing.
 */
import { buildCartContext } from '../catalogue/basketRequests';
import { placeOrder } from '../checkout/placeOrder';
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

/**
 * A failure may come without a usable code, as when an invalid cart brings no message.
 */
export interface CheckoutOutcome {
  status: ResponseStatusEnum;
  error?: ApiError;
}

const fail = (error?: ApiError): CheckoutOutcome => ({ status: ResponseStatusEnum.ERROR, error });

const hasFailed = (response: ApiResponse): response is ApiFailure =>
  response.status === ResponseStatusEnum.ERROR;

/** Submits a cart that has nothing to pay, such as the end of a line. Never rejects. */
export async function checkoutCartWithoutPayment(
  cart: ServerShoppingCart,
  { isUserAuthenticated }: UserSession,
  language: string,
): Promise<CheckoutOutcome> {
  const created = await createShoppingCart({
    postData: cart,
    context: buildCartContext(isUserAuthenticated),
    language,
  });
  if (hasFailed(created)) return fail(created.error);
  const { id = '', validationResults } = created.data;
  // Missing validation results count as invalid; the code is that of the first message.
  if (!validationResults?.valid) return fail({ errorCode: validationResults?.message?.[0]?.code });

  const steps = await requestCheckoutValidation({ shoppingCartId: id, language });
  if (hasFailed(steps)) return fail(steps.error);
  // The payment step has to be listed and not required: a list without it is refused like one that
  // demands payment.
  const payment = steps.data.find((step) => step.id === CheckoutStepIdentifierEnum.Payment);
  if (!payment || payment.required) return fail({ errorCode: ErrorCodeEnum.MANDATORY_DATA });

  const submitted = await placeOrder(id, language, []);
  if (submitted.outcome === 'done') return { status: ResponseStatusEnum.SUCCESS };
  // Only `notDone` brings a refusal; other unfinished outcomes get the general error code.
  const refusal = submitted.outcome === 'notDone' ? submitted.refusal : undefined;
  return fail(refusal ?? { errorCode: ErrorCodeEnum.UNEXPECTED_ERROR });
}
