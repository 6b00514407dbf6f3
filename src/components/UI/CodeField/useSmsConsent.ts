import { useEffect, useEffectEvent } from 'react';
import { onSharedMessage } from '../../../platform/textMessages';

/** Hands on the text of each message that its reader agrees to share, while enabled. */
export function useSmsConsent(onSmsReceived: (text: string) => void, enabled = false) {
  const receive = useEffectEvent(onSmsReceived);
  useEffect(() => (enabled ? onSharedMessage((text) => receive(text)) : undefined), [enabled]);
}
