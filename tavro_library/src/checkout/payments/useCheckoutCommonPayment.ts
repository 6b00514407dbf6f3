import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { useCheckoutPaymentEngine } from './useCheckoutPaymentEngine';
import type { CheckoutPaymentParams } from './usePaymentParams';

/**
 * The payments without a card: at the door, from the account's balance, with points, with a recharge
 * card, and with the operator's wallet, which takes two steps. Every failure ends in
 * `FailedCommonPaymentSubmission`; another try needs no `reload` first.
 */
export function useCheckoutCommonPayment({
  onLoadingStart,
  onLoadingDone,
  ...params
}: CheckoutPaymentParams & LoadingCallbacks) {
  const engine = useCheckoutPaymentEngine(params);
  useLoadingCallbacks(engine.hasPendingRequests, { onLoadingStart, onLoadingDone });
  return {
    paymentResult: engine.paymentResult,
    hasError: engine.hasError,
    reload: engine.reload,
    submitPayment: engine.submitPaymentOnDelivery,
    submitTwoStepPayment: engine.submitPaymentWithOtp,
  };
}
