import { useEffect, useState } from 'react';
import {
  fromBasketToApplePayDetails,
  PaymentFlow,
  useApplePayOnCheckout,
  type ApplePayToken,
  type ClientBasket,
  type PaymentErrorCode,
  type PaymentMethodEnum,
} from 'tavro_library';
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
  /** The sheet's payment was refused; see also `failure`. */
  onRefused?: (errorCode: PaymentErrorCode | undefined) => void;
}

/** Pays for a basket with Apple's payment sheet, which stays open until the back end has answered. */
export function useApplePaySheet({
  basket,
  updatePaymentMethod,
  onPaid,
  onRefused,
}: ApplePaySheetOptions) {
  const { i18n } = useTranslation();
  const [failure, setFailure] = useState<{ errorCode?: PaymentErrorCode }>();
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

  return {
    async pay() {
      setFailure(undefined);
      const token = await requestToken();
      if (!token) return completeApplePay(false);
      const { status, errorCode } = await submitToken(token);
      // Here rather than with `onPaid`, which nobody hears who has followed a link meanwhile.
      if (status !== PaymentFlow.FailedTokenSubmission) return completeApplePay(true);
      setFailure({ errorCode });
      onRefused?.(errorCode);
      // The next token goes to the same payment.
      await reload(true);
      return completeApplePay(false);
    },
    /** Why the last token was refused, until it is dismissed or paid anew. */
    failure,
    dismissFailure: () => setFailure(undefined),
  };
}
