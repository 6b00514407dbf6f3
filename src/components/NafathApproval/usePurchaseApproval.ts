/*
 * Connects the approval to the checkout: customer and service name come from the basket and
 * summary in context, and the approval's loading callbacks drive isLoading. The caller gets the
 * approval, that flag and the step to go on with.
 */
import {
  getBuyerIdentity,
  getNafathServiceNameForPurchase,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  useFeedbackOperations,
  useNafathAuthOnCheckout,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { ToastType } from '../UI-V2/Toast/Toast';
import { useToast } from '../UI-V2/Toast/useToast';

/** Has the buyer approve the purchase under way. Begins with the modal that uses it, and ends with it. */
export function usePurchaseApproval(onDone: () => void) {
  const { t } = useTranslation();
  const { showToast } = useToast();
  const { basket } = useCheckoutBasketContext();
  const { summary } = useCheckoutManagerContext();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const approval = useNafathAuthOnCheckout({
    customerId: getBuyerIdentity(summary).customerId,
    nafathServiceName: getNafathServiceNameForPurchase(basket, summary),
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  // Passed as onError, so a failed step shows this toast, and onDone is left to the success
  // callback.
  const tellOfFailure = () =>
    showToast({
      type: ToastType.ERROR,
      title: t('checkout.v2.errors.toast.defaultTitle'),
      message: t('checkout.v2.errors.toast.defaultDescription'),
    });
  return {
    approval,
    isLoading,
    // The outcome comes through the two callbacks, so the returned value is dropped.
    onContinue: () => void approval.handleSubmitStep({ onSuccess: onDone, onError: tellOfFailure }),
  };
}
