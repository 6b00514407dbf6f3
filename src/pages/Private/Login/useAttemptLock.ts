import { useRetryMechanism } from 'tavro_library';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';

/** Slows down who asks for one code after another, and says for how long. */
export function useAttemptLock() {
  const { t } = useTranslation();
  const { showToast } = useToast();
  const { checkRetry, resetRetry } = useRetryMechanism();
  return {
    resetRetry,
    mayAskForCode: async () => {
      const { canProceed, remainingTime } = await checkRetry();
      if (!canProceed)
        showToast({
          type: ToastType.ERROR,
          title: t('login.errors.maxAttempts.title'),
          message: t('login.errors.maxAttempts.subtitle', { seconds: remainingTime }),
        });
      return canProceed;
    },
  };
}
