import { TokenizedCardPaymentFlowStatus as Status } from 'tavro_library';

const isOneOf =
  (...statuses: Status[]) =>
  (status: Status) =>
    statuses.includes(status);

const isSubmittingPayment = isOneOf(Status.ReadyToProcessToken, Status.SubmittingPaymentToken);
const isValidatingPayment = isOneOf(Status.SecureValidation);

/** Questions about the state of a card payment. */
export const paymentFunctions = {
  isPaymentDone: isOneOf(Status.Done),
  isPaymentInvalid: isOneOf(
    Status.FailedPaymentEntryCreation,
    Status.FailedTokenSubmission,
    Status.FailedSecureValidation,
  ),
  /** Those after which a payment that failed would look as if nothing had happened. */
  hasPaymentFailedSilently: isOneOf(Status.FailedPaymentMethodUpdate, Status.Invalid),
  isValidatingPayment,
  isSubmittingPayment,
  isPaymentInProgress: (status: Status) =>
    isSubmittingPayment(status) || isValidatingPayment(status),
};
