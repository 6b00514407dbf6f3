import { randomUUID } from 'node:crypto';
import { hasLeft } from './deliveries';
import { cartById, personByNumber, personBySsoId } from './model';
import { addToWallet, payBack } from './payments';
import { resizeProduct } from './plans';
import type { Model } from './records/model';
import type { Change, Order } from './records/orders';
import type { Line } from './records/people';
import type { OwnershipTransfer } from './records/requests';
import { keepRunning } from './renewals';
import { handOverCode } from './soldCodes';

const SECONDS_TO_CARRY_OUT = 5;
const CANCELLABLE = 'OPEN.PROCESSING.RUNNING';

/** Those that nobody waits for. */
const isAtOnce = (changes: Change[]) =>
  changes.some(({ kind }) => kind === 'recharge' || kind === 'alias' || kind === 'code');

const secondsFor = (changes: Change[]) => (isAtOnce(changes) ? 0 : SECONDS_TO_CARRY_OUT);

/** A SIM card comes by post, with all that belongs to its line. */
const waitsForParcel = (change: Change) =>
  change.kind === 'line' ||
  change.kind === 'sim' ||
  (change.kind === 'product' && change.product.cameWith !== undefined);

/** Closes the order by which a line was about to leave. */
export const endOffer = (
  { orders }: Model,
  { orderId }: OwnershipTransfer,
  state = 'CLOSED.ABORTED.ABORTED_BYCLIENT',
) => {
  const order = orders.find(({ id }) => id === orderId);
  if (order) order.state = state;
};

/** Whoever gets a number begins anew with it, and reads nothing of who had it before. */
const forgetOwner = (model: Model, msisdn: string, isOld: (order: Order) => boolean) => {
  const isOthers = (record: { msisdn?: string }) => record.msisdn !== msisdn;
  model.messages = model.messages.filter(isOthers);
  model.loyaltyAccounts = model.loyaltyAccounts.filter(isOthers);
  model.referrals = model.referrals.filter(isOthers);
  for (const device of model.devices) if (!isOthers(device)) delete device.msisdn;
  for (const order of model.orders.filter(isOld))
    order.parties = order.parties.filter(({ reference }) => reference !== msisdn);
};

const apply = (model: Model, change: Change, moment: string) => {
  if (change.kind === 'code') return handOverCode(model, change, moment);
  if (change.kind === 'product') return void model.products.push(change.product);
  if (change.kind === 'line') {
    const { msisdn } = change.line;
    const former = personByNumber(model, msisdn);
    if (former && former.identity.id !== change.person.identity.id)
      forgetOwner(model, msisdn, ({ changes }) => !changes.includes(change));
    model.lines.push(change.line);
    model.terminatedNumbers = model.terminatedNumbers.filter((other) => other.msisdn !== msisdn);
    // Whoever had the number before can't sign in with it any more.
    model.people = [...model.people.filter((other) => other.msisdn !== msisdn), change.person];
    return;
  }
  if (change.kind === 'removal') {
    const line = model.lines.find(({ id }) => id === change.lineId);
    const person = line && personByNumber(model, line.msisdn);
    model.lines = model.lines.filter((other) => other !== line);
    if (!person) return;
    person.status = 'deleted';
    const { msisdn, accountId } = line;
    model.terminatedNumbers.push({ msisdn, accountId, idNumber: person.identity.id });
    return;
  }
  if (change.kind === 'handover') {
    const transfer = model.transfers.find(({ id }) => id === change.transferId);
    if (!transfer) return;
    transfer.state = 'completed';
    model.lines = model.lines.filter(({ id }) => id !== transfer.lineId);
    const successor = personBySsoId(model, cartById(model, transfer.cartId)?.newAdminSsoId ?? '');
    if (successor) successor.group = '/admin';
    endOffer(model, transfer, 'CLOSED.COMPLETED');
    return;
  }
  if (change.kind === 'recharge') return addToWallet(model, change.accountId, change.amount);
  if (change.kind === 'service') {
    const line = model.lines.find(({ id }) => id === change.lineId);
    const others = (line?.services ?? []).filter(({ id }) => id !== change.service.id);
    if (line) line.services = change.isOn ? [...others, change.service] : others;
    return;
  }
  if (change.kind === 'balance' || change.kind === 'sim' || change.kind === 'alias') {
    const line = model.lines.find(({ id }) => id === change.lineId);
    if (!line) return;
    if (change.kind === 'alias') {
      line.alias = change.alias;
      return;
    }
    if (change.kind === 'sim') {
      delete line.activationCode;
      Object.assign(line, change.sim);
      return;
    }
    const others = line.balances.filter((balance) => balance !== change.balance);
    line.balances = change.isOn ? [...others, change.balance] : others;
    return;
  }
  if (change.kind === 'end') {
    model.products = model.products.filter(({ id }) => id !== change.productId);
    return;
  }
  const product = model.products.find(({ id }) => id === change.productId);
  if (!product) return;
  if (change.kind === 'renewal') product.autoRenew = change.isOn;
  if (change.kind === 'steps') resizeProduct(product, change.steps);
  if (change.kind === 'reserved') product.reserved = { ...product.reserved, ...change.reserved };
};

