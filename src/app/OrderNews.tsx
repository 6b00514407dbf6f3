import { useEffect } from 'react';
import { onSessionEnd, useFeatureTogglesContext, useOrderNews } from 'tavro_library';
import { ToastType, type ToastProps } from '../components/UI-V2/Toast/Toast';
import { useToast } from '../components/UI-V2/Toast/useToast';
import { useTranslation } from '../texts';
import { earlierOrder } from './earlierOrder';
import { reopenCheckout } from './reopenCheckout';

/** Tells what became of an order whose checkout was left before it could say so. */
export function OrderNews() {
  const { t, i18n } = useTranslation();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { showToast, hideToast } = useToast();
  useOrderNews(i18n.language, ({ cartId, outcome, isAtWallet }) => {
    // The checkout that is open makes room for it.
    if (outcome === 'pending') return earlierOrder.set(isAtWallet ? 'atWallet' : 'atBank');
    // What has to be done at a bank or in a wallet stays.
    if (outcome === 'unclear') return earlierOrder.set(earlierOrder.get() ?? outcome);
    earlierOrder.set(undefined);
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
    };
    showToast(news[outcome], { autoHide: false });
  });
  useEffect(
    () =>
      onSessionEnd(() => {
        earlierOrder.set(undefined);
        hideToast();
      }),
    [hideToast],
  );
  return null;
}
