import { useContext } from 'react';
import { getConfigs } from '../../foundation/configuration/configs';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import type { PaymentMethodEnum } from '../../foundation/values/payments';
import { CheckoutBasketContext, CheckoutManagerContext } from '../checkoutContexts';

/** What isn't given is that of the checkout around the payment. */
export interface CheckoutPaymentParams {
  /** As the payment step names it. */
  paymentMethod: string;
  language?: string;
  shoppingCartId?: string;
  actions?: {
    /** Writes the method into the cart; rejects when that fails. */
    updatePaymentMethod?: (paymentMethod: `${PaymentMethodEnum}`) => Promise<unknown>;
    /** Called once, when the payment is done. In a checkout it ends the payment step. */
    onSuccessCallback?: () => void;
  };
}

export function usePaymentParams({
  paymentMethod: givenMethod,
  language = getConfigs().language,
  shoppingCartId,
  actions,
}: CheckoutPaymentParams) {
  const paymentMethod = givenMethod as PaymentMethodEnum;
  const checkoutBasket = useContext(CheckoutBasketContext);
  const checkout = useContext(CheckoutManagerContext);
  const checkoutCartId = checkoutBasket?.basket.id ?? '';
  const isOfCheckout = shoppingCartId === undefined || shoppingCartId === checkoutCartId;
  return {
    paymentMethod,
    language,
    shoppingCartId: shoppingCartId ?? checkoutCartId,
    reopenStep: isOfCheckout ? checkout?.reopenStep : undefined,
    actions: {
      ...(isOfCheckout && {
        updatePaymentMethod: checkoutBasket?.updateBasketPaymentMethod,
        onSuccessCallback: () =>
          void checkout?.submitStep({
            id: CheckoutStepIdentifierEnum.Payment,
            payload: { paymentMethod },
          }),
      }),
      ...actions,
    },
  };
}
