import {
  cancelOrder,
  fetchOrder,
  type OrderCancellation,
} from '../foundation/calls/orderManagement';
import { fetchReferenceData, ReferenceDataTypeEnum } from '../foundation/calls/referenceData';
import { notePlanChange } from '../foundation/holders/planChanges';
import { carryOut } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useRequest } from '../foundation/useRequest';

export interface OrderCancellationReason {
  id: string;
  /** What the back end is told. */
  code: string;
  name?: string;
  /** Names the reason's text. */
  value?: string;
}

async function loadReasons(): Promise<OrderCancellationReason[]> {
  const entries = await requireAnswer(fetchReferenceData(ReferenceDataTypeEnum.ORDER_CANCELLATION));
  return entries.flatMap(({ id, code, name, value }) =>
    id && code ? [{ id, code, name, value }] : [],
  );
}

/** The reasons that an order can be cancelled for, loaded when they are asked for. */
export function useOrderCancellationRefData() {
  const { status, result, run } = useRequest<OrderCancellationReason[]>();
  return {
    status,
    cancellationRefData: result,
    findReasonCode: (reasonId: string) => result?.find(({ id }) => id === reasonId)?.code,
    /** Loads them once. */
    async fetchCancellationRefData({
      successCallback,
      errorCallback,
    }: {
      successCallback?: () => void;
      errorCallback?: () => void;
    } = {}) {
      if (result?.length) return successCallback?.();
      await run(loadReasons, (loaded) => (loaded ? successCallback?.() : errorCallback?.()));
    },
  };
}

export interface CancellationFailure {
  /** Whether the order is cancelled can't be told yet: the next try finds out. */
  isUnclear: boolean;
}

/** Gives nothing once the order is cancelled. */
export async function carryOutCancellation(
  request: Pick<OrderCancellation, 'id' | 'reason' | 'description' | 'requester'>,
): Promise<CancellationFailure | undefined> {
  const { id, reason, description, requester } = request;
  const { outcome } = await carryOut<unknown>({
    id: `order/${id}/cancel`,
    send: () =>
      cancelOrder({ action: 'cancel', id, reason, description, requester, requestID: id }),
    look: async () =>
      (await requireAnswer(fetchOrder(id))).state?.startsWith('CLOSED.ABORTED') || undefined,
  });
  if (outcome !== 'done') return { isUnclear: outcome === 'unknown' };
  // What was paid goes back, perhaps to the balance.
  notePlanChange();
  return undefined;
}
