import { useFeedbackOperations, useRetryMechanism } from 'tavro_library';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';

/** Slows down who asks for one code after another, and says for how long. */
export function useAttemptLock({ isOn }: { isOn: boolean }) {
  const { t } = useTranslation();
  const { showToast } = useToast();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { checkRetry, resetRetry } = useRetryMechanism();

  const checkLock = async () => {
    const { canProceed, remainingTime } = await checkRetry();
    if (!canProceed)
      showToast({
        type: ToastType.ERROR,
        title: t('login.errors.maxAttempts.title'),
        message: t('login.errors.maxAttempts.subtitle', {
          seconds: remainingTime,
          count: remainingTime,
        }),
      });
    return canProceed;
  };

  return {
    resetRetry,
    askForCode: async (send: () => Promise<void>) => {
      // A press too many would count as another attempt.
      if (isLoading) return;
      showLoading();
      if (!isOn || (await checkLock())) await send();
      hideLoading();
    },
  };
}
