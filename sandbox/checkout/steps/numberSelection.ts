/*
 * Has a number picked for each new line, with one option per line whose id ties the number to it.
 */
import { isSold } from '../../numbers';
import { NUMBERS } from '../../seed/shop/categories';
import { newLinesOf, numberOf } from '../basketContents';
import { characteristics, type StepRule } from '../stepRule';

export const numberSelection: StepRule = {
  isNeeded: (cart) => newLinesOf(cart).length > 0,
  // Who takes long may lose a number to somebody else.
  isDone: (cart, model) =>
    newLinesOf(cart).every((line) => {
      // One line without a number keeps the whole step open: of two new lines, both need one.
      const number = numberOf(cart, line);
      return number && !isSold(model, number);
    }),
  options: (cart) =>
    newLinesOf(cart).map(({ id = '' }) => ({
      id,
      characteristic: characteristics({ cartItemRelationshipId: id, categoryId: NUMBERS }),
    })),
};
