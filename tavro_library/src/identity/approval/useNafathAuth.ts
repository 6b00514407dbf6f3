import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { NafathAuthStatus } from '../../foundation/values/nafath';
import { getNafathStatusText, type NafathStatusText } from './nafathStatusTexts';
import {
  type NafathAuthResult,
  type NafathPollingOptions,
  useNafathPolling,
} from './useNafathPolling';

/** An approval in the government's app, as screens show it. */
export interface NafathApproval extends NafathAuthResult {
  descriptionMessage: NafathStatusText;
}

export interface NafathAuthOptions
  extends Omit<NafathPollingOptions, 'deliveryOrderId'>, LoadingCallbacks {
  deliverOrderId?: string;
}

/** Asks for an approval as soon as it is used; what the token is for is up to the caller. */
export function useNafathAuth({
  deliverOrderId,
  onLoadingStart,
  onLoadingDone,
  onErrorInitiatingNafath,
  ...options
}: NafathAuthOptions): NafathApproval {
  const approval = useNafathPolling({
    ...options,
    deliveryOrderId: deliverOrderId,
    onErrorInitiatingNafath: (error) => {
      onLoadingDone?.();
      onErrorInitiatingNafath?.(error);
    },
  });
  const { nafathStatus } = approval;
  useLoadingCallbacks(nafathStatus === NafathAuthStatus.WAITING, { onLoadingStart, onLoadingDone });
  return { ...approval, descriptionMessage: getNafathStatusText(nafathStatus) };
}
