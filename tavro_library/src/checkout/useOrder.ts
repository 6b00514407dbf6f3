import { useContext } from 'react';
import { getConfigs } from '../foundation/configuration/configs';
import { FeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  FAILED,
  IN_PROGRESS,
  type RequestState,
  SUCCESS,
  UNCLEAR,
  WAITING,
} from '../foundation/requests/requestState';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { useRefreshToken } from '../foundation/session/useRefreshToken';
import { useOwnedState } from '../foundation/useOwned';
import { SubmitCheckoutErrorCodeEnum } from '../foundation/values/internal/checkout';
import { EARLIER_ORDERED } from './payments/paymentErrors';
import { findEarlierOrder, isPaidOrBlocked, type OrderOutcome, placeOrder } from './placeOrder';

/** What to tell the customer; few codes have a text of their own. */
export function mapCheckoutSubmitError(errorCode?: string | number): string | undefined {
  if (errorCode === SubmitCheckoutErrorCodeEnum.COJ_E038)
    return getConfigs().translate(`checkout.v2.steps.submit.checkout.errorMessage.${errorCode}`);
  if (errorCode === EARLIER_ORDERED)
    return getConfigs().translate(`checkout.payment.errors.${errorCode}`);
  return errorCode ? ErrorCodeEnum.UNEXPECTED_ERROR : undefined;
}

interface OrderRequest extends RequestState {
  /** Also after another look: nobody has to wait at the checkout until it is known. */
  isStillUnclear?: boolean;
}

/** The order at the end of a checkout that has nothing more to ask; `owner` is whose it is. */
export function useOrder(language: string, owner?: string) {
  const { isTvr6611Enabled } = useContext(FeatureTogglesContext);
  const { refreshToken } = useRefreshToken();
  const [request, setRequest] = useOwnedState<OrderRequest>(() => WAITING, owner);

  /** Tells whether there is an order now. */
  const settle = (result: OrderOutcome): boolean => {
    if (result.outcome === 'done') setRequest(SUCCESS);
    else if (result.outcome === 'unknown')
      setRequest({ ...UNCLEAR, isStillUnclear: result.isStillUnclear });
    else {
      const errorMessage = mapCheckoutSubmitError(result.refusal?.errorCode);
      setRequest({ ...FAILED, error: errorMessage ? { errorMessage } : undefined });
      // What the order was refused for may lie in what the token says of the customer.
      if (result.refusal && isTvr6611Enabled) void refreshToken();
    }
    return result.outcome === 'done';
  };

  return {
    request,

    async place(shoppingCartId: string): Promise<boolean> {
      setRequest(IN_PROGRESS);
      return settle(
        await placeOrder(shoppingCartId, language, [{ key: 'language', value: language }]),
      );
    },

    /**
     * Before a checkout begins or goes on: an order of before may have gone through without an
     * answer. "open" says that the cart can be changed and ordered.
     */
    async lookForEarlier(shoppingCartId: string): Promise<'open' | 'ordered' | 'unclear'> {
      setRequest(IN_PROGRESS);
      const earlier = await findEarlierOrder(shoppingCartId, language);
      if (!isPaidOrBlocked(earlier)) {
        setRequest(WAITING);
        return 'open';
      }
      return settle(earlier) ? 'ordered' : 'unclear';
    },
  };
}
