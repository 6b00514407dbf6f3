import { maySpendBalance } from './balances';
import type { Model } from './records/model';
import type { Order } from './records/orders';
import type { Payment } from './records/payments';
import type { Line } from './records/people';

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

/** By which a cart was or will be paid; before it, others may have failed. */
export const paymentOf = ({ payments }: Model, cartId: string) =>
  payments.findLast((payment) => payment.cartId === cartId);

export const refundIdOf = (paymentId: string) => paymentId.replace('PAY', 'REF');

/** The money goes back to the account that has paid, the way it came; at the door nobody has paid yet. */
export const payBack = (model: Model, { cartId, accountId }: Order, moment: string) => {
  for (const payment of model.payments) {
    if (payment.cartId !== cartId) continue;
    if (payment.status === 'open') payment.status = 'failed';
    if (payment.status !== 'paid') continue;
    payment.status = 'refunded';
    payment.refundedAt = moment;
    const voucher = model.vouchers.find(({ code }) => code === payment.voucherCode);
    if (voucher) voucher.isUsed = false;
    if (isPaidFromWallet(payment)) addToWallet(model, accountId, payment.amount);
  }
};
