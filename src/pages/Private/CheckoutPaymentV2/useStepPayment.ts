import { useCheckoutManagerContext, type PaymentDetails } from 'tavro_library';
import { useBasketPayment, usePaymentParams } from '../../../components/Payments/usePaymentParams';

/** What the payments of the step have in common: the basket, and the end of the step once it is paid. */
export const useStepPayment = (getDetails: () => PaymentDetails) =>
  usePaymentParams(useBasketPayment(useCheckoutManagerContext().submitStep), getDetails);
