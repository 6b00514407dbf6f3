/*
 * Loads the basket with the given id into the shop's basket context when mounted, and again when
 * the id changes; it draws nothing itself. When loading fails, a toast offers another attempt,
 * which runs the same function and so can fail and offer again.
 */
import { useEffect, useEffectEvent } from 'react';
import { useShopBasket } from 'tavro_library';
import { useTranslation } from '../../texts';
import { ToastType } from '../UI-V2/Toast/Toast';
import { useToast } from '../UI-V2/Toast/useToast';

/** Brings back the basket that the app had before it started itself anew. */
export function TakenUpBasket({ basketId }: { basketId: string }) {
  const { t, i18n } = useTranslation();
  const { loadBasketToContext } = useShopBasket(i18n.language);
  const { showToast, hideToast } = useToast();

  const load = async () => {
    try {
      await loadBasketToContext(basketId);
    } catch {
      showToast({
        type: ToastType.ERROR,
        title: t('basketContainer.text.notLoaded'),
        handleAction: () => {
          hideToast();
          void load();
        },
      });
    }
  };
  // load is made anew on every render, so as a dependency it would start the effect each time. The
  // effect event calls the newest one and leaves basketId as the only trigger.
  const loadAtFirst = useEffectEvent(load);
  useEffect(() => void loadAtFirst(), [basketId]);
  return null;
}
