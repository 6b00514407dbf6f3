import { useEffect, useEffectEvent } from 'react';
import { useFeatureTogglesContext, useSession } from 'tavro_library';
import { forgetPaidESim, listPaidESims } from '../components/SuccessPageFrame/paidESim';
import { getJourneys, goOnceLeft } from '../navigation';
import { useTranslation } from '../texts';

/** Brings back the page of an eSIM that was paid before the app was closed, with its code. */
export function PaidESim() {
  const { language } = useTranslation().i18n;
  const { SSOId } = useSession().session;
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const show = async (cartIds: readonly string[]) => {
    // Loaded only now: nearly every start does without.
    const { reopenCheckout } = await import('./reopenCheckout');
    for (const cartId of cartIds)
      try {
        const hasESim = await reopenCheckout(cartId, language, isTvr4930Enabled);
        if (!hasESim) await forgetPaidESim(cartId);
        return;
      } catch {
        // Somebody else's, or out of reach.
      }
  };
  const open = useEffectEvent(async () => {
    const cartIds = await listPaidESims();
    if (cartIds.length === 0) return;
    const showThem = () => void show(cartIds).catch(() => {});
    // Whoever signs in on the way through a checkout goes on with that first.
    if (getJourneys().length > 0) goOnceLeft(showThem);
    else showThem();
  });
  // The order is shown only to who has bought it: whoever had to sign in anew gets it then.
  useEffect(() => void open(), [SSOId]);
  return null;
}
