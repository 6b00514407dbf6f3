/*
 * Offers delivery at the cart's own price, or pickup for 0, to carts that have a delivery price.
 */
import { deliveryPriceOf, money } from '../../cartPrices';
import { characteristics, hasMedium, type StepRule } from '../stepRule';

export const delivery: StepRule = {
  // A price of 0 still needs the step; only undefined skips it.
  isNeeded: (cart) => deliveryPriceOf(cart) !== undefined,
  isDone: (cart) => cart.deliveryMethodId !== undefined && hasMedium(cart, 'postal_address'),
  options: (cart) => [
    {
      id: 'STANDARD',
      price: money(deliveryPriceOf(cart) ?? 0),
      characteristic: characteristics({ inStore: 'false', isCrossSellable: 'true' }),
    },
    { id: 'PICKUP', price: money(0), characteristic: characteristics({ inStore: 'true' }) },
  ],
};
