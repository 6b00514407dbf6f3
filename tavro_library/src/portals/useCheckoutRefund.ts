import { fetchRefundReasons } from '../foundation/calls/deliveryContent';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSelectionLoad } from '../foundation/useSelectionLoad';

/** The reasons that an agent can give for a refund, as the content server has them. */
export function useCheckoutRefund({
  language,
  ...callbacks
}: LoadingCallbacks & { language: string }) {
  const { result, status, isLoading } = useSelectionLoad(language, async () => {
    const reasons = await requireAnswer(fetchRefundReasons(language));
    return reasons.length > 0 ? reasons : raise();
  });
  useLoadingCallbacks(isLoading, callbacks);
  return { status, refundReasons: result ?? [] };
}
