import {
  CheckoutStepIdentifierEnum,
  useCheckoutBasketContext,
  type CheckoutManager,
  type PaymentDetails,
  type PaymentMethodEnum,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { usePaymentSpinner } from './usePaymentSpinner';

/** What is paid, and what its payment ends. */
export interface PaymentOwner {
  shoppingCartId: string;
  /** Writes the method into the basket; rejects when that fails. */
  updatePaymentMethod: (paymentMethod: `${PaymentMethodEnum}`) => Promise<unknown>;
  /** Called once, when the payment is done. */
  submitPaymentStep: CheckoutManager['submitStep'];
}

/** The payment of a checkout's basket. */
export function useBasketPayment(
  submitPaymentStep: PaymentOwner['submitPaymentStep'],
): PaymentOwner {
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  return {
    shoppingCartId: basket.id,
    updatePaymentMethod: updateBasketPaymentMethod,
    submitPaymentStep,
  };
}

/** What the library's payments have in common, whoever asks for one. */
export function usePaymentParams(
  { shoppingCartId, updatePaymentMethod, submitPaymentStep }: PaymentOwner,
  getDetails: () => PaymentDetails,
) {
  const { i18n } = useTranslation();
  return {
    shoppingCartId,
    language: i18n.language,
    actions: {
      updatePaymentMethod,
      onSuccessCallback: () =>
        void submitPaymentStep({ id: CheckoutStepIdentifierEnum.Payment, payload: getDetails() }),
    },
    ...usePaymentSpinner(),
  };
}
