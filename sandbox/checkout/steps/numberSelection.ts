import { NUMBERS } from '../../seed/shop/categories';
import { newLinesOf, numberOf } from '../basketContents';
import { characteristics, type StepRule } from '../stepRule';

export const numberSelection: StepRule = {
  isNeeded: (cart) => newLinesOf(cart).length > 0,
  isDone: (cart) => newLinesOf(cart).every((line) => numberOf(cart, line)),
  options: (cart) =>
    newLinesOf(cart).map(({ id = '' }) => ({
      id,
      characteristic: characteristics({ cartItemRelationshipId: id, categoryId: NUMBERS }),
    })),
};
