import { useState } from 'react';
import { getConfigs } from '../../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { useSession } from '../../foundation/session/sessionContext';
import { useSelectionLoad } from '../../foundation/useSelectionLoad';
import { PaymentMethodEnum } from '../../foundation/values/payments';
import { useCheckoutManagerContext } from '../checkoutContexts';
import { loadPaymentMethods } from '../paymentMethods';
import type { SavedCard } from '../savedCards';

interface PaymentStepOptions extends LoadingCallbacks {
  isApplePayAvailable: boolean;
  isDarkTheme: boolean;
}

interface PaymentChoice {
  id: string;
  savedCard?: SavedCard;
}

/** The payment step of the second checkout: what can be paid with, and what was chosen. */
export function useCheckoutPaymentStepV2({
  isApplePayAvailable,
  isDarkTheme,
  onLoadingStart,
  onLoadingDone,
}: PaymentStepOptions) {
  const { steps } = useCheckoutManagerContext();
  const { session } = useSession();
  const [choice, setChoice] = useState<PaymentChoice>();
  const {
    result: paymentMethods,
    isLoading,
    hasFailed,
    reload,
  } = useSelectionLoad(isDarkTheme ? 'dark' : 'light', () =>
    loadPaymentMethods({
      steps,
      session,
      language: getConfigs().language,
      isApplePayAllowed: isApplePayAvailable,
      isDark: isDarkTheme,
    }),
  );
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  const [first, ...others] = paymentMethods ?? [];
  const only = others.length === 0 ? first : undefined;
  return {
    paymentMethods,
    hasError: hasFailed,
    onTryAgain: () => {
      if (hasFailed) reload();
    },
    selectedPaymentMethod: choice ?? (only && { id: only.id }),
    setSelectedPaymentMethod: (id: string, savedCard?: SavedCard) => setChoice({ id, savedCard }),
    /** There is nothing to choose. */
    shouldBlockPaymentSelection: only !== undefined,
    savedCreditCards: paymentMethods?.find(({ id }) => id === PaymentMethodEnum.CreditCard)
      ?.availableCards,
  };
}
