import {
  useCheckoutCommonPayment,
  type PaymentMethodEnum,
  type PaymentMethodOption,
} from 'tavro_library';
import { usePaymentToast } from './usePaymentToast';
import { useStepPayment } from './useStepPayment';

/** Pays with what the customer already has here, which takes one press. */
export function useOneStepPayment(paymentMethod: PaymentMethodEnum, content: PaymentMethodOption) {
  const { submitPayment, hasError, paymentResult, reload } = useCheckoutCommonPayment({
    ...useStepPayment(() => ({ paymentMethod, content })),
    paymentMethod,
  });
  return {
    pay: () => void submitPayment(),
    unclear: usePaymentToast(hasError ? paymentResult : undefined),
    /** Pays nothing, also where the payment has not gone through. */
    findOut: () => void reload(),
  };
}
