import { PaymentMethodEnum } from '../values/payments';

const REFUND_KEYS: Partial<Record<string, string>> = {
  [PaymentMethodEnum.CreditCard]: 'order.refund.card',
  [PaymentMethodEnum.DebitCard]: 'order.refund.card',
  [PaymentMethodEnum.Mada]: 'order.refund.card',
  [PaymentMethodEnum.ApplePay]: 'order.refund.applePay',
  [PaymentMethodEnum.Vek]: 'order.refund.vekPay',
  [PaymentMethodEnum.Wallet]: 'order.refund.balance',
  [PaymentMethodEnum.Balance]: 'order.refund.balance',
  [PaymentMethodEnum.Loyalty]: 'order.refund.points',
  [PaymentMethodEnum.PayOnDelivery]: 'order.refund.nothing',
};

/** The key of where the money of an order goes back to when nothing comes of it. */
export const getRefundKey = (paymentMethod = '') =>
  REFUND_KEYS[paymentMethod] ?? 'order.refund.other';
