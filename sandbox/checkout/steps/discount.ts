/*
 * Gives a care_compensation cart one discount to choose, and is done once any item is a discount.
 */
import { isDiscount } from '../../carts';
import { CARE_DISCOUNT } from '../../seed/shop/care';
import { characteristics, type StepRule } from '../stepRule';

/** Agents say how much a compensation still costs the customer. */
export const discountSelection: StepRule = {
  isNeeded: ({ type }) => type === 'care_compensation',
  isDone: ({ cartItem }) => cartItem.some(isDiscount),
  // The option points at the first item that isn't a discount, or at '' without one.
  options: ({ cartItem }) => [
    {
      id: CARE_DISCOUNT,
      characteristic: characteristics({
        productId: CARE_DISCOUNT,
        cartItemRelationshipId: cartItem.find((item) => !isDiscount(item))?.id ?? '',
      }),
    },
  ],
};
