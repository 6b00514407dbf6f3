/*
 * Narrows the shared payment engine to Apple Pay: it fixes the method, passes the engine's
 * operations on under the names its screen uses, and translates the engine's state into Apple
 * Pay's own statuses. It keeps no state itself, so status, error code and merchant session come
 * from the engine at each render. The loading callbacks follow the engine's pending requests.
 */
import { SystemEnum } from '../../foundation/configuration/clientValues';
import { getConfigs } from '../../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { ApplePayPaymentFlowStatus, PaymentFlow } from '../../foundation/values/paymentFlows';
import { PaymentMethodEnum } from '../../foundation/values/payments';
import { useCheckoutPaymentEngine } from './useCheckoutPaymentEngine';
import type { CheckoutPaymentParams } from './usePaymentParams';

const Status = ApplePayPaymentFlowStatus;

/** States that Apple Pay doesn't come to count as `Invalid`. */
const statuses: Partial<Record<PaymentFlow, ApplePayPaymentFlowStatus>> = {
  [PaymentFlow.Waiting]: Status.Waiting,
  [PaymentFlow.PreparingPayment]: Status.PreparingPayment,
  [PaymentFlow.ReadyToProcessToken]: Status.ReadyForTokenSubmission,
  [PaymentFlow.FailedMerchantValidation]: Status.FailedMerchantValidation,
  [PaymentFlow.FailedPaymentMethodUpdate]: Status.FailedPaymentMethodUpdate,
  [PaymentFlow.FailedPaymentEntryCreation]: Status.FailedPaymentEntryCreation,
  [PaymentFlow.SubmittingPaymentToken]: Status.SubmittingPaymentToken,
  [PaymentFlow.FailedTokenSubmission]: Status.FailedTokenSubmission,
  [PaymentFlow.Done]: Status.Done,
  [PaymentFlow.Closed]: Status.Closed,
  [PaymentFlow.ValidatingOtp]: Status.SubmittingPaymentToken,
};

function toApplePayStatus(status: PaymentFlow): ApplePayPaymentFlowStatus {
  const isPortal = getConfigs().system === SystemEnum.WebPortal;
  // Handled apart from the table because the answer depends on the system: on the web portal the
  // merchant has to be validated before the sheet can give a token. Elsewhere this state has no
  // entry and becomes `Invalid`.
  if (status === PaymentFlow.ReadyToProcessPayment && isPortal)
    return Status.ReadyForMerchantValidation;
  return statuses[status] ?? Status.Invalid;
}

/** Apple Pay: the token of its payment sheet goes to `submitToken`. */
export function useApplePayOnCheckout({
  onLoadingStart,
  onLoadingDone,
  ...params
}: Omit<CheckoutPaymentParams, 'paymentMethod'> & LoadingCallbacks) {
  // `paymentMethod` comes after the spread, so it wins over one that untyped params might carry.
  const engine = useCheckoutPaymentEngine({
    ...params,
    paymentMethod: PaymentMethodEnum.ApplePay,
  });
  // `status` is still the engine's own here and must go through `toApplePayStatus` before it is
  // returned; `errorCode` is passed on as it is.
  const { status, errorCode } = engine.paymentResult;
  useLoadingCallbacks(engine.hasPendingRequests, { onLoadingStart, onLoadingDone });
  return {
    paymentInfo: { status: toApplePayStatus(status), errorCode },
    merchantSession: engine.merchantSession,
    submitToken: engine.submitToken,
    requestMerchantValidation: engine.requestMerchantValidation,
    submitPayment: engine.submitPaymentOnDelivery,
    submitTwoStepPayment: engine.submitPaymentWithOtp,
    reload: engine.reload,
  };
}
