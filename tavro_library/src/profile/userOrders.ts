import type { ServerUserOrder } from '../foundation/calls/orderManagement';
import type { PictureRendition } from '../foundation/helpers/contentPictures';
import { findRelatedEntity, getEntityDetailValue } from '../foundation/helpers/orders';
import { getRefundKey } from '../foundation/helpers/refunds';
import { formatDateWithSeparator } from '../foundation/helpers/serverDates';
import { mapReadable } from '../foundation/requests/mapReadable';
import { CurrencyEnum } from '../foundation/values/currency';
import { findEnumValue } from '../foundation/values/findEnumValue';
import { ProductOrderStateEnum } from '../foundation/values/internal/orders';
import { OrderStateEnum } from '../foundation/values/orders';
import type { HelpSupportOption } from './helpPageContent';

const { ORDERED, SHIPPED, PACKED, DELIVERED, CANCELED } = OrderStateEnum;

/** Orders are packed after they were shipped: for the last part of their way. */
const ORDER_TRACKING_STATES: readonly OrderStateEnum[] = [ORDERED, SHIPPED, PACKED, DELIVERED];
/** Plans, codes and eSIMs go no way. */
const UNSENT_ORDER_TRACKING_STATES: readonly OrderStateEnum[] = [ORDERED, DELIVERED];
const CANCELLED_ORDER_TRACKING_STATES: readonly OrderStateEnum[] = [ORDERED, CANCELED];
const MOST_STEPS = ORDER_TRACKING_STATES.length;

/** Keys of the steps' names. */
export const ORDER_TRACKING_LABELS: Readonly<Record<OrderStateEnum, string>> = {
  [ORDERED]: 'myOrders.tracking.ordered',
  [SHIPPED]: 'myOrders.tracking.shipped',
  [PACKED]: 'myOrders.tracking.packed',
  [DELIVERED]: 'myOrders.tracking.delivered',
  [CANCELED]: 'myOrders.tracking.canceled',
};

/** A step of the way from the shop to the customer. */
export interface OrderTrackingState {
  state: OrderStateEnum;
  /** Key of its name. */
  label: string;
  /** The order has come this far. */
  selected: boolean;
  done: boolean;
}

export interface OrderPrice {
  dutyFreeAmount: { unit?: string; value: string };
}

export interface UserOrderItem {
  id: string;
  title?: string;
  subTitle?: string;
  /** HTML. */
  description?: string;
  image?: PictureRendition[];
  price: OrderPrice;
  /** What was bought for its code. */
  redeemCode?: string;
}

export interface UserOrder {
  states: OrderTrackingState[];
  orderNumber: string;
  /** As the server says it, in lower case. */
  currentState?: string;
  deliveryId: string;
  /** "05.03.2024" */
  date: string;
  totalPrice: OrderPrice;
  /** Key of where that goes back to when the order is cancelled; nothing where it was free. */
  refund?: string | undefined;
  address: string;
  deliveryType: string;
  contactName: string;
  contactNumber: string;
  additionalInfo: string;
  agentName: string;
  agentContact: string;
  canBeCancelled: boolean;
  /** Delivered or cancelled. */
  isConcluded: boolean;
  items: UserOrderItem[];
  /** Ways to reach the support; known with the details. */
  tabSocial?: HelpSupportOption[];
}

const toOrderState = (text?: string) => findEnumValue(OrderStateEnum, text);

const isConcludedOrderState = (state?: string) => state === DELIVERED || state === CANCELED;

function getTrackingSequence(
  current: OrderStateEnum,
  messages: readonly string[],
  isSent: boolean,
) {
  if (current !== CANCELED)
    return isSent || !UNSENT_ORDER_TRACKING_STATES.includes(current)
      ? ORDER_TRACKING_STATES
      : UNSENT_ORDER_TRACKING_STATES;
  if (messages.length === 1) return CANCELLED_ORDER_TRACKING_STATES;
  return messages.flatMap((message) => toOrderState(message) ?? []).slice(-MOST_STEPS);
}

/** `messages` are in lower case, the oldest first. A state that the app doesn't know has no steps. */
export function buildOrderTrackingStates(
  messages: readonly string[],
  isSent = true,
): OrderTrackingState[] {
  const latest = messages.at(-1);
  const current = latest ? toOrderState(latest) : ORDERED;
  if (!current) return [];
  const sequence = getTrackingSequence(current, messages, isSent);
  const isConcluded = isConcludedOrderState(current);
  const reached = sequence.indexOf(current);
  return sequence.map((state, position) => ({
    state,
    label: ORDER_TRACKING_LABELS[state],
    selected: state === current,
    done: isConcluded || position < reached,
  }));
}

/** An order that was just called off, as the server tells of it from then on. */
export const toCancelledOrder = (order: UserOrder): UserOrder => ({
  ...order,
  states: buildOrderTrackingStates([
    ...order.states.flatMap(({ state, selected, done }) => (selected || done ? state : [])),
    CANCELED,
  ]),
  currentState: CANCELED,
  canBeCancelled: false,
  isConcluded: true,
});

const toPrice = (value: number | string = 0, unit?: string): OrderPrice => ({
  dutyFreeAmount: { unit, value: String(value) },
});

const mapUserOrder = (
  { order }: ServerUserOrder,
  { tracking = [], totalPrice, payment, items = [] }: NonNullable<ServerUserOrder['shoppingCart']>,
): UserOrder => {
  const place = findRelatedEntity(order, 'Place');
  const customer = findRelatedEntity(order, 'Customer');
  const agent = findRelatedEntity(order, 'Agent');
  const messages = tracking.map(({ message = '' }) => message.toLowerCase());
  const currentState = messages.at(-1);
  return {
    // What is brought to somebody has a place to go to.
    states: buildOrderTrackingStates(messages, place !== undefined),
    orderNumber: String(order.id),
    currentState,
    deliveryId: order.deliveryId ?? '',
    date: order.createdDate
      ? formatDateWithSeparator({
          date: order.createdDate,
          formatLeadingZero: true,
          dateSeparator: '.',
          displayYearLast: true,
        })
      : '',
    totalPrice: toPrice(totalPrice?.value, CurrencyEnum.parseCurrency(totalPrice?.unit)),
    refund: Number(totalPrice?.value) ? getRefundKey(payment?.paymentMethod?.['@type']) : undefined,
    address: getEntityDetailValue('address', place) ?? '',
    deliveryType: '',
    contactName: getEntityDetailValue('name', customer) ?? '',
    contactNumber: getEntityDetailValue('contactNumber', customer) ?? '',
    additionalInfo: getEntityDetailValue('remarks', place) ?? '',
    agentName: agent?.name ?? '',
    agentContact: getEntityDetailValue('contactNumber', agent) ?? '',
    canBeCancelled: order.state === ProductOrderStateEnum.OPEN_PROCESSING_RUNNING,
    isConcluded: isConcludedOrderState(currentState),
    items: items.map(({ id, name, price, redeemCode }) => ({
      id: String(id ?? ''),
      title: name,
      price: toPrice(price?.value, price?.unit),
      redeemCode,
    })),
  };
};

/** Orders without a cart, or that concern nobody, aren't a customer's. */
export const mapUserOrders = (orders: readonly ServerUserOrder[] = []): UserOrder[] =>
  mapReadable(
    orders.flatMap((each) =>
      each.order.relatedEntities && each.shoppingCart ? [{ each, cart: each.shoppingCart }] : [],
    ),
    ({ each, cart }) => mapUserOrder(each, cart),
  );