/** Changes take a moment, as they do at the operator; until then their order is open. */
export const placeOrder = (
  model: Model,
  now: Date,
  order: Pick<Order, 'accountId' | 'items' | 'changes' | 'cartId'> & {
    type: string;
    /** The lines that it is about. */
    msisdns: string[];
    /** They come with it, and each is still to be signed in with. */
    areNew?: boolean;
    /** When the change has to wait for the next cycle of a plan. */
    scheduledFor?: string;
    /** Until somebody ends it. */
    isOpenEnded?: boolean;
    isDelivered?: boolean;
    attributes?: Record<string, string>;
  },
) => {
  const {
    accountId,
    items,
    changes,
    cartId,
    type,
    msisdns,
    areNew,
    scheduledFor,
    isOpenEnded,
    isDelivered,
  } = order;
  const id = `ORD-${randomUUID().slice(0, 8).toUpperCase()}`;
  const soon = new Date(now.getTime() + secondsFor(changes) * 1000).toISOString();
  model.orders.push({
    id,
    accountId,
    state: isDelivered ? CANCELLABLE : scheduledFor ? 'OPEN.SCHEDULED' : 'OPEN.PROCESSING',
    createdAt: now.toISOString(),
    completesAt: isOpenEnded ? undefined : (scheduledFor ?? soon),
    isDelivered,
    attributes: { orderType: type, ...order.attributes },
    parties: [
      { type: 'Account', reference: accountId },
      ...msisdns.map((reference) => ({
        type: 'Subscriber',
        reference,
        ...(areNew && { details: { isLoggedIn: 'false' } }),
      })),
      { type: 'Channel', name: 'DIGAPP' },
    ],
    items,
    changes,
    cartId,
    ...model.nextOrderEnd,
  });
  delete model.nextOrderEnd;
  return id;
};

/** Whether an order that is still to be carried out makes such a change. */
export const isUnderWay = ({ orders }: Model, isSuch: (change: Change) => boolean) =>
  orders.some(({ completesAt, changes }) => completesAt !== undefined && changes.some(isSuch));

/** A line that gets another SIM, or ends, takes no second one meanwhile. */
export const isSimUnderWay = (model: Model, { id }: Line) =>
  isUnderWay(
    model,
    (change) => (change.kind === 'sim' || change.kind === 'removal') && change.lineId === id,
  );

const abortOrder = (model: Model, order: Order, by: 'CLIENT' | 'SERVER', moment: string) => {
  order.state = `CLOSED.ABORTED.ABORTED_BY${by}`;
  order.abortedAt = moment;
  payBack(model, order.cartId, moment);
};

/** Only what hasn't left yet can be called off. */
export const cancelOrder = (model: Model, order: Order, now: Date) => {
  if (order.state !== CANCELLABLE) return false;
  delete order.completesAt;
  abortOrder(model, order, 'CLIENT', now.toISOString());
  return true;
};

