import { randomUUID } from 'node:crypto';
import type { Model } from './model';
import { keepRunning } from './plans';
import type { Change, Order } from './records/orders';

const SECONDS_TO_CARRY_OUT = 5;

const apply = (model: Model, change: Change) => {
  if (change.kind === 'balance') {
    const line = model.lines.find(({ id }) => id === change.lineId);
    if (!line) return;
    const others = line.balances.filter((balance) => balance !== change.balance);
    line.balances = change.isOn ? [...others, change.balance] : others;
    return;
  }
  const product = model.products.find(({ id }) => id === change.productId);
  if (!product) return;
  if (change.kind === 'renewal') product.autoRenew = change.isOn;
  if (change.kind === 'steps') product.steps = { ...product.steps, ...change.steps };
  if (change.kind === 'reserved') product.reserved = { ...product.reserved, ...change.reserved };
};

/** Changes take a moment, as they do at the operator; until then their order is open. */
export const placeOrder = (
  model: Model,
  now: Date,
  order: Pick<Order, 'accountId' | 'items' | 'changes' | 'cartId'> & {
    type: string;
    msisdn: string;
    /** When the change has to wait for the next cycle of a plan. */
    scheduledFor?: string;
  },
) => {
  const { accountId, items, changes, cartId, type, msisdn, scheduledFor } = order;
  const id = `ORD-${randomUUID().slice(0, 8).toUpperCase()}`;
  const soon = new Date(now.getTime() + SECONDS_TO_CARRY_OUT * 1000).toISOString();
  model.orders.push({
    id,
    accountId,
    state: scheduledFor ? 'OPEN.SCHEDULED' : 'OPEN.PROCESSING',
    createdAt: now.toISOString(),
    completesAt: scheduledFor ?? soon,
    attributes: { orderType: type },
    parties: [
      { type: 'Account', reference: accountId },
      { type: 'Subscriber', reference: msisdn },
      { type: 'Channel', name: 'DIGAPP' },
    ],
    items,
    changes,
    cartId,
  });
  return id;
};

/** Whether an order that is still to be carried out makes such a change. */
export const isUnderWay = ({ orders }: Model, isSuch: (change: Change) => boolean) =>
  orders.some(({ completesAt, changes }) => completesAt !== undefined && changes.some(isSuch));

/** Lets everything happen that was due by now. */
export const catchUp = (model: Model, now: Date) => {
  const moment = now.toISOString();
  for (const order of model.orders) {
    if (!order.completesAt || order.completesAt > moment) continue;
    for (const change of order.changes) apply(model, change);
    delete order.completesAt;
    order.state = 'CLOSED.COMPLETED';
    const cart = model.carts.find(({ id }) => id === order.cartId);
    if (cart) cart.status = 'completed';
  }
  for (const person of model.people) {
    if (!person.activeFrom || person.activeFrom > moment) continue;
    delete person.activeFrom;
    person.status = 'active';
    person.contactType = 'Registered Contact';
  }
  for (const product of model.products) keepRunning(product, now);
};
