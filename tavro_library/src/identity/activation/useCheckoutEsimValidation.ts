/*
 * Reads the cart of a checkout, waits for it to have an order, and then asks that order how the
 * identity check of its buyer went. A check ends in one of three ways: eSIMs that can be
 * installed, a refusal that is final, or a rejection that leaves room for another try. The cart is
 * kept between checks once it has an order, so that later checks ask for the order alone. Callers
 * repeat `validateOrders` themselves; nothing here polls.
 */
import { fetchBasketForPhase } from '../../catalogue/basketRequests';
import { fetchOrder } from '../../foundation/calls/orderManagement';
import { getCharacteristicValue } from '../../foundation/helpers/entries';
import { toESimActivationErrorCode } from '../../foundation/helpers/errorCodes';
import type { ServerShoppingCart } from '../../foundation/holders/serverCart';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { raise } from '../../foundation/requests/raise';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { getJWTMsisdn } from '../../foundation/session/jwtMsisdn';
import { getSession } from '../../foundation/session/sessionStore';
import { useLiveState } from '../../foundation/useLiveState';
import { useRequest } from '../../foundation/useRequest';
import type { ESimActivationErrorCodeEnum } from '../../foundation/values/activation';
import { OPEN_ORDER_STATES } from '../../foundation/values/internal/orders';
import { BasketStateEnum } from '../../foundation/values/basket';
import { type CheckoutActivationOrder, listEsimsOfCart, mapCartEsimToOrder } from './cartEsim';

export interface EsimValidationErrorInfo {
  /** Another try wouldn't help. */
  hasError: boolean;
  /**
   * Left out for a failed purchase, and undefined for a code that has no counterpart in the enum.
   */
  errorCode?: ESimActivationErrorCodeEnum;
  /** Whether the order goes on, with what else was bought; nothing where that isn't known. */
  isOrderOpen?: boolean | undefined;
}

/** What a check has found; whatever else may come right by itself is a failed check. */
type Finding = { eSims?: CheckoutActivationOrder[]; refusal?: EsimValidationErrorInfo };

/**
 * Has three results: `CLOSED.ABORTED.ABORTED_BYSERVER` gives false, a listed open state true, and
 * other states undefined, so that "not known" isn't mistaken for "over".
 */
function isOpenOrder(state = '') {
  if (OPEN_ORDER_STATES.some((open) => open === state)) return true;
  return state.startsWith('CLOSED.ABORTED') ? false : undefined;
}

/** Tells whether the eSIMs of an order can be installed: its buyer's identity is checked after the payment. */
export function useCheckoutEsimValidation({
  shoppingCartId,
  language,
  setOrderDetails,
  ...callbacks
}: LoadingCallbacks & {
  shoppingCartId: string;
  language: string;
  /** Gets all eSIMs of the order as soon as they are known. */
  setOrderDetails?: (eSims: CheckoutActivationOrder[]) => void;
}) {
  const { status, result, run, reset } = useRequest<Finding>();
  /** The cart, once it has become an order. */
  const { state, getState, change } = useLiveState<{ cart?: ServerShoppingCart }>(() => ({}));
  const isLoading = status === RequestStatusEnum.InProgress;
  useLoadingCallbacks(isLoading, callbacks);

  const check = async (): Promise<Finding> => {
    const msisdn = getSession().msisdn || getJWTMsisdn();
    let { cart } = getState();
    if (!cart) {
      cart = await requireAnswer(fetchBasketForPhase(shoppingCartId, msisdn !== '', language));
      // A cart without an order is not kept, or later checks would never see the order arrive.
      if (cart.productOrder?.id) change({ cart });
      if (cart.status === BasketStateEnum.FAILED)
        return { refusal: { hasError: true, isOrderOpen: false } };
    }
    const orderId = cart.productOrder?.id || raise();
    // The listing leaves `productOrderId` empty, so the id of the cart's order is filled in for
    // each eSIM here.
    const eSims = listEsimsOfCart(cart).map((data) =>
      mapCartEsimToOrder({ data: { ...data, productOrderId: orderId } }),
    );
    // Comes before the order is asked, so the caller knows the eSIMs even if the identity is then
    // refused.
    if (eSims.length > 0) setOrderDetails?.(eSims);

    const { attrs, state: orderState } = await requireAnswer(
      fetchOrder(orderId, { phoneNumber: msisdn }),
    );
    const outcome = getCharacteristicValue('authenticationStatus', attrs);
    if (outcome === 'SUCCESS') return { eSims };
    // An outcome such as `PENDING` rejects, which shows as an error without a refusal.
    if (outcome !== 'ERROR') return raise();
    const code = getCharacteristicValue('authenticationErrorCode', attrs);
    return {
      refusal: {
        hasError: true,
        errorCode: toESimActivationErrorCode(code),
        isOrderOpen: isOpenOrder(orderState),
      },
    };
  };

  // A refusal is a request that succeeded, so the status alone doesn't tell whether the order was
  // processed.
  const isChecked = status === RequestStatusEnum.Success;
  return {
    isLoading,
    isOrderProcessed: isChecked && !result?.refusal,
    hasError: status === RequestStatusEnum.Error || (isChecked && result?.refusal !== undefined),
    nonFixableErrorInfo: result?.refusal ?? { hasError: false },
    purchaseOrderId: state.cart?.productOrder?.id,
    validateOrders: async (onSuccess?: (eSims: CheckoutActivationOrder[]) => void) => {
      // A refusal carries no eSIMs and so skips the callback.
      const eSims = (await run(check))?.result?.eSims;
      if (eSims) onSuccess?.(eSims);
    },
    resetHookStatus: () => {
      reset();
      change({ cart: undefined });
    },
  };
}