const refuseOrder = (model: Model, order: Order, moment: string) => {
  abortOrder(model, order, 'SERVER', moment);
  if (order.attributes.authenticationStatus)
    Object.assign(order.attributes, {
      authenticationStatus: 'ERROR',
      ...(order.identityError && { authenticationErrorCode: order.identityError }),
    });
};

/** A size that still waits for the next cycle gives way to one that was chosen after it. */
const forgetEarlierSizes = ({ orders }: Model, order: Order) => {
  const earlier = orders.slice(0, orders.indexOf(order)).filter(({ completesAt }) => completesAt);
  const waiting = earlier.flatMap(({ changes }) => changes);
  for (const newer of order.changes)
    for (const change of waiting)
      if (newer.kind === 'steps' && change.kind === 'steps' && change.productId === newer.productId)
        for (const allowanceId of Object.keys(newer.steps)) delete change.steps[allowanceId];
};

/** From then on it can't be called off: a code that was read can't be given back. */
const beginOrder = (model: Model, order: Order, now: Date) => {
  const { isDelivered, completesAt, hasBegun, end = 'done', createdAt, changes } = order;
  if (!isDelivered || !completesAt || hasBegun || end !== 'done') return;
  const soon = changes.filter((change) => !waitsForParcel(change));
  const isDue = now.getTime() - Date.parse(createdAt) >= secondsFor(soon) * 1000;
  if (soon.length === 0 || !isDue) return;
  order.hasBegun = true;
  order.state = 'OPEN.PROCESSING';
  for (const change of soon) apply(model, change, now.toISOString());
};

const carryOutOrder = (model: Model, order: Order, moment: string) => {
  forgetEarlierSizes(model, order);
  const { changes, hasBegun } = order;
  for (const change of hasBegun ? changes.filter(waitsForParcel) : changes)
    apply(model, change, moment);
  // A new line waits for its owner to register it.
  const isNewLine = order.changes.some(({ kind }) => kind === 'line');
  order.state = isNewLine ? 'OPEN.PROCESSING.PoNR' : 'CLOSED.COMPLETED';
};

/** Buyers are checked within moments, however long a parcel of the same order takes. */
const checkBuyer = ({ createdAt, end, attributes }: Order, now: Date) => {
  const isDue = now.getTime() - Date.parse(createdAt) >= SECONDS_TO_CARRY_OUT * 1000;
  if (isDue && (!end || end === 'done') && attributes.authenticationStatus === 'PENDING')
    attributes.authenticationStatus = 'SUCCESS';
};

/** Lets everything happen that was due by now. */
export const catchUp = (model: Model, now: Date) => {
  const moment = now.toISOString();
  for (const order of model.orders) {
    if (order.state === CANCELLABLE && hasLeft(order, now)) order.state = 'OPEN.PROCESSING';
    checkBuyer(order, now);
    beginOrder(model, order, now);
    if (!order.completesAt || order.completesAt > moment || order.end === 'stuck') continue;
    delete order.completesAt;
    const isRefused = order.end === 'refused';
    if (isRefused) refuseOrder(model, order, moment);
    else carryOutOrder(model, order, moment);
    const cart = cartById(model, order.cartId);
    // The purchase itself went well where only the identity is refused.
    if (cart) cart.status = isRefused && !order.identityError ? 'failed' : 'completed';
  }
  for (const person of model.people) {
    if (!person.activeFrom || person.activeFrom > moment) continue;
    delete person.activeFrom;
    person.status = 'active';
    person.contactType = 'Registered Contact';
  }
  for (const transfer of model.transfers) {
    if (transfer.expiresAt > moment) continue;
    if (transfer.state === 'open') endOffer(model, transfer);
    // Whoever has accepted a line and bought nothing for it keeps it from its owner no longer.
    if (transfer.state !== 'new_activation') continue;
    if (cartById(model, transfer.activationCartId)?.status !== 'open') continue;
    transfer.state = 'canceled';
    endOffer(model, transfer);
    model.carts = model.carts.filter(({ id }) => id !== transfer.activationCartId);
  }
  for (const product of model.products) keepRunning(model, product, now);
};
