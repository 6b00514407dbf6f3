import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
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
  // Whoever comes back may have recharged. The payment itself goes on meanwhile.
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (isFocused && wasLeft.current) readAgainNow();
    wasLeft.current = !isFocused;
  }, [isFocused]);
  return {
    pay: () => void submitPayment(),
    unclear: usePaymentToast(failure),
    /** Pays nothing, also where the payment has not gone through. */
    findOut: () => void reload(),
  };
}
