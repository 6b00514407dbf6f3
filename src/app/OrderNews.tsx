import { useEffect } from 'react';
import { onSessionEnd, useFeatureTogglesContext, useOrderNews } from 'tavro_library';
import { ToastType, type ToastProps } from '../components/UI-V2/Toast/Toast';
import { useToast } from '../components/UI-V2/Toast/useToast';
import { useTranslation } from '../texts';
import { reopenCheckout } from './reopenCheckout';

/** Tells what became of an order whose checkout was left before it could say so. */
export function OrderNews() {
  const { t, i18n } = useTranslation();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { showToast, hideToast } = useToast();
  useOrderNews(i18n.language, ({ cartId, outcome }) => {
    const showResult = () => {
      hideToast();
      reopenCheckout(cartId, i18n.language, isTvr4930Enabled).catch(() =>
        showToast(
          {
            type: ToastType.ERROR,
            title: t('error.title'),
            message: t('error.subtitle'),
            handleAction: showResult,
          },
          { autoHide: false },
        ),
      );
    };
    const news: Record<typeof outcome, ToastProps> = {
      ordered: {
        type: ToastType.SUCCESS,
        title: t('checkout.news.ordered.title'),
        message: t('checkout.news.ordered.message'),
        handleAction: showResult,
      },
      notOrdered: {
        type: ToastType.ERROR,
        title: t('checkout.news.notOrdered.title'),
        message: t('checkout.news.notOrdered.message'),
      },
      pending: {
        type: ToastType.WARNING,
        title: t('checkout.news.pending.title'),
        message: t('checkout.news.pending.message'),
      },
    };
    showToast(news[outcome], { autoHide: false });
  });
  useEffect(() => onSessionEnd(hideToast), [hideToast]);
  return null;
}
