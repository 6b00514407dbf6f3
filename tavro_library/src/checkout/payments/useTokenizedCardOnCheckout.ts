import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { PaymentFlow, TokenizedCardPaymentFlowStatus } from '../../foundation/values/paymentFlows';
import { useCheckoutPaymentEngine } from './useCheckoutPaymentEngine';
import type { CheckoutPaymentParams } from './usePaymentParams';

const Status = TokenizedCardPaymentFlowStatus;

/** States that a card doesn't come to count as `Invalid`. */
const statuses: Partial<Record<PaymentFlow, TokenizedCardPaymentFlowStatus>> = {
  [PaymentFlow.Waiting]: Status.Waiting,
  [PaymentFlow.PreparingPayment]: Status.PreparingPayment,
  [PaymentFlow.ReadyToProcessPayment]: Status.ReadyToProcessPayment,
  [PaymentFlow.ReadyToProcessToken]: Status.ReadyToProcessToken,
  [PaymentFlow.FailedPaymentMethodUpdate]: Status.FailedPaymentMethodUpdate,
  [PaymentFlow.FailedPaymentEntryCreation]: Status.FailedPaymentEntryCreation,
  [PaymentFlow.SubmittingPaymentToken]: Status.SubmittingPaymentToken,
  [PaymentFlow.FailedTokenSubmission]: Status.FailedTokenSubmission,
  [PaymentFlow.SecureValidation]: Status.SecureValidation,
  [PaymentFlow.FailedSecureValidation]: Status.FailedSecureValidation,
  [PaymentFlow.Done]: Status.Done,
  [PaymentFlow.Closed]: Status.Closed,
  [PaymentFlow.ValidatingOtp]: Status.SubmittingPaymentToken,
};

/**
 * A card that is typed in. `submitPayment` gives `payfortHtml`, a page that a hidden web view takes to
 * the card gateway; what the gateway answers goes to `submitToken`, and what the bank's page at
 * `threeDSecureUrl` says to `submitSecure3DSecureResult`.
 */
export function useTokenizedCardOnCheckout({
  onLoadingStart,
  onLoadingDone,
  ...params
}: CheckoutPaymentParams & LoadingCallbacks) {
  const { paymentResult, hasPendingRequests, ...engine } = useCheckoutPaymentEngine(params);
  const { status, errorCode, isStillUnclear, isEarlierUnclear } = paymentResult;
  useLoadingCallbacks(hasPendingRequests || status === PaymentFlow.ReadyToProcessToken, {
    onLoadingStart,
    onLoadingDone,
  });
  return {
    paymentInfo: {
      status: statuses[status] ?? Status.Invalid,
      errorCode,
      isStillUnclear,
      isEarlierUnclear,
    },
    hasError: engine.hasError,
    payfortHtml: engine.payfortHtml,
    threeDSecureUrl: engine.threeDSecureUrl,
    submitPayment: engine.submitPayment,
    submitToken: engine.submitToken,
    submitSecure3DSecureResult: engine.submitSecure3DSecureResult,
    reload: engine.reload,
  };
}
