import { adjustmentOf } from './adjustments';
import { totalOf } from './cartPrices';
import { cartById, linesOfAccount } from './model';
import type { Model } from './records/model';
import type { Payment } from './records/payments';
import type { Account } from './records/people';

export const directionOf = (model: Model, payment: Payment) => {
  const cart = cartById(model, payment.cartId);
  return cart?.type === 'recharge' || (cart && adjustmentOf(cart) > 0) ? 'IN' : 'OUT';
};

/** What a payment did to the wallet of the account that made it. */
const movementOf = (model: Model, payment: Payment, numbers: string[]) => {
  const cart = cartById(model, payment.cartId);
  if (cart?.type === 'adjust_wallet') return adjustmentOf(cart);
  const isForAccount = cart?.target?.some(({ id }) => numbers.includes(id));
  const isRecharge = directionOf(model, payment) === 'IN' && isForAccount;
  // The tax of a recharge doesn't arrive.
  const added = cart && isRecharge ? totalOf(model, cart) : 0;
  const isPaidFromWallet = payment.method === 'WALLET' || payment.method === 'BALANCE';
  return added - (isPaidFromWallet ? payment.amount : 0);
};

export const paymentsOfLines = (model: Model, numbers: string[]) => {
  const owners = model.people
    .filter(({ msisdn }) => numbers.includes(msisdn))
    .map(({ ssoId }) => ssoId);
  return model.payments.filter(
    (payment) =>
      payment.status === 'paid' &&
      owners.includes(cartById(model, payment.cartId)?.owner?.id ?? ''),
  );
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
