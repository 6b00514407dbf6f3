import { useEffect, useEffectEvent } from 'react';
import { useFeatureTogglesContext, useSession } from 'tavro_library';
import { findPaidESim, forgetPaidESim } from '../components/SuccessPageFrame/paidESim';
import { useTranslation } from '../texts';

/** Brings back the page of an eSIM that was paid before the app was closed, with its code. */
export function PaidESim() {
  const { language } = useTranslation().i18n;
  const { SSOId } = useSession().session;
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const open = useEffectEvent(async () => {
    const cartId = await findPaidESim();
    if (!cartId) return;
    // Loaded only now: nearly every start does without.
    const { reopenCheckout } = await import('./reopenCheckout');
    const hasESim = await reopenCheckout(cartId, language, isTvr4930Enabled);
    if (!hasESim) await forgetPaidESim(cartId);
  });
  // The order is shown only to who has bought it: whoever had to sign in anew gets it then.
  useEffect(() => void open().catch(() => {}), [SSOId]);
  return null;
}
