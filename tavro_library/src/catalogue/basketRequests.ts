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

/** A change that always belongs to the same phase. */
const changeIn =
  <Part>(
    salesProcessPhase: SalesProcessPhaseEnum,
    buildPayload: (part: Part) => ServerShoppingCart,
  ) =>
  (basketId: string, part: Part, isUserAuthenticated: boolean, language: string) =>
    patchBasketForPhase({
      basketId,
      payload: buildPayload(part),
      isUserAuthenticated,
      language,
      salesProcessPhase,
    });

const asItIs = (payload: ServerShoppingCart) => payload;

export const patchBasketNumber = changeIn(SalesProcessPhaseEnum.CHECKOUT, asItIs);
export const patchBasketPayment = changeIn(
  SalesProcessPhaseEnum.CHECKOUT,
  (payment: ServerShoppingCart['payment']) => ({ payment }),
);
export const patchBasketDelivery = changeIn(SalesProcessPhaseEnum.CHECKOUT, asItIs);
export const patchBasketRefund = changeIn(SalesProcessPhaseEnum.CHECKOUT, asItIs);
export const patchBasketPersonalData = changeIn(SalesProcessPhaseEnum.CHECKOUT, asItIs);

const patchCharacteristics = changeIn(
  SalesProcessPhaseEnum.CHECKOUT,
  (characteristics: ServerShoppingCart['characteristics']) => ({ characteristics }),
);

/** The cart keeps those that it has; one that is written again is there twice. */
export const patchBasketCharacteristics = (
  basketId: string,
  added: NonNullable<ServerShoppingCart['characteristics']>,
  existing: ServerShoppingCart['characteristics'],
  isUserAuthenticated: boolean,
  language: string,
) => patchCharacteristics(basketId, [...(existing ?? []), ...added], isUserAuthenticated, language);
