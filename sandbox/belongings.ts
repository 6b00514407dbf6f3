import { maySpendBalance } from './balances';
import { lineByNumber, linesOfAccount, personByNumber } from './model';
import { payBack } from './payments';
import { keepParts } from './plans';
import type { Model } from './records/model';
import type { Change, Order } from './records/orders';
import type { Account, Line } from './records/people';
import type { AccountProduct } from './records/plans';
import type { OwnershipTransfer } from './records/requests';

/** Ends an offer, and with it the order by which the line was about to leave. */
export const endOffer = (
  model: Model,
  transfer: OwnershipTransfer,
  state: OwnershipTransfer['state'],
) => {
  transfer.state = state;
  const order = model.orders.find(({ id }) => id === transfer.orderId);
  if (order)
    order.state = state === 'completed' ? 'CLOSED.COMPLETED' : 'CLOSED.ABORTED.ABORTED_BYCLIENT';
  if (state === 'open') return;
  // Nor can a line be bought any more that may be offered to somebody else.
  model.carts = model.carts.filter(
    ({ id, status }) => id !== transfer.activationCartId || status !== 'open',
  );
};

/** Also one that was accepted, until the line has changed hands. */
export const isOfferOpen = ({ state }: OwnershipTransfer) =>
  state === 'open' || state === 'new_activation';

/** Nothing more of it is carried out, the money comes back, and a line that was to come by it stays. */
export const abortOrder = (model: Model, order: Order, by: 'CLIENT' | 'SERVER', moment: string) => {
  delete order.completesAt;
  order.state = `CLOSED.ABORTED.ABORTED_BY${by}`;
  order.abortedAt = moment;
  payBack(model, order, moment);
  for (const transfer of model.transfers.filter(isOfferOpen))
    if (transfer.activationCartId === order.cartId) endOffer(model, transfer, 'canceled');
};

const endProducts = (
  { products }: Model,
  isSuch: (product: AccountProduct) => boolean,
  moment: string,
) => {
  for (const product of products)
    if (product.endsAt > moment && isSuch(product))
      Object.assign(product, { endsAt: moment, autoRenew: false, waitsForStart: false });
};

const isOwn =
  ({ id }: Line) =>
  ({ lineId, cameWith }: AccountProduct) =>
    lineId === id || cameWith === id;

const isAbout = (line: Line) => (change: Change) =>
  change.kind === 'product'
    ? isOwn(line)(change.product)
    : 'lineId' in change && change.lineId === line.id;

type Fate = (model: Model, line: Line, moment: string) => void;

const endPlans: Fate = (model, line, moment) => endProducts(model, isOwn(line), moment);

const takePlansAlong: Fate = ({ products }, line) => {
  for (const product of products.filter(isOwn(line))) {
    product.accountId = line.accountId;
    delete product.cameWith;
  }
};

const callOffOrders: Fate = (model, line, moment) => {
  for (const order of model.orders)
    if (order.completesAt && !order.hasBegun && order.changes.some(isAbout(line)))
      abortOrder(model, order, 'SERVER', moment);
};

const endOffers: Fate = (model, { id }) => {
  for (const transfer of model.transfers.filter(isOfferOpen))
    if (transfer.lineId === id) endOffer(model, transfer, 'canceled');
};

/** Nobody signs in with it any more, but its last owner can have it back. */
const endNumber: Fate = (model, { msisdn, accountId }) => {
  const person = personByNumber(model, msisdn);
  if (!person) return;
  person.status = 'deleted';
  model.terminatedNumbers.push({ msisdn, accountId, idNumber: person.identity.id });
};

const stay: Fate = () => {};

/**
 * What becomes of what belongs to a line, by the way that it leaves its account. It moves to another
 * one, to a new one, and to the one that it is registered in.
 */
const FATES = {
  removed: { plans: endPlans, orders: callOffOrders, offers: endOffers, number: endNumber },
  givenAway: { plans: endPlans, orders: callOffOrders, offers: endOffers, number: stay },
  moved: { plans: takePlansAlong, orders: stay, offers: stay, number: stay },
} satisfies Record<string, Record<string, Fate>>;

export const isAdmin = (model: Model, { msisdn }: Line) =>
  personByNumber(model, msisdn)?.group === '/admin';

export const hasAdmin = (model: Model, accountId: string) =>
  linesOfAccount(model, accountId).some((line) => isAdmin(model, line));

/** Who looks after an account can spend its balance, whatever they could before. */
export const makeAdmin = (model: Model, { msisdn }: Pick<Line, 'msisdn'>) => {
  const [person, line] = [personByNumber(model, msisdn), lineByNumber(model, msisdn)];
  if (person) person.group = '/admin';
  if (line && !maySpendBalance(line)) line.balances = [...line.balances, 'wallet'];
};

const isRegistered = (model: Model, { msisdn }: Line) =>
  personByNumber(model, msisdn)?.status !== 'created';

type Leaving = {
  moment: string;
  /** By the number: who is to look after those that stay, if that is still one of them. */
  successor?: string;
  /** Where a line that moves goes to. */
  account?: Account;
};

/**
 * The balance, the cards and the shared plans stay with the account, and the line's parts of those are
 * free. Somebody of those who stay looks after it; without any line nobody pays for its plans.
 */
export const leaveAccount = (
  model: Model,
  line: Line,
  way: keyof typeof FATES,
  { moment, successor, account }: Leaving,
) => {
  const { accountId } = line;
  const isFirst = account && !hasAdmin(model, account.id);
  keepParts(model, accountId);
  if (account) {
    keepParts(model, account.id);
    line.accountId = account.id;
  } else model.lines = model.lines.filter((other) => other !== line);
  for (const decide of Object.values<Fate>(FATES[way])) decide(model, line, moment);

  const others = linesOfAccount(model, accountId);
  if (others.length === 0) endProducts(model, (product) => product.accountId === accountId, moment);
  const next =
    others.find(({ msisdn }) => msisdn === successor) ??
    (hasAdmin(model, accountId) ? undefined : others.find((other) => isRegistered(model, other)));
  if (next) makeAdmin(model, next);

  const person = account && personByNumber(model, line.msisdn);
  if (!person) return;
  person.customerId = account.customerId;
  if (isFirst) makeAdmin(model, line);
  else person.group = '/users';
};
