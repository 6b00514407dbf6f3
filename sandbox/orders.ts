import { randomUUID } from 'node:crypto';
import { abortOrder, endOffer, leaveAccount } from './belongings';
import { arrivalOf, hasLeft, isThere } from './deliveries';
import { cartById, isToBeSignedInWith, personByNumber, personBySsoId } from './model';
import { addToWallet } from './payments';
import { keepParts, resizeProduct } from './plans';
import type { Model } from './records/model';
import type { Change, Order } from './records/orders';
import type { Line } from './records/people';
import { keepRunning } from './renewals';
import { handOverCode } from './soldCodes';

const SECONDS_TO_CARRY_OUT = 5;
const CANCELLABLE = 'OPEN.PROCESSING.RUNNING';
/** A new line waits for its owner. */
const TO_BE_REGISTERED = 'OPEN.PROCESSING.PoNR';

/** Those that nobody waits for. */
const isAtOnce = (changes: Change[]) =>
  changes.some(({ kind }) => kind === 'recharge' || kind === 'alias' || kind === 'code');

const secondsFor = (changes: Change[]) => (isAtOnce(changes) ? 0 : SECONDS_TO_CARRY_OUT);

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
  if (change.kind === 'product') {
    const { product } = change;
    // The line that it was ordered for may have moved meanwhile.
    const { accountId } = model.lines.find(({ id }) => id === product.lineId) ?? product;
    model.products.push({ ...product, accountId });
    return;
  }
  if (change.kind === 'line') {
    const { msisdn } = change.line;
    const former = personByNumber(model, msisdn);
    if (former && former.identity.id !== change.person.identity.id)
      forgetOwner(model, msisdn, ({ changes }) => !changes.includes(change));
    keepParts(model, change.line.accountId);
    model.lines.push(change.line);
    model.terminatedNumbers = model.terminatedNumbers.filter((other) => other.msisdn !== msisdn);
    // Whoever had the number before can't sign in with it any more.
    model.people = [...model.people.filter((other) => other.msisdn !== msisdn), change.person];
    return;
  }
  if (change.kind === 'removal' || change.kind === 'handover') {
    const line = model.lines.find(({ id }) => id === change.lineId);
    if (!line) return;
    if (change.kind === 'removal') return leaveAccount(model, line, 'removed', { moment });
    const transfer = model.transfers.find(({ id }) => id === change.transferId);
    if (transfer) endOffer(model, transfer, 'completed');
    const { newAdminSsoId = '' } = cartById(model, transfer?.cartId) ?? {};
    const successor = personBySsoId(model, newAdminSsoId)?.msisdn;
    return leaveAccount(model, line, 'givenAway', { moment, successor });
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

const resizedPlans = ({ changes }: Pick<Order, 'changes'>) =>
  changes.flatMap((change) => (change.kind === 'steps' ? change.productId : []));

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
  const { nextOrderEnd } = model;
  const resized = resizedPlans(order);
  // A plan becomes what was confirmed last, and nothing that still waited for its next cycle.
  for (const earlier of model.orders)
    if (earlier.completesAt && resizedPlans(earlier).some((id) => resized.includes(id)))
      abortOrder(model, earlier, 'CLIENT', now.toISOString());
  const id = `ORD-${randomUUID().slice(0, 8).toUpperCase()}`;
  const soon = new Date(now.getTime() + secondsFor(changes) * 1000).toISOString();
  // Nobody waits for a parcel to hear that it doesn't come.
  const dueAt = (nextOrderEnd?.end !== 'refused' && scheduledFor) || soon;
  model.orders.push({
    id,
    accountId,
    state: isDelivered ? CANCELLABLE : scheduledFor ? 'OPEN.SCHEDULED' : 'OPEN.PROCESSING',
    createdAt: now.toISOString(),
    completesAt: isOpenEnded ? undefined : dueAt,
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
    ...nextOrderEnd,
  });
  delete model.nextOrderEnd;
  return id;
};

/** What an order has still to do; all that needn't wait for its parcel comes before it. */
const changesLeft = ({ hasBegun, changes }: Order) =>
  hasBegun ? changes.filter(({ isByPost }) => isByPost) : changes;

/** Whether an order that is still to be carried out makes such a change. */
export const isUnderWay = ({ orders }: Model, isSuch: (change: Change) => boolean) =>
  orders.some((order) => order.completesAt !== undefined && changesLeft(order).some(isSuch));

/** A line that gets another SIM, or ends, takes no second one meanwhile. */
export const isSimUnderWay = (model: Model, { id }: Line) =>
  isUnderWay(
    model,
    (change) => (change.kind === 'sim' || change.kind === 'removal') && change.lineId === id,
  );

/** Only what hasn't left yet can be called off. */
export const cancelOrder = (model: Model, order: Order, now: Date) => {
  if (order.state !== CANCELLABLE) return false;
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

/** From then on it can't be called off: a code that was read can't be given back. */
const beginOrder = (model: Model, order: Order, now: Date) => {
  const { isDelivered, completesAt, hasBegun, end = 'done', createdAt, changes } = order;
  if (!isDelivered || !completesAt || hasBegun || end !== 'done') return;
  const soon = changes.filter(({ isByPost }) => !isByPost);
  const isDue = now.getTime() - Date.parse(createdAt) >= secondsFor(soon) * 1000;
  if (soon.length === 0 || !isDue) return;
  order.hasBegun = true;
  for (const change of soon) apply(model, change, now.toISOString());
  order.state = soon.some(({ kind }) => kind === 'line') ? TO_BE_REGISTERED : 'OPEN.PROCESSING';
};

const carryOutOrder = (model: Model, order: Order, moment: string) => {
  for (const change of changesLeft(order)) apply(model, change, moment);
  order.state = order.parties.some(isToBeSignedInWith) ? TO_BE_REGISTERED : 'CLOSED.COMPLETED';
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
  // What is paid at the door, or moved by an agent, counts once it is there.
  for (const payment of model.payments.filter(({ status }) => status === 'open')) {
    const order = model.orders.find(({ cartId }) => cartId === payment.cartId);
    if (order && isThere(order, now))
      Object.assign(payment, { status: 'paid', paidAt: arrivalOf(order) });
  }
  for (const person of model.people) {
    if (!person.activeFrom || person.activeFrom > moment) continue;
    delete person.activeFrom;
    person.status = 'active';
    person.contactType = 'Registered Contact';
  }
  for (const transfer of model.transfers) {
    if (transfer.expiresAt > moment) continue;
    // Who was offered the line still finds that it is too late.
    if (transfer.state === 'open') endOffer(model, transfer, 'open');
    // Whoever has accepted a line and bought nothing for it keeps it from its owner no longer.
    const isUnused = cartById(model, transfer.activationCartId)?.status === 'open';
    if (transfer.state === 'new_activation' && isUnused) endOffer(model, transfer, 'canceled');
  }
  for (const product of model.products) keepRunning(model, product, now);
};
