import { useState } from 'react';
import { type AnalyticsInfo, AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { createShoppingCart, fetchShoppingCart } from '../foundation/calls/shoppingCart';
import {
  buildIamTokenCharacteristics,
  buildPaymentMethodUpdate,
} from '../foundation/helpers/payments';
import type { BasketHolder } from '../foundation/holders/basketHolder';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import {
  canStillBeOrdered,
  changeOrderRecord,
  getOrderRecord,
  isOrdered,
  noteOrder,
} from '../foundation/holders/orderRecords';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  type ApiFailure,
  type ApiResponse,
  HttpStatusCodeEnum,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import { BasketMessagesErrorCodeEnum, BasketTypeEnum } from '../foundation/values/basket';
import type { PaymentMethodEnum } from '../foundation/values/payments';
import {
  buildCartContext,
  deleteBasket,
  fetchBasketForPhase,
  patchBasketForPhase,
  SalesProcessPhaseEnum,
} from './basketRequests';
import { buildCartParties, type CartParties } from './cartParties';
import { moveHeldPieces } from './heldStock';
import { mapServerBasket } from './mapServerBasket';
import { buildDependentProductCartItems, type DependentProduct } from './numberCartItems';
import { renewCart } from './reAddCart';
import type { CartCoupons, CartDiscount } from './shopBasketOperations';
import { buildDiscountCartPayload, buildRefundCartPayload } from './specialCarts';
import { reserveBasketStock } from './stockReservation';

export interface BasketUpdateResult {
  basket: ClientBasket;
  lastBasketFromServer: ServerShoppingCart;
}

type CartAnswer = Promise<ApiResponse<ServerShoppingCart>>;

/** Reasons why a product may not be bought at all. */
const PURCHASE_REFUSALS: readonly (string | undefined)[] = [
  BasketMessagesErrorCodeEnum.ERROR_023,
  BasketMessagesErrorCodeEnum.PURCHASE_NOT_ALLOWED_ERROR_024,
];

const isCareCompensation = (cart?: ServerShoppingCart) =>
  cart?.type === BasketTypeEnum.CARE_COMPENSATION;

const getFirstCode = (cart: ServerShoppingCart) => cart.validationResults?.message?.[0]?.code;

/** What screens compare and show. */
export const toReason = (error: unknown) =>
  (error instanceof Error && error.message) || ErrorCodeEnum.UNEXPECTED_ERROR;

/** What the back end said, as an error whose message is the reason that screens show. */
const toError = ({ error }: ApiFailure) =>
  new Error(String(error.errorCode || ErrorCodeEnum.UNEXPECTED_ERROR));

async function readAnswer<Data>(pending: Promise<ApiResponse<Data>>) {
  const response = await pending;
  if (response.status === ResponseStatusEnum.SUCCESS) return response.data;
  throw toError(response);
}

/** A cart that can't be read is no reason that a customer could make anything of. */
function mapCart(cart: ServerShoppingCart): BasketUpdateResult {
  try {
    return { basket: mapServerBasket(cart), lastBasketFromServer: cart };
  } catch {
    return raise();
  }
}

/**
 * Every change of a cart at the back end. Each rejects with the reason of its failure, which is also
 * kept for the screen; the answer to a change is the new cart.
 */
export function useBasketOperations({
  language,
  watchReset = () => () => false,
  isOrderedOnce = false,
}: {
  language: string;
  /** What is asked for last takes the place of all before, also of what can still be ordered. */
  isOrderedOnce?: boolean | undefined;
  /** Of the basket that is changed: what happened before a reset is no matter of the screen's. */
  watchReset?: BasketHolder['watchReset'];
}) {
  const { logEvent, logECommerce } = useAnalytics();
  const [hasError, setHasError] = useState('');

  const handleErrorState = (_hasFailed: boolean, reason: string = ErrorCodeEnum.UNEXPECTED_ERROR) =>
    setHasError(reason);

  const attempt = async (change: () => Promise<BasketUpdateResult>) => {
    const wasReset = watchReset();
    try {
      return await change();
    } catch (error) {
      const reason = toReason(error);
      if (!wasReset()) {
        setHasError(reason);
        logEvent(AnalyticsEventNamesEnum.BASKET_ERROR, { reason });
      }
      throw new Error(reason);
    }
  };
  const isUserAuthenticated = () => getSession().isUserAuthenticated;
  const change = (send: () => CartAnswer) => attempt(async () => mapCart(await readAnswer(send())));

  const createCart = (cart: ServerShoppingCart, parties: CartParties = raise()) =>
    readAnswer(
      createShoppingCart({
        postData: { ...cart, ...parties },
        context: buildCartContext(isUserAuthenticated(), 'BUY', isCareCompensation(cart)),
        language,
      }),
    );

  const patchInCheckout = (basketId: string, payload: ServerShoppingCart) =>
    patchBasketForPhase({
      basketId,
      payload,
      isUserAuthenticated: isUserAuthenticated(),
      language,
      salesProcessPhase: SalesProcessPhaseEnum.CHECKOUT,
    });

  /** Nothing when the back end has forgotten the cart, which it does sooner than a phone. */
  const patchInShop = async (basketId: string, payload: ServerShoppingCart) => {
    const answer = patchBasketForPhase({
      basketId,
      payload,
      isUserAuthenticated: isUserAuthenticated(),
      language,
    });
    return (await answer).statusCode === HttpStatusCodeEnum.NOT_FOUND
      ? undefined
      : mapCart(await readAnswer(answer));
  };

  const replaceCart = async (lastCart: ServerShoppingCart, payload: ServerShoppingCart) => {
    const cart = renewCart(lastCart, payload);
    const created = await createCart(
      cart,
      buildCartParties(cart.type ?? BasketTypeEnum.BASKET, getSession()),
    );
    if (lastCart.id && created.id) await moveHeldPieces(lastCart.id, created.id);
    return mapCart(created);
  };

  /** Also where nobody here has heard of the order yet. */
  const hasBecomeOrder = async (basketId: string) => {
    const response = await fetchShoppingCart({ basketId, language });
    return (
      response.status === ResponseStatusEnum.SUCCESS && Boolean(response.data.productOrder?.id)
    );
  };

  /**
   * What can still be ordered stays as it was when its buyer paid, and the change gets a cart of its
   * own: else a late payment would buy what was only put into the basket since.
   */
  const changeCart = async (lastCart: ServerShoppingCart, payload: ServerShoppingCart) => {
    const { id = raise() } = lastCart;
    const mustStay = canStillBeOrdered(id) && !isOrderedOnce;
    if (mustStay && (await hasBecomeOrder(id))) {
      // What is in the order doesn't come along: only what is added begins another cart.
      if (!payload.cartItem?.some(({ product }) => product)) noteOrder(id);
      raise();
    }
    const changed = mustStay ? undefined : await patchInShop(id, payload);
    return changed ?? replaceCart(lastCart, payload);
  };

  return {
    hasError,
    handleErrorState,

    /** With the cart as it was last, one that the back end has forgotten begins anew. */
    getBasketById: (basketId: string, lastCart?: ServerShoppingCart) =>
      attempt(async () => {
        const answer = fetchBasketForPhase(basketId, isUserAuthenticated(), language, {
          runValidations: true,
        });
        const isForgotten = (await answer).statusCode === HttpStatusCodeEnum.NOT_FOUND;
        return isForgotten && lastCart?.id === basketId
          ? replaceCart(lastCart, {})
          : mapCart(await readAnswer(answer));
      }),

    /** Without a cart to add to, or with one that was ordered, a new one is created for the parties. */
    addProduct: (
      payload: ServerShoppingCart | Promise<ServerShoppingCart>,
      analyticsInfo?: AnalyticsInfo,
      parties?: CartParties,
      lastCart?: ServerShoppingCart,
    ) =>
      attempt(async () => {
        const cart = await payload;
        if (analyticsInfo)
          logECommerce(
            AnalyticsEventNamesEnum.ADD_TO_CART,
            AnalyticsHelper.basketAddPayloadToECommerce(
              { cartItem: cart.cartItem ?? [] },
              analyticsInfo,
            ),
          );
        if (lastCart?.id && !isOrdered(lastCart.id))
          try {
            return await changeCart(lastCart, cart);
          } catch (error) {
            if (!(await hasBecomeOrder(lastCart.id))) throw error;
          }
        // What the ordered one holds stays there.
        const cartItem = cart.cartItem?.filter(({ product }) => product);
        const created = await createCart({ ...cart, cartItem }, parties);
        const code = getFirstCode(created);
        if (code && PURCHASE_REFUSALS.includes(code)) throw new Error(code);
        return { basket: mapServerBasket(created), lastBasketFromServer: created };
      }),

    removeProduct: (cartItemId: string, lastCart: ServerShoppingCart) =>
      attempt(async () => {
        const cartItem = (lastCart.cartItem ?? raise())
          .map(({ id }) => ({ id: id ?? raise() }))
          .filter(({ id }) => id !== cartItemId);
        return changeCart(lastCart, { cartItem }).catch(() => raise());
      }),

    /** A number that doesn't fit the cart is refused with the first thing that is said against it. */
    addMsisdn: (basketId: string, number: DependentProduct) =>
      attempt(async () => {
        const cart = await readAnswer(
          patchInCheckout(basketId, { cartItem: buildDependentProductCartItems(number) }),
        );
        if (cart.validationResults?.valid === false)
          throw new Error(getFirstCode(cart) ?? ErrorCodeEnum.UNEXPECTED_ERROR);
        return mapCart(cart);
      }),

    renewCart: async (lastCart: ServerShoppingCart) =>
      (await patchInShop(lastCart.id ?? raise(), {})) ?? replaceCart(lastCart, {}),

    addPromoCode: (lastCart: ServerShoppingCart, payload: { coupon: CartCoupons }) =>
      attempt(() => changeCart(lastCart, payload)),

    updatePaymentMethod: (basketId: string, code: `${PaymentMethodEnum}`) =>
      change(() => patchInCheckout(basketId, { payment: buildPaymentMethodUpdate(code) })),

    /** The cart keeps its other characteristics. An earlier approval was of something else. */
    updateIamToken: (
      basketId: string,
      iamToken: string,
      iamTransactionId: string,
      { characteristics = [] }: ServerShoppingCart,
    ) =>
      change(() => {
        const approval = buildIamTokenCharacteristics(iamToken, iamTransactionId);
        const isOther = ({ name }: { name: string }) =>
          !approval.some((part) => part.name === name);
        return patchInCheckout(basketId, {
          characteristics: [...characteristics.filter(isOther), ...approval],
        });
      }),

    updateDiscount: ({
      cartId,
      lastBasketFromServer,
      ...discount
    }: CartDiscount & { cartId: string; lastBasketFromServer: ServerShoppingCart }) =>
      change(() =>
        patchBasketForPhase({
          basketId: cartId,
          payload: buildDiscountCartPayload(discount),
          isUserAuthenticated: isUserAuthenticated(),
          language,
          isCareCompensation: isCareCompensation(lastBasketFromServer),
        }),
      ),

    updateDeliveryMethod: (basketId: string, update: ServerShoppingCart) =>
      attempt(async () => {
        const changed = mapCart(await readAnswer(patchInCheckout(basketId, update)));
        await reserveBasketStock(language, changed.basket);
        return changed;
      }),

    updateRefundMethod: (
      lastCart: ServerShoppingCart,
      isRefunded: boolean,
      wasSuppressed: boolean,
      reason: string,
    ) =>
      change(async () =>
        patchInCheckout(
          lastCart.id ?? raise(),
          buildRefundCartPayload(lastCart.cartItem ?? [], isRefunded, wasSuppressed, reason),
        ),
      ),

    updatePersonalDataMethod: (basketId: string, update: ServerShoppingCart) =>
      change(() => patchInCheckout(basketId, update)),

    clearCartItems: async (basketId: string) => {
      const failure = await deleteBasket(basketId, language);
      if (failure) throw toError(failure);
      // Whoever has emptied it needs no word that nothing was ordered.
      if (getOrderRecord(basketId).state !== 'open')
        void changeOrderRecord(basketId, { told: 'notOrdered' });
    },
  };
}
