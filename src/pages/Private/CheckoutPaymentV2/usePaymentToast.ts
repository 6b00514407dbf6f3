import { useEffect, useEffectEvent } from 'react';
import { UNCLEAR_PAYMENT, type FailedPayment } from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import { getFailureTitle } from './PaymentFailure';

/**
 * Tells of a payment that failed, on a page from which it can be tried again. Gives one that may have
 * gone through: `PaymentFailure` then takes the place of the page, beside whose amount it would read as
 * if it were paid twice.
 */
export function usePaymentToast(
  failure: FailedPayment | undefined,
  /** The keys of what is said. */
  {
    title = getFailureTitle(failure ?? {}),
    /** Where the payment's own code tells no more. */
    generalText = 'checkout.v2.errors.toast.defaultDescription',
  } = {},
) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { showToast, hideToast } = useToast();
  const show = useEffectEvent((shown: FailedPayment) =>
    showToast({
      type: ToastType.ERROR,
      title: t(title),
      message: getErrorText(shown, generalText),
    }),
  );
  const isUnclear = failure?.errorCode === UNCLEAR_PAYMENT;
  const told = isUnclear ? undefined : failure;
  // Nobody else is told once the page has gone, as with the session.
  useEffect(() => {
    if (!told) return undefined;
    show(told);
    return hideToast;
  }, [told, hideToast]);
  return isUnclear ? failure : undefined;
}
