import { useState } from 'react';
import { getConfigs } from '../../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { raise } from '../../foundation/requests/raise';
import { useSession } from '../../foundation/session/sessionContext';
import { useSelectionLoad } from '../../foundation/useSelectionLoad';
import { PaymentMethodEnum } from '../../foundation/values/payments';
import { useCheckoutManagerContext } from '../checkoutContexts';
import { loadPaymentMethods } from '../paymentMethods';
import type { SavedCard } from '../savedCards';

export interface PaymentStepOptions extends LoadingCallbacks {
  isApplePayAvailable: boolean;
  isDarkTheme: boolean;
  /** Chooses a card that the account has saved, until the customer chooses something else. */
  startsWithSavedCard?: boolean;
}

export interface PaymentChoice {
  id: string;
  savedCard?: SavedCard;
}

/** The payment step of the second checkout: what can be paid with, and what was chosen. */
export function useCheckoutPaymentStepV2({
  isApplePayAvailable,
  isDarkTheme,
  startsWithSavedCard = false,
  onLoadingStart,
  onLoadingDone,
}: PaymentStepOptions) {
  const { steps } = useCheckoutManagerContext();
  const { session } = useSession();
  const [choice, setChoice] = useState<PaymentChoice>();
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(
    isDarkTheme ? 'dark' : 'light',
    async () => {
      const methods = await loadPaymentMethods({
        steps,
        session,
        language: getConfigs().language,
        isApplePayAllowed: true,
        isDark: isDarkTheme,
      });
      return methods.length ? methods : raise();
    },
  );
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });
  // A phone may turn dark in the middle of a payment, whose page has to stay.
  const [known, setKnown] = useState(result);
  if (result && result !== known) setKnown(result);
  // Phones say only after a while whether they have it.
  const paymentMethods = known?.filter(
    ({ id }) => id !== PaymentMethodEnum.ApplePay || isApplePayAvailable,
  );

  const [first, ...others] = paymentMethods ?? [];
  const only = others.length === 0 ? first : undefined;
  const savedCreditCards = paymentMethods?.find(
    ({ id }) => id === PaymentMethodEnum.CreditCard,
  )?.availableCards;
  const [savedCard] = startsWithSavedCard ? (savedCreditCards ?? []) : [];
  const proposed = savedCard && { id: PaymentMethodEnum.CreditCard, savedCard };
  return {
    paymentMethods,
    hasError: hasFailed && !known,
    onTryAgain: () => {
      if (hasFailed) reload();
    },
    selectedPaymentMethod: choice ?? proposed ?? (only && { id: only.id }),
    setSelectedPaymentMethod: (id: string, savedCard?: SavedCard) => setChoice({ id, savedCard }),
    /** There is nothing to choose. */
    shouldBlockPaymentSelection: only !== undefined,
    savedCreditCards,
  };
}
