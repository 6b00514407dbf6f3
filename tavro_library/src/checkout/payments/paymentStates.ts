import { PaymentFlow } from '../../foundation/values/paymentFlows';
import type { ApiError } from '../../foundation/requests/apiResponse';
import type { PaymentErrorCode } from './paymentErrors';

/** How far a payment has come. */
export interface PaymentResult {
  status: PaymentFlow;
  errorCode?: PaymentErrorCode;
  /** Another look at an unclear payment was in vain: nobody has to wait at the checkout for it. */
  isStillUnclear?: boolean;
  /** It has failed, but one before it can still go through. */
  isEarlierUnclear?: boolean;
  /** For the customer, where the back end's code has a text of its own. */
  errorMessage?: string;
  /** What the back end itself said. */
  refusal?: ApiError;
}

/** What is to be said of a payment that has failed. */
export type FailedPayment = Pick<
  PaymentResult,
  'errorCode' | 'isStillUnclear' | 'isEarlierUnclear'
>;

const FAILURES: readonly PaymentFlow[] = [
  PaymentFlow.FailedPaymentMethodUpdate,
  PaymentFlow.FailedPaymentEntryCreation,
  PaymentFlow.FailedMerchantValidation,
  PaymentFlow.FailedTokenSubmission,
  PaymentFlow.FailedSecureValidation,
  PaymentFlow.FailedCommonPaymentSubmission,
];

const READY: readonly PaymentFlow[] = [
  PaymentFlow.ReadyToProcessPayment,
  PaymentFlow.ReadyToProcessToken,
  PaymentFlow.ValidatingOtp,
];

const CARD_STARTS: readonly PaymentFlow[] = [
  PaymentFlow.Waiting,
  PaymentFlow.ReadyToProcessPayment,
  ...FAILURES,
];

export const hasPaymentFailed = (status: PaymentFlow) => FAILURES.includes(status);

/** The back end has a payment that can be submitted. */
export const isPaymentReadyState = (status: PaymentFlow) => READY.includes(status);

export const canStartCard = (status: PaymentFlow) => CARD_STARTS.includes(status);
