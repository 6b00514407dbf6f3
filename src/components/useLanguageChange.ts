import { useFeedbackOperations } from 'tavro_library';
import { changeLanguage, useTranslation } from '../texts';
import { ToastType } from './UI-V2/Toast/Toast';
import { useToast } from './UI-V2/Toast/useToast';

/** Switches the app to another language, or says that it can't be had now. */
export function useLanguageChange() {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToast } = useToast();
  return async (language: string) => {
    showLoading();
    const isChanged = await changeLanguage(language);
    hideLoading();
    if (!isChanged) showToast({ type: ToastType.ERROR, title: t('languageChanger.failed') });
  };
}
