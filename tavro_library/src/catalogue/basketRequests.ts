import { type CartContext, getCustomerType } from '../foundation/calls/contexts';
import { fetchShoppingCart, patchShoppingCart } from '../foundation/calls/shoppingCart';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';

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
