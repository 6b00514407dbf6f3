import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import {
  onSessionEnd,
  planChanges,
  useBuyerId,
  useFeatureTogglesContext,
  useOrderNews,
} from 'tavro_library';
import { keepPaidESim } from '../components/SuccessPageFrame/paidESim';
import { useFindsNewLines } from '../components/SuccessPageFrame/useWaysOut';
import { ToastType } from '../components/UI-V2/Toast/Toast';
import { useToast } from '../components/UI-V2/Toast/useToast';
import { useTranslation } from '../texts';
import { closeNews, describeNews, earlierOrders, roomsForNews, tellNews } from './earlierOrder';
import { recallCheckout } from './recallCheckout';

/** Tells what became of an order whose checkout was left before it could say so. */
export function OrderNews() {
  const { t, i18n } = useTranslation();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { showToast, hideToast } = useToast();
  const buyerId = useBuyerId();
  const findsNewLines = useFindsNewLines();
  const orders = useSyncExternalStore(
    earlierOrders.subscribe,
    earlierOrders.get,
    earlierOrders.get,
  );
  const rooms = useSyncExternalStore(roomsForNews.subscribe, roomsForNews.get, roomsForNews.get);

  useOrderNews(i18n.language, ({ cartId, outcome, isAtWallet }) => {
    if (outcome === 'pending')
      return tellNews({ cartId, outcome: isAtWallet ? 'atWallet' : 'atBank' });
    if (outcome !== 'ordered') return tellNews({ cartId, outcome });
    // It may be an eSIM, whose code nobody has seen. The next start finds out.
    if (!findsNewLines) void keepPaidESim(cartId, buyerId);
    const showResult = () => {
      closeNews(outcome);
      hideToast();
      recallCheckout(cartId, i18n.language, isTvr4930Enabled)
        .then((result) => result?.show())
        .catch(() =>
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
    return tellNews({ cartId, outcome, showResult });
  });

  const show = useEffectEvent(() => {
    // Whoever reads only that nothing was paid would buy again what went through.
    const [order] = ['ordered', 'notOrdered'].flatMap((outcome) =>
      orders.filter((each) => each.outcome === outcome),
    );
    if (!order || rooms > 0) return false;
    showToast(describeNews(order, t), { autoHide: false });
    return true;
  });
  useEffect(() => (show() ? hideToast : undefined), [rooms, orders, hideToast]);

  // Beside what was ordered since, it would be taken for that.
  useEffect(() => planChanges.subscribe(() => closeNews('notOrdered')), []);
  useEffect(
    () =>
      onSessionEnd(() => {
        earlierOrders.set([]);
        hideToast();
      }),
    [hideToast],
  );
  return null;
}
