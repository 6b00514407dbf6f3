import { adjustmentOf } from './adjustments';
import { totalOf } from './cartPrices';
import { maySpendBalance } from './balances';
import { cartById, linesOfAccount } from './model';
import type { Model } from './records/model';
import type { Order } from './records/orders';
import type { Payment } from './records/payments';
import type { Account, Line } from './records/people';

export const isPaidFromWallet = ({ method }: Payment) =>
  method === 'WALLET' || method === 'BALANCE';

export const addToWallet = ({ accounts }: Model, accountId: string | undefined, amount: number) => {
  const wallet = accounts.find(({ id }) => id === accountId)?.wallet;
  if (wallet) wallet.amount = Math.round((wallet.amount + amount) * 100) / 100;
};

/** Nothing is taken where there isn't enough, or for a line that may not spend it. */
export const takeFromWallet = (
  model: Model,
  accountId: string | undefined,
  amount: number,
  line?: Line,
) => {
  const wallet = model.accounts.find(({ id }) => id === accountId)?.wallet;
  if (!wallet || wallet.amount < amount || (line && !maySpendBalance(line))) return false;
  addToWallet(model, accountId, -amount);
  return true;
};

export const refundIdOf = (paymentId: string) => paymentId.replace('PAY', 'REF');

/** The money goes back to the account that has paid, the way it came; at the door nobody has paid yet. */
export const payBack = (model: Model, { cartId, accountId }: Order, moment: string) => {
  for (const payment of model.payments) {
    if (payment.cartId !== cartId || payment.status !== 'paid') continue;
    payment.status = payment.method === 'DELIVERY' ? 'failed' : 'refunded';
    payment.refundedAt = moment;
    const voucher = model.vouchers.find(({ code }) => code === payment.voucherCode);
    if (voucher) voucher.isUsed = false;
    if (isPaidFromWallet(payment)) addToWallet(model, accountId, payment.amount);
  }
};

export const directionOf = (model: Model, payment: Payment) => {
  const cart = cartById(model, payment.cartId);
  const isIn = cart?.type === 'recharge' || (cart && adjustmentOf(cart) > 0) || payment.amount < 0;
  return isIn ? 'IN' : 'OUT';
};

/** What a payment counts as, whichever way it went; of a recharge, what has arrived. */
export const countedOf = (model: Model, { cartId, amount }: Payment) => {
  const cart = cartById(model, cartId);
  return cart?.type === 'recharge' ? totalOf(model, cart) : Math.abs(amount);
};

/** What a payment did to the wallet of the account that made it. */
const movementOf = (model: Model, payment: Payment, numbers: string[]) => {
  const cart = cartById(model, payment.cartId);
  if (cart?.type === 'adjust_wallet') return adjustmentOf(cart);
  const isForAccount = cart?.target?.some(({ id }) => numbers.includes(id));
  const isRecharge = directionOf(model, payment) === 'IN' && isForAccount;
  // The tax of a recharge doesn't arrive.
  const added = cart && isRecharge ? totalOf(model, cart) : 0;
  return added - (isPaidFromWallet(payment) ? payment.amount : 0);
};

const withRefund = (payment: Payment): Payment[] => {
  const { id, amount, status, refundedAt } = payment;
  return status === 'refunded'
    ? [payment, { ...payment, id: refundIdOf(id), amount: -amount, paidAt: refundedAt }]
    : [payment];
};

/** What they have paid, and what came back of it. */
export const paymentsOfLines = (model: Model, numbers: string[]) => {
  const owners = model.people
    .filter(({ msisdn }) => numbers.includes(msisdn))
    .map(({ ssoId }) => ssoId);
  return model.payments
    .filter(({ status }) => status === 'paid' || status === 'refunded')
    .filter(({ cartId }) => owners.includes(cartById(model, cartId)?.owner?.id ?? ''))
    .flatMap(withRefund);
};

/** What was in the wallet just after a moment, reckoned back from what is in it now. */
export const walletAfter = (model: Model, account: Account, moment: string) => {
  const lines = linesOfAccount(model, account.id);
  const numbers = lines.map(({ msisdn }) => msisdn);
  const paid = paymentsOfLines(model, numbers)
    .filter(({ paidAt = '' }) => paidAt > moment)
    .reduce((sum, payment) => sum + movementOf(model, payment, numbers), 0);
  const used = model.usage
    .filter(({ at, lineId }) => at > moment && lines.some(({ id }) => id === lineId))
    .reduce((sum, { cost = 0 }) => sum + cost, 0);
  return Math.round((account.wallet.amount - paid + used) * 100) / 100;
};
