import { useEffect, useState } from 'react';
import {
  fromBasketToApplePayDetails,
  hasPaymentFailed,
  PaymentFlow,
  UNCLEAR_PAYMENT,
  useApplePayOnCheckout,
  type ApplePayToken,
  type ClientBasket,
  type FailedPayment,
  type PaymentMethodEnum,
} from 'tavro_library';
import { useStay } from '../../navigation';
import { canPayWithApplePay, completeApplePay, requestApplePay } from '../../platform/applePay';
import { useTranslation } from '../../texts';
import { usePaymentSpinner } from './usePaymentSpinner';

/** Whether this phone has Apple Pay; no, until it has said so. */
export function useApplePayAvailable(): boolean {
  const [isAvailable, setAvailable] = useState(false);
  useEffect(() => {
    void canPayWithApplePay().then(setAvailable);
  }, []);
  return isAvailable;
}

interface ApplePaySheetOptions {
  basket: ClientBasket;
  updatePaymentMethod: (paymentMethod: `${PaymentMethodEnum}`) => Promise<unknown>;
  /** Called once, when the basket is paid. */
  onPaid: () => void;
}

/** Pays for a basket with Apple's payment sheet, which stays open until the back end has answered. */
export function useApplePaySheet({ basket, updatePaymentMethod, onPaid }: ApplePaySheetOptions) {
  const { i18n } = useTranslation();
  const [failure, setFailure] = useState<FailedPayment>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  useStay(isSheetOpen);
  const { submitToken, reload } = useApplePayOnCheckout({
    shoppingCartId: basket.id,
    language: i18n.language,
    actions: { updatePaymentMethod, onSuccessCallback: onPaid },
    ...usePaymentSpinner(),
  });

  const requestToken = async (): Promise<ApplePayToken | undefined> => {
    try {
      return JSON.parse(await requestApplePay(fromBasketToApplePayDetails(basket)));
    } catch {
      // The customer has closed the sheet, or it wouldn't open.
      return undefined;
    }
  };

  const payWithSheet = async () => {
    const token = await requestToken();
    if (!token) return completeApplePay(false);
    const result = await submitToken(token);
    // The checkout has gone back to a step that has come open again.
    if (result.status === PaymentFlow.Waiting) return completeApplePay(false);
    // Here rather than with `onPaid`, which nobody hears once the session has ended.
    if (result.status !== PaymentFlow.FailedTokenSubmission) return completeApplePay(true);
    setFailure(result);
    // The next token goes to the same payment.
    if (result.errorCode !== UNCLEAR_PAYMENT) await reload(true);
    return completeApplePay(false);
  };

  const findOut = async () => {
    const result = await reload(true);
    if (!hasPaymentFailed(result.status)) return;
    setFailure(result);
    if (result.errorCode !== UNCLEAR_PAYMENT) await reload(true);
  };

  return {
    /** Where it isn't clear whether the last token has paid, that is found out, and nothing else. */
    async pay() {
      setFailure(undefined);
      if (failure?.errorCode === UNCLEAR_PAYMENT) return findOut();
      setSheetOpen(true);
      return payWithSheet().finally(() => setSheetOpen(false));
    },
    /** Why the last token was refused, until it is dismissed or paid anew. */
    failure,
    dismissFailure: () => setFailure(undefined),
  };
}
