import type { PaymentMethodEnum } from 'tavro_library';
import { deliveryPriceOf, isPaidWithPoints, totalOf } from '../../cartPrices';
import { endsPlan } from '../../carts';
import type { Cart } from '../../records/carts';
import { characteristics, type StepRule } from '../stepRule';

const methodsFor = (cart: Cart): `${PaymentMethodEnum}`[] => {
  if (isPaidWithPoints(cart)) return ['LOYAL'];
  const isFromWallet = cart.owner && cart.type !== 'recharge';
  const isAtTheDoor = deliveryPriceOf(cart) !== undefined;
  return [
    'APPLEPAY',
    'CC',
    'DC',
    'VEKPAY',
    ...(isFromWallet ? ['WALLET' as const] : []),
    ...(isAtTheDoor ? ['DELIVERY' as const] : []),
  ];
};

/** Done with the order itself. */
export const payment: StepRule = {
  isNeeded: (cart, model) => totalOf(model, cart) > 0,
  isDone: () => false,
  options: (cart) => methodsFor(cart).map((id) => ({ id })),
  // Whoever ends a plan may get back what it has cost.
  characteristics: (cart) => (endsPlan(cart) ? characteristics({ canBeSupressed: 'true' }) : []),
};
