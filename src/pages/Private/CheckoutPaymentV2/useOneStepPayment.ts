import { useEffect, useEffectEvent } from 'react';
import {
  useCheckoutCommonPayment,
  type PaymentMethodEnum,
  type PaymentMethodOption,
} from 'tavro_library';
import { usePaymentToast } from './usePaymentToast';
import { useStepPayment } from './useStepPayment';

/** Pays with what the customer already has here, which takes one press. */
export function useOneStepPayment(
  paymentMethod: PaymentMethodEnum,
  content: PaymentMethodOption,
  /** Reads again how much the customer has. */
  readAgain: () => void,
) {
  const { submitPayment, hasError, paymentResult, reload } = useCheckoutCommonPayment({
    ...useStepPayment(() => ({ paymentMethod, content })),
    paymentMethod,
  });
  const failure = hasError ? paymentResult : undefined;
  const readAgainNow = useEffectEvent(readAgain);
  // Another line of the account may have spent it, and the page still counts on it.
  useEffect(() => {
    if (failure) readAgainNow();
  }, [failure]);
  return {
    pay: () => void submitPayment(),
    unclear: usePaymentToast(failure),
    /** Pays nothing, also where the payment has not gone through. */
    findOut: () => void reload(),
  };
}
