import { cartById, lineByNumber, linesOfAccount, personBySsoId } from './model';
import { isPaidFromWallet, refundIdOf } from './payments';
import type { Model } from './records/model';
import type { Payment } from './records/payments';
import type { Account, Person } from './records/people';

/** Money as one side sees it: a recharge for a friend goes out here, and comes in there. */
export type Movement = Payment & {
  paidAt: string;
  /** The number that has paid, or got it. */
  msisdn?: string;
  direction: 'IN' | 'OUT';
  /** In totals. Of a recharge, what has arrived: its tax doesn't. */
  counted: number;
  /** On an invoice. What a balance, a recharge card or points have covered was charged before, or never. */
  charged: number;
  /** What the wallet of the account has gained. */
  gained: number;
};

const CHARGED: Payment['method'][] = [
  'CC',
  'DC',
  'MADA',
  'VEKPAY',
  'APPLEPAY',
  'DELIVERY',
  'EXTERNAL',
];

/** What an order has put into a wallet, or an agent has taken from it. */
const arrivalOf = ({ orders }: Model, cartId: string) =>
  orders
    .find((order) => order.cartId === cartId && order.state === 'CLOSED.COMPLETED')
    ?.changes.find((change) => change.kind === 'recharge');

const sidesOf = (model: Model, payment: Payment): Movement[] => {
  const { id, cartId, accountId, method, amount, status, paidAt = '', refundedAt = '' } = payment;
  if (status !== 'paid' && status !== 'refunded') return [];
  const cart = cartById(model, cartId);
  const arrival = arrivalOf(model, cartId);
  const own = arrival?.accountId === accountId ? arrival?.amount : undefined;
  const taken = isPaidFromWallet(payment) ? amount : 0;
  const paid: Movement = {
    ...payment,
    paidAt,
    msisdn: personBySsoId(model, cart?.owner?.id ?? '')?.msisdn,
    direction: own && own > 0 ? 'IN' : 'OUT',
    counted: Math.abs(own ?? amount),
    charged: CHARGED.includes(method) ? amount : 0,
    gained: (own ?? 0) - taken,
  };
  if (status === 'refunded')
    return [
      paid,
      {
        ...paid,
        id: refundIdOf(id),
        amount: -amount,
        paidAt: refundedAt,
        direction: 'IN',
        charged: -paid.charged,
        gained: taken,
      },
    ];
  if (!arrival || own !== undefined) return [paid];
  const received: Movement = {
    id,
    cartId,
    accountId: arrival.accountId,
    method: 'NOTREQUIRED',
    amount: arrival.amount,
    status,
    paidAt,
    msisdn: cart?.target?.[0]?.id,
    direction: 'IN',
    counted: arrival.amount,
    charged: 0,
    gained: arrival.amount,
  };
  return [paid, received];
};

/** All money that has moved; what is still to be paid, at the door or at the bank, hasn't. */
export const movementsOf = (model: Model) =>
  model.payments.flatMap((payment) => sidesOf(model, payment));

export const movementsOfLine = (model: Model, msisdn: string) =>
  movementsOf(model).filter((movement) => movement.msisdn === msisdn);

/** Everybody reads their own; an admin also what else has moved in the account. */
export const movementsFor = (model: Model, { msisdn, group }: Person) => {
  const accountId = group === '/admin' ? lineByNumber(model, msisdn)?.accountId : undefined;
  return movementsOf(model).filter(
    (movement) =>
      movement.msisdn === msisdn || (accountId !== undefined && movement.accountId === accountId),
  );
};

/** What was in the wallet just after a moment, reckoned back from what is in it now. */
export const walletAfter = (model: Model, { id, wallet }: Account, moment: string) => {
  const gained = movementsOf(model)
    .filter(({ accountId, paidAt }) => accountId === id && paidAt > moment)
    .reduce((sum, movement) => sum + movement.gained, 0);
  const lineIds = linesOfAccount(model, id).map((line) => line.id);
  const used = model.usage
    .filter(({ at, lineId }) => at > moment && lineIds.includes(lineId))
    .reduce((sum, { cost = 0 }) => sum + cost, 0);
  return Math.round((wallet.amount - gained + used) * 100) / 100;
};
