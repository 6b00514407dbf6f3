import { useState } from 'react';
import { fetchCatalogueProducts } from '../catalogue/contentCalls';
import { mapCatalogueProduct } from '../catalogue/mapCatalogueProduct';
import { describeVariant } from '../catalogue/variants';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { fetchUserOrders } from '../foundation/calls/orderManagement';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { groupPhoneNumber } from '../foundation/helpers/phoneNumbers';
import { findProductInTree } from '../foundation/helpers/products';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { findOwnLine, findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { UserAccountType } from '../foundation/session/userSession';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { OrderStateEnum } from '../foundation/values/orders';
import {
  type CancellationFailure,
  carryOutCancellation,
  useOrderCancellationRefData,
} from './orderCancellation';
import { useHelpPageContent } from './useHelpPageContent';
import { mapUserOrders, toCancelledOrder, type UserOrder, type UserOrderItem } from './userOrders';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

export interface UserOrderEntry {
  order: UserOrder;
  /** Of the order's details. */
  orderDetailStatus: { loading: boolean; error: boolean };
  cancelOrderStatus: CancelOrderStatus;
}

/** Of a try to call an order off. */
export interface CancelOrderStatus {
  loading: boolean;
  error: boolean;
  /** Whether the order is cancelled can't be told yet: the next try finds out. */
  isUnclear: boolean;
}

export interface OrderCancellationProps {
  cancellationReasonId: string;
  orderId: string;
  cancellationDescription: string;
  /** A care agent does it for the customer. */
  isAgent?: boolean;
}

interface OrderDetails {
  status: RequestStatusEnum;
  /** What the order has besides, once it is loaded. */
  found?: Pick<UserOrder, 'items' | 'tabSocial'>;
}

interface Cancellation {
  status: RequestStatusEnum;
  isUnclear?: boolean;
}

const toCancelStatus = ({ status, isUnclear = false }: Cancellation = { status: Waiting }) => ({
  loading: status === InProgress,
  error: status === Failed,
  isUnclear,
});

const formatOrderCount = (count: number) => (count > 0 ? String(count) : '-');

const findNumber = (name = '') => (/^\d+$/.test(name) ? groupPhoneNumber(name) : undefined);

/** The items as the catalogue shows them; it doesn't know the delivery or a number, which cost too. */
async function loadItems(items: UserOrderItem[], language: string): Promise<UserOrderItem[]> {
  const ids = [...new Set(items.flatMap(({ id }) => id || []))];
  if (ids.length === 0) return items;
  const contents = await requireAnswer(fetchCatalogueProducts(ids));
  const products = contents.map((content) => mapCatalogueProduct(content, language));
  return items.map((item) => {
    for (const { id, content, variants } of products) {
      // What is sold in colours is pictured in the one that was bought.
      const variant = findProductInTree(variants, item.id);
      if (!content || (id !== item.id && !variant)) continue;
      const { title, description } = content;
      const [picture] = (variant ?? content).assets ?? [];
      return {
        ...item,
        title,
        // All numbers have one title in the catalogue.
        subTitle: describeVariant(variants, item.id) ?? findNumber(item.title),
        description,
        image: picture?.renditions,
      };
    }
    return item;
  });
}

/** What the selected account or line has bought, how far it has come, and how it is called off. */
export function useUserOrders({
  language,
  disableAutoFetch = false,
  ...callbacks
}: LoadingCallbacks & {
  language: string;
  /** Loads nothing until `reloadFetch`. */
  disableAutoFetch?: boolean;
}) {
  const { session } = useSession();
  const { accountId, msisdn, userType } = session;
  const { logEvent, userProperties } = useAnalytics();
  const { pageContent, fetchHelpPageContent } = useHelpPageContent({ language });

  const ownNumber = userType === UserAccountType.GUEST ? msisdn : undefined;
  const phoneNumber = findSelectedNumber(session) ?? ownNumber;
  const inView = `${accountId}/${phoneNumber ?? ''}`;
  const loadOrders = async () =>
    accountId || phoneNumber
      ? mapUserOrders(await requireAnswer(fetchUserOrders({ accountId, phoneNumber })))
      : [];
  const [askedFor, setAskedFor] = useState<string>();
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(
    disableAutoFetch && askedFor !== inView ? undefined : inView,
    loadOrders,
  );
  useLoadingCallbacks(isLoading, callbacks);
  const getOrders = useLatest(result);

  const { cancellationRefData, fetchCancellationRefData, findReasonCode } =
    useOrderCancellationRefData();
  const { state, getState, change } = useLiveState(() => ({
    /** By the orders' numbers: what is said of one order is nothing to the next. */
    cancellations: new Map<string, Cancellation>(),
    /** The order that was to be called off last. */
    lastCalledOff: '',
    /** Orders that are loaded anew are others: their details are yet to be asked for. */
    details: new Map<UserOrder, OrderDetails>(),
    /** What became of those that were to be called off since they were loaded. */
    changed: new Map<UserOrder, UserOrder>(),
  }));
  const noteDetails = (order: UserOrder, details: OrderDetails) =>
    change({ details: new Map(getState().details).set(order, details) });
  const getCancellation = (orderId: string) => getState().cancellations.get(orderId);
  const noteCancellation = (orderId: string, cancellation: Cancellation) =>
    change({ cancellations: new Map(getState().cancellations).set(orderId, cancellation) });
  const findOrder = (orders: readonly UserOrder[] = [], id?: string) =>
    orders.find(({ orderNumber }) => orderNumber === id);

  /** The order as it is after a try to call it off: one that was refused has gone on meanwhile. */
  const noteChange = async (orderId: string, isCancelled: boolean) => {
    const order = findOrder(getOrders(), orderId);
    if (!order) return;
    const now = isCancelled
      ? toCancelledOrder(order)
      : findOrder(await loadOrders().catch(() => []), orderId);
    if (now) change({ changed: new Map(getState().changed).set(order, now) });
  };

  const entries = (result ?? []).map((loaded): UserOrderEntry => {
    const { status, found } = state.details.get(loaded) ?? {};
    const order = { ...(state.changed.get(loaded) ?? loaded), ...found };
    const isCancelled = order.currentState === OrderStateEnum.CANCELED;
    return {
      order,
      orderDetailStatus: { loading: status === InProgress, error: status === Failed },
      // A load may know before the next try does.
      cancelOrderStatus: toCancelStatus(
        isCancelled ? undefined : state.cancellations.get(order.orderNumber),
      ),
    };
  });
  const latestOrders = entries.filter(({ order }) => !order.isConcluded);
  const pastOrders = entries.filter(({ order }) => order.isConcluded);
  const cancelledOrders = pastOrders.filter(
    ({ order }) => order.currentState === OrderStateEnum.CANCELED,
  );

  return {
    orders: { latestOrders, pastOrders },
    orderStatus: {
      preparingOrders: formatOrderCount(latestOrders.length),
      deliveringOrders: formatOrderCount(pastOrders.length - cancelledOrders.length),
      cancelledOrders: formatOrderCount(cancelledOrders.length),
    },
    isLoadingOrders: isLoading,
    hasOrdersError: hasFailed,
    reloadFetch() {
      setAskedFor(inView);
      reload();
    },

    /** Loads the products and the ways to the support, once. */
    async fetchOrderDetail(orderNumber: string) {
      const order = findOrder(getOrders(), orderNumber);
      const status = order && getState().details.get(order)?.status;
      if (!order || status === InProgress || status === Success) return;
      noteDetails(order, { status: InProgress });
      try {
        const items = await loadItems(order.items, language);
        const { tabSocial } = pageContent ?? (await fetchHelpPageContent()) ?? {};
        noteDetails(order, { status: Success, found: { items, tabSocial } });
      } catch {
        noteDetails(order, { status: Failed });
      }
    },

    cancellationRefData,
    fetchCancellationRefData,

    /** Of the order that was to be called off last; each entry has its own. */
    cancelOrderStatus: toCancelStatus(state.cancellations.get(state.lastCalledOff)),
    resetCancelOrderStatus(orderId = getState().lastCalledOff) {
      if (getCancellation(orderId)?.status === Failed)
        noteCancellation(orderId, { status: Waiting });
    },
    async cancelOrder({
      orderCancellationProps: { cancellationReasonId, orderId, cancellationDescription, isAgent },
      onSuccessCallback,
      onErrorCallback,
    }: {
      orderCancellationProps: OrderCancellationProps;
      onSuccessCallback?: () => void;
      onErrorCallback?: (failure: CancellationFailure) => void;
    }) {
      const code = findReasonCode(cancellationReasonId);
      if (!code || !orderId || getCancellation(orderId)?.status === InProgress) return;
      change({ lastCalledOff: orderId });
      noteCancellation(orderId, { status: InProgress });
      const failure = await carryOutCancellation({
        id: orderId,
        reason: isAgent ? `${code} - Agent` : code,
        description: cancellationDescription,
        requester: findOwnLine(session)?.alias ?? '',
      });
      if (!failure?.isUnclear) await noteChange(orderId, !failure);
      noteCancellation(orderId, { status: failure ? Failed : Success, ...failure });
      if (failure) {
        onErrorCallback?.(failure);
        return;
      }
      const { user_id, account_name } = userProperties;
      logEvent(AnalyticsEventNamesEnum.CANCELLED_ORDER, {
        user_id,
        account_name,
        transaction_id: orderId,
      });
      onSuccessCallback?.();
    },
  };
}
