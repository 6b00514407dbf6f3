/*
 * Tells whether a cart costs anything and which ways of paying it has, going by its price, its
 * owner's line and its delivery.
 */
import type { PaymentMethodEnum } from 'tavro_library';
import { maySpendBalance } from '../../balances';
import { deliveryPriceOf, isPaidWithPoints, totalOf } from '../../cartPrices';
import { endsPlan } from '../../carts';
import { lineByNumber, personBySsoId } from '../../model';
import type { Cart } from '../../records/carts';
import type { Model } from '../../records/model';
import { characteristics, type StepRule } from '../stepRule';

const methodsFor = (cart: Cart, model: Model): `${PaymentMethodEnum}`[] => {
  // Points rule out all other ways: such a cart gets LOYAL alone.
  if (isPaidWithPoints(cart)) return ['LOYAL'];
  const line = lineByNumber(model, personBySsoId(model, cart.owner?.id ?? '')?.msisdn ?? '');
  // A recharge isn't paid from the wallet, even on a line that may spend its balance.
  const isFromWallet = line && maySpendBalance(line) && cart.type !== 'recharge';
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
  // As this never turns true, findOpenStep passes over payment unless its id is asked for.
  isDone: () => false,
  options: (cart, model) => methodsFor(cart, model).map((id) => ({ id })),
  // Whoever ends a plan may get back what it has cost.
  characteristics: (cart) => (endsPlan(cart) ? characteristics({ canBeSupressed: 'true' }) : []),
};
