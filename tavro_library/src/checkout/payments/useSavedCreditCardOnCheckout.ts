/*
 * Fits the shared payment engine to one saved card: the card's type becomes the payment method,
 * and the typed security code goes to the engine together with the card. The hook keeps no payment
 * state of its own.
 */
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import type { SavedCard } from '../savedCards';
import { useCheckoutPaymentEngine } from './useCheckoutPaymentEngine';
import type { CheckoutPaymentParams } from './usePaymentParams';

export interface SavedCardPaymentParams
  extends Omit<CheckoutPaymentParams, 'paymentMethod'>, LoadingCallbacks {
  selectedPaymentMethod: SavedCard;
}

/** A card that the account has saved: the customer types its security code, and the bank asks. */
export function useSavedCreditCardOnCheckout({
  selectedPaymentMethod,
  onLoadingStart,
  onLoadingDone,
  ...params
}: SavedCardPaymentParams) {
  // Set after the spread, so the card's type wins over a `paymentMethod` that untyped callers
  // might pass along.
  const engine = useCheckoutPaymentEngine({
    ...params,
    paymentMethod: selectedPaymentMethod.type,
  });
  useLoadingCallbacks(engine.hasPendingRequests, { onLoadingStart, onLoadingDone });
  return {
    paymentResult: engine.paymentResult,
    hasError: engine.hasError,
    threeDSecureUrl: engine.threeDSecureUrl,
    // Uses the card of the render that made this function.
    submitPayment: (securityCode: string) =>
      engine.submitPaymentWithSavedCard({ selectedPaymentMethod, securityCode }),
    submitSecure3DSecureResult: engine.submitSecure3DSecureResult,
    reload: engine.reload,
  };
}
