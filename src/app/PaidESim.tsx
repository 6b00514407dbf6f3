import { useEffect, useEffectEvent } from 'react';
import { useBuyerId, useFeatureTogglesContext } from 'tavro_library';
import { forgetPaidESim, listPaidESims } from '../components/SuccessPageFrame/paidESim';
import { getJourneys, goOnceLeft } from '../navigation';
import { useTranslation } from '../texts';

/** Brings back the page of an eSIM that was paid before the app was closed, with its code. */
export function PaidESim() {
  const { language } = useTranslation().i18n;
  const buyerId = useBuyerId();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const find = useEffectEvent(async () => {
    for (const { cartId } of await listPaidESims(buyerId))
      try {
        // Loaded only now: nearly every start does without.
        const { recallCheckout } = await import('./recallCheckout');
        const result = await recallCheckout(cartId, language, isTvr4930Enabled);
        if (result?.hasESim) return result.show;
        if (result) await forgetPaidESim(cartId);
      } catch {
        // Out of reach.
      }
    return undefined;
  });
  // The order is shown only to who has bought it: whoever had to sign in anew gets it then.
  useEffect(() => {
    let isAnother = false;
    const open = async () => {
      const show = await find();
      if (!show || isAnother) return;
      // Whoever has begun a checkout meanwhile, or signs in on the way through one, goes on with that first.
      if (getJourneys().length > 0) goOnceLeft(show);
      else show();
    };
    void open();
    return () => {
      isAnother = true;
    };
  }, [buyerId]);
  return null;
}
