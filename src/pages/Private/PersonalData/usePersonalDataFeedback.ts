import { useFeedbackOperations } from 'tavro_library';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';

/** How both checkouts show that the buyer's data are on their way into the order, or didn't get there. */
export function usePersonalDataFeedback() {
  const { t } = useTranslation();
  const { showToast } = useToast();
  const { showLoading, hideLoading } = useFeedbackOperations();
  return {
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onErrorCallback: () =>
      showToast({
        type: ToastType.ERROR,
        title: t('checkout.v2.errors.toast.defaultTitle'),
        message: t('checkout.v2.errors.toast.defaultDescription'),
      }),
  };
}
