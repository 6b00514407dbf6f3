import { useEffect, useEffectEvent } from 'react';
import { useFeatureTogglesContext } from 'tavro_library';
import { findPaidESim, forgetPaidESim } from '../components/SuccessPageFrame/paidESim';
import { useTranslation } from '../texts';

/** Brings back the page of an eSIM that was paid before the app was closed, with its code. */
export function PaidESim() {
  const { language } = useTranslation().i18n;
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const open = useEffectEvent(async () => {
    const cartId = await findPaidESim();
    if (!cartId) return;
    // Loaded only now: nearly every start does without.
    const { reopenCheckout } = await import('./reopenCheckout');
    if (!(await reopenCheckout(cartId, language, isTvr4930Enabled))) await forgetPaidESim();
  });
  // Without an answer it waits for the start after this one.
  useEffect(() => void open().catch(() => {}), []);
  return null;
}
