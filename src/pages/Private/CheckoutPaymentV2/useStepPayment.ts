import {
  CheckoutStepIdentifierEnum,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  type PaymentDetails,
} from 'tavro_library';
import { usePaymentSpinner } from '../../../components/Payments/usePaymentSpinner';
import { useTranslation } from '../../../texts';

/** What the payments of the step have in common: the basket, and the end of the step once it is paid. */
export function useStepPayment(getDetails: () => PaymentDetails) {
  const { i18n } = useTranslation();
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  const { submitStep } = useCheckoutManagerContext();
  return {
    shoppingCartId: basket.id,
    language: i18n.language,
    actions: {
      updatePaymentMethod: updateBasketPaymentMethod,
      onSuccessCallback: () =>
        void submitStep({ id: CheckoutStepIdentifierEnum.Payment, payload: getDetails() }),
    },
    ...usePaymentSpinner(),
  };
}
