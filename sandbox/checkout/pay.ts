import { randomUUID } from 'node:crypto';
import type { PaymentMethodEnum } from 'tavro_library';
import { accountOfCart, adjustmentOf } from '../adjustments';
import { priceOfCart } from '../cartPrices';
import { findMember, pointsOf } from '../loyalty';
import { lineByNumber } from '../model';
import { isPaidFromWallet, takeFromWallet } from '../payments';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import type { Payment } from '../records/payments';
import { refuse } from '../refusal';
import type { World } from '../world';

export const refusePayment = (errorCode: string, errorMessage: string) =>
  refuse(400, { errorCode, errorMessage });

/** Opens the payment of a cart; one that was opened before, for another method, is over. */
export const openPayment = (model: Model, cart: Cart, voucherCode?: string): Payment => {
  const method = cart.payment?.paymentMethod?.['@type'];
  if (!method) return refusePayment('PMS-E005', 'No payment method was chosen');
  for (const earlier of model.payments)
    if (earlier.cartId === cart.id && earlier.status === 'open') earlier.status = 'failed';
  const payment: Payment = {
    id: `PAY-${randomUUID().slice(0, 8).toUpperCase()}`,
    cartId: cart.id,
    method: method as `${PaymentMethodEnum}`,
    voucherCode,
    amount: priceOfCart(model, cart),
    status: 'open',
  };
  model.payments.push(payment);
  return payment;
};

/** Who comes back to a cart has left the bank's page: that payment can't be approved any more. */
export const leaveTheBank = ({ model, atTheBank }: World, cart: Cart) => {
  if (cart.status !== 'paymentProcessing') return;
  for (const payment of model.payments)
    if (payment.cartId === cart.id && payment.status === 'open') {
      atTheBank.delete(payment.id);
      payment.status = 'failed';
    }
  cart.status = 'open';
};

export const findOpenPayment = (model: Model, cart: Cart) =>
  model.payments.find(({ cartId, status }) => cartId === cart.id && status === 'open') ??
  refusePayment('PMS-E006', 'No payment was opened for the cart');

/** Nobody pays for what an agent gives or takes, but the history tells of it. */
export const noteAdjustment = (model: Model, cart: Cart) =>
  model.payments.push({
    id: `PAY-${randomUUID().slice(0, 8).toUpperCase()}`,
    cartId: cart.id,
    accountId: accountOfCart(model, cart)?.id,
    method: 'NOTREQUIRED',
    amount: Math.abs(adjustmentOf(cart)),
    status: 'open',
  });

/** Takes the money, or refuses and leaves the payment open for another try. */
export const takeMoney = (model: Model, payment: Payment, now: Date, buyersNumber?: string) => {
  const { method, amount } = payment;
  const line = lineByNumber(model, buyersNumber ?? '');
  payment.accountId = line?.accountId;
  // Who brings the parcel is paid for it.
  if (method === 'DELIVERY') return;
  if (isPaidFromWallet(payment)) {
    if (!takeFromWallet(model, line?.accountId, amount, line))
      return refusePayment('PMS-E012', 'There is not enough in the wallet');
  }
  if (method === 'LOYAL') {
    const member = findMember(model, buyersNumber, now);
    if (!member || pointsOf(model, member) < amount)
      return refusePayment('PMS-E012', 'There are not enough points');
  }
  if (method === 'DOVI') {
    const voucher = model.vouchers.find(({ code }) => code === payment.voucherCode);
    if (!voucher || voucher.isUsed || voucher.value !== amount)
      return refusePayment('PMS-E012', 'The voucher does not cover it');
    voucher.isUsed = true;
  }
  payment.status = 'paid';
  payment.paidAt = now.toISOString();
};
