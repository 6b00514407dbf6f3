import { type CartContext, getCustomerType } from '../foundation/calls/contexts';
import {
  deleteShoppingCart,
  fetchShoppingCart,
  patchShoppingCart,
} from '../foundation/calls/shoppingCart';
import { canBeTakenBack, changeOrderRecord } from '../foundation/holders/orderRecords';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  type ApiFailure,
  HttpStatusCodeEnum,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { getSession } from '../foundation/session/sessionStore';
import { freeHeldPieces } from './heldStock';

/** How far a purchase has come: a basket is filled, then taken through the checkout. */
export enum SalesProcessPhaseEnum {
  BUY = 'BUY',
  CHECKOUT = 'CHECKOUT',
}

export const buildCartContext = (
  isUserAuthenticated: boolean,
  salesProcessPhase: `${SalesProcessPhaseEnum}` = SalesProcessPhaseEnum.BUY,
  isCareCompensation = false,
): CartContext => ({
  customerType: getCustomerType(isUserAuthenticated),
  salesProcessPhase,
  ...(isCareCompensation && { isCareCompensation: 'true' }),
});

export const fetchBasketForPhase = (
  basketId: string,
  isUserAuthenticated: boolean,
  language: string,
  { phase, runValidations }: { phase?: `${SalesProcessPhaseEnum}`; runValidations?: boolean } = {},
) =>
  fetchShoppingCart({
    basketId,
    language,
    context: buildCartContext(isUserAuthenticated, phase),
    runValidations,
  });

export const patchBasketForPhase = ({
  basketId,
  payload,
  isUserAuthenticated,
  language,
  salesProcessPhase,
  isCareCompensation,
}: {
  basketId: string;
  payload: ServerShoppingCart;
  isUserAuthenticated: boolean;
  language: string;
  salesProcessPhase?: `${SalesProcessPhaseEnum}`;
  isCareCompensation?: boolean;
}) =>
  patchShoppingCart({
    basketId,
    payload,
    language,
    context: buildCartContext(isUserAuthenticated, salesProcessPhase, isCareCompensation),
  });

/**
 * Gives nothing once the cart is gone, else what was said against it. A payment that is still on its way
 * finds no cart then; only a bank or a wallet may have asked for the money already.
 */
export async function deleteBasket(
  basketId: string,
  language: string,
): Promise<ApiFailure | undefined> {
  const context = buildCartContext(getSession().isUserAuthenticated);
  const response = await deleteShoppingCart({ basketId, language, context });
  // Old ones go by themselves.
  const isGone = response.statusCode === HttpStatusCodeEnum.NOT_FOUND;
  if (response.status === ResponseStatusEnum.ERROR && !isGone) return response;
  await freeHeldPieces(basketId);
  if (canBeTakenBack(basketId)) void changeOrderRecord(basketId, { state: 'notOrdered' });
  return undefined;
}
