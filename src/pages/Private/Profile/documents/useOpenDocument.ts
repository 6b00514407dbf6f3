import { ToastType } from '../../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../../components/UI-V2/Toast/useToast';
import { openPdf } from '../../../../platform/documents';
import { useTranslation } from '../../../../texts';

/** Opens a PDF in Base64, or says that the phone has nothing to open it with. */
export function useOpenDocument() {
  const { t } = useTranslation();
  const { showToast } = useToast();
  return async (content: string) => {
    if (!content || (await openPdf(content, t('profile.documents.openWith')))) return;
    showToast({ type: ToastType.ERROR, title: t('profile.documents.cannotOpen') });
  };
}
