import { daysFrom } from './clock';
import type { Order } from './records/orders';

export const DAYS_TO_DELIVER = 2;

/** How much of its way an order has behind it when the customer is told so. */
const STAGES = { Ordered: 0, Shipped: 1 / 3, Packed: 2 / 3 };

const isBehind = ({ createdAt }: Order, stage: keyof typeof STAGES, moment: string) =>
  daysFrom(new Date(createdAt), DAYS_TO_DELIVER * STAGES[stage]) <= moment;

export const hasLeft = (order: Order, now: Date) => isBehind(order, 'Shipped', now.toISOString());

export const arrivalOf = ({ createdAt, isDelivered }: Order) =>
  isDelivered ? daysFrom(new Date(createdAt), DAYS_TO_DELIVER) : createdAt;

/** Whoever has ordered has it all: plans and add-ons come at once. */
export const isThere = (order: Order, now: Date) =>
  !order.completesAt && !order.abortedAt && arrivalOf(order) <= now.toISOString();

/** What became of an order so far, the oldest first. */
export const trackingOf = (order: Order, now: Date) => {
  const { isDelivered, abortedAt } = order;
  const moment = abortedAt ?? now.toISOString();
  const onTheWay = (['Shipped', 'Packed'] as const).filter((stage) =>
    isBehind(order, stage, moment),
  );
  return [
    'Ordered',
    ...(isDelivered ? onTheWay : []),
    ...(abortedAt ? ['Canceled'] : isThere(order, now) ? ['Delivered'] : []),
  ];
};
