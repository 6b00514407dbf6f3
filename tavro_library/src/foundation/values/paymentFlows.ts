/** States of the payment engine that all methods share. */
export enum PaymentFlow {
  Waiting = 'waiting',
  PreparingPayment = 'preparing payment',
  ReadyToProcessPayment = 'ready to process payment',
  FailedPaymentMethodUpdate = 'failed payment method update',
  FailedPaymentEntryCreation = 'failed payment request',
  /**
   * The one state whose member name recurs in `TokenizedCardPaymentFlowStatus` with another text.
   * Passing the engine's text on unchanged would match no card status, so this state needs a
   * mapping by member.
   */
  ReadyToProcessToken = 'ready to process token',
  SubmittingPaymentToken = 'submitting payment token',
  /**
   * Has no counterpart in the card or Apple Pay statuses, and neither have
   * `FailedCommonPaymentSubmission` and `ValidatingOtp`; code that narrows an engine state to one
   * of those enums must handle these three separately.
   */
  SubmittingCommonPayment = 'submitting payment on checkout',
  FailedMerchantValidation = 'failed merchant validation',
  FailedTokenSubmission = 'failed submission token',
  FailedCommonPaymentSubmission = 'failed submission on common payment',
  SecureValidation = 'secure validation',
  FailedSecureValidation = 'failed secure validation',
  Done = 'done',
  Closed = 'closed',
  Invalid = 'invalid',
  ValidatingOtp = 'validatingOtp',
}

/** What a card payment shows of its state; `ReadyToProcessToken` differs from the engine's. */
export enum TokenizedCardPaymentFlowStatus {
  Waiting = 'waiting',
  PreparingPayment = 'preparing payment',
  ReadyToProcessPayment = 'ready to process payment',
  FailedPaymentMethodUpdate = 'failed payment method update',
  FailedPaymentEntryCreation = 'failed payment request',
  ReadyToProcessToken = 'payfort auth request signed',
  SubmittingPaymentToken = 'submitting payment token',
  FailedTokenSubmission = 'failed submission token',
  /**
   * Card payments have this step and its failure; `ApplePayPaymentFlowStatus` has neither.
   */
  SecureValidation = 'secure validation',
  FailedSecureValidation = 'failed secure validation',
  Done = 'done',
  Invalid = 'invalid',
  Closed = 'closed',
}

/** What an Apple Pay payment shows of its state. */
export enum ApplePayPaymentFlowStatus {
  Waiting = 'waiting',
  PreparingPayment = 'preparing payment',
  /**
   * This state, `ReadyForTokenSubmission` and `PaymentEntryCreated` don't occur in `PaymentFlow`,
   * so they can't be obtained by matching an engine state's text.
   */
  ReadyForMerchantValidation = 'ready for merchant validation',
  ReadyForTokenSubmission = 'ready for token submission',
  FailedPaymentMethodUpdate = 'failed payment method update',
  PaymentEntryCreated = 'payment request created',
  FailedPaymentEntryCreation = 'failed payment request',
  /**
   * Same text as in `PaymentFlow`, but absent from the card statuses.
   */
  FailedMerchantValidation = 'failed merchant validation',
  SubmittingPaymentToken = 'submitting payment token',
  FailedTokenSubmission = 'failed submission token',
  Done = 'done',
  Invalid = 'invalid',
  Closed = 'closed',
}
