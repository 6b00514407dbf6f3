import {
  hasPaymentFailed,
  useCheckoutCommonPayment,
  type PaymentErrorCode,
  type PaymentMethodEnum,
  type PaymentMethodOption,
} from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import { getFailureTitle } from './PaymentFailure';
import { useStepPayment } from './useStepPayment';

/** Tells of a payment that failed, on a page from which it can be tried again. */
export function usePaymentToast() {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { showToast, hideToast } = useToast();
  return {
    hideToast,
    showFailure: (errorCode: PaymentErrorCode | undefined) =>
      showToast({
        type: ToastType.ERROR,
        title: t(getFailureTitle(errorCode)),
        message: getErrorText(errorCode, 'checkout.v2.errors.toast.defaultDescription'),
      }),
  };
}

/** Pays with what the customer already has here, which takes one press. */
export function useOneStepPayment(paymentMethod: PaymentMethodEnum, content: PaymentMethodOption) {
  const { hideToast, showFailure } = usePaymentToast();
  const { submitPayment } = useCheckoutCommonPayment({
    ...useStepPayment(() => ({ paymentMethod, content })),
    paymentMethod,
  });
  return async () => {
    hideToast();
    const { status, errorCode } = await submitPayment();
    if (hasPaymentFailed(status)) showFailure(errorCode);
  };
}
