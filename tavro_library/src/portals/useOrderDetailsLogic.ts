/*
 * Loads one order for an agent and carries out its cancellation. Once the flags are known, an
 * effect fetches the order and its cart together, then the payment and refund that the cart names,
 * maps them into one object and replaces the nationality code by its title. The same effect runs
 * again when either id changes or after `resetOrderDetails`. Cancelling runs apart from this: it
 * turns the chosen reason into a code, sends the request and calls one of two callbacks, but
 * leaves the loaded details as they were.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { fetchNationality } from '../foundation/calls/deliveryContent';
import { fetchOrder } from '../foundation/calls/orderManagement';
import { fetchPayment, fetchPaymentRefund } from '../foundation/calls/paymentManagement';
import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { type ApiResponse, unwrapResponse } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLatest } from '../foundation/useLiveState';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { useAgentSession } from '../foundation/session/agentSession';
import {
  type CancellationFailure,
  carryOutCancellation,
  useOrderCancellationRefData,
} from '../profile/orderCancellation';
import { mapOrderManagementDetails, type OrderManagementDetails } from './orderDetails';

export interface OrderDetailsOptions extends LoadingCallbacks {
  orderId?: string;
  shoppingCartId?: string;
}

export interface AgentsOrderCancellation {
  orderCancellationProps: {
    orderId: string;
    cancellationReasonId: string;
    cancellationDescription: string;
  };
  onSuccessCallback?: () => void;
  onErrorCallback?: (failure: CancellationFailure) => void;
}

/** The details are shown without what can't be had of the money. */
const findRecord = async <Data>(
  id: string | undefined,
  fetchRecord: (id: string) => Promise<ApiResponse<Data>>,
) => (id ? ((await unwrapResponse(fetchRecord(id))).data ?? undefined) : undefined);

/** Gives the nationality its name in place of the code. */
async function nameNationality(
  order: OrderManagementDetails,
  language: string,
): Promise<OrderManagementDetails> {
  const { customerInformation } = order.details;
  // Without a nationality code `findRecord` answers undefined and makes no call.
  const found = await findRecord(customerInformation?.nationality, (code) =>
    fetchNationality(code, language),
  );
  // With no customer information or no title found, the order goes back untouched and the code
  // stays visible.
  if (!customerInformation || !found?.title) return order;
  // Copies each level that changes, so the mapped order passed in is not altered.
  const named = { ...customerInformation, nationality: found.title };
  return { ...order, details: { ...order.details, customerInformation: named } };
}

/** One order with all that an agent may know of it, and its cancellation. */
export function useOrderDetailsLogic({
  orderId,
  shoppingCartId,
  ...callbacks
}: OrderDetailsOptions) {
  const { translate, language = LanguageEnum.EN } = getConfigs();
  const { enableTransactionOrderDetails, isTvr2551Enabled, isTvr8727Enabled, isPending } =
    useFeatureTogglesContext();
  const { username } = useAgentSession();
  const details = useRequest<OrderManagementDetails>(undefined, orderId);
  // Read after the cancellation has been awaited, when the `orderId` that `cancelOrder` closed
  // over may no longer be the one on the page.
  const getShownOrder = useLatest(orderId);
  const reasons = useOrderCancellationRefData();
  // The number itself means nothing; raising it, say from 0 to 1, makes the loading effect run
  // again though both ids are the same.
  const [resets, setResets] = useState(0);
  const oneAtATime = useOneAtATime();

  useLoadingCallbacks(
    [details.status, reasons.status].includes(RequestStatusEnum.InProgress),
    callbacks,
  );

  const loadDetails = async (id: string, basketId: string) => {
    // Neither call needs the other, so they run side by side. Both results are required: if one
    // rejects, the whole load fails.
    const [orderItemServer, basketResponse] = await Promise.all([
      requireAnswer(fetchOrder(id)),
      requireAnswer(fetchShoppingCart({ basketId, language })),
    ]);
    // This has to wait for the cart, which holds the ids. Only the first refund is looked up, and
    // a missing id gives undefined without a request.
    const [paymentInfo, paymentRefund] = await Promise.all([
      findRecord(basketResponse.payment?.id, fetchPayment),
      findRecord(basketResponse.refund?.[0]?.id, fetchPaymentRefund),
    ]);
    const order = mapOrderManagementDetails({
      orderItemServer,
      basketResponse,
      paymentInfo,
      paymentRefund,
      translate,
      orderDetailsFeatureToggle: enableTransactionOrderDetails,
      isTvr2551Enabled,
      isTvr8727Enabled,
    });
    return nameNationality(order, language);
  };
  const fetchOrderDetails = async (id: string, basketId: string) => {
    await details.run(() => loadDetails(id, basketId));
  };

  // Another order must not stand under the codes of this one's SIM card.
  const follow = useEffectEvent(() => {
    // Both ids are needed to load. If one is missing, the details are reset, so those of the
    // previous order don't linger.
    if (orderId && shoppingCartId) void fetchOrderDetails(orderId, shoppingCartId);
    else details.reset();
  });
  // The mapping takes three of the flags, so loading before they are known would build the details
  // from unsettled values.
  useEffect(() => {
    if (!isPending) follow();
  }, [orderId, shoppingCartId, resets, isPending]);

  // Any status but Success gives undefined, so details vanish during a reload and the refund
  // warning, which depends on them, goes too.
  const orderDetails = details.status === RequestStatusEnum.Success ? details.result : undefined;
  return {
    orderDetails,
    hasOrderDetailsError: details.status === RequestStatusEnum.Error,
    fetchOrderDetails,
    // Clears the details first, then triggers the effect, which fetches them afresh if both ids
    // are present. It acts as a reload more than a plain reset.
    resetOrderDetails() {
      details.reset();
      setResets((count) => count + 1);
    },
    shouldDisplayAutoRefundWarning:
      orderDetails !== undefined &&
      !orderDetails.isOpen &&
      !orderDetails.refund.isAutomaticRefundAvailable,
    cancellationRefData: reasons.cancellationRefData ?? [],
    fetchCancellationRefData: reasons.fetchCancellationRefData,

    async cancelOrder({
      orderCancellationProps: { orderId: id, cancellationReasonId, cancellationDescription },
      onSuccessCallback,
      onErrorCallback,
    }: AgentsOrderCancellation) {
      // Without an order id or a known reason code nothing is sent, and neither callback is
      // called.
      const reason = reasons.findReasonCode(cancellationReasonId);
      if (!id || !reason) return;
      await oneAtATime(async () => {
        // The order id is also the key given to `oneAtATime` below. If an agent cancels order A
        // and opens order B before the answer, the latest id is B while this closure still holds
        // A, so neither callback runs although the request for A was sent.
        const failure = await carryOutCancellation({
          id,
          reason,
          description: cancellationDescription,
          requester: username,
        });
        // Told on no other order's page.
        if (getShownOrder() !== orderId) return;
        // A cancellation that went through gives no failure value, so an empty result counts as
        // success.
        if (failure) onErrorCallback?.(failure);
        else onSuccessCallback?.();
      }, id);
    },
  };
}
