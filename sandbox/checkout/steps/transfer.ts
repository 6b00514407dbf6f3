import { leavesNoAdmin } from '../../accountLines';
import { lineByNumber } from '../../model';
import type { Cart } from '../../records/carts';
import { hasPassed, type StepRule } from '../stepRule';

const TRANSFER_OF_A_LINE = 'SRV1110005546';

/** The line that is offered to a new owner; who takes it has a cart of another type. */
const findOfferedNumber = ({ type, cartItem }: Cart) =>
  type === 'manage_subscription'
    ? cartItem.find((item) =>
        item.cartItem?.some(({ product }) => product?.id === TRANSFER_OF_A_LINE),
      )?.product?.relatedEntity?.[0]?.id
    : undefined;

export const accountAdminSelection: StepRule = {
  isNeeded: (cart, model) => {
    const line = lineByNumber(model, findOfferedNumber(cart) ?? '');
    return line !== undefined && leavesNoAdmin(model, line);
  },
  isDone: hasPassed('account_admin_selection'),
};

/** The sender of a line looks at it all once more. */
export const submitSummary: StepRule = {
  isNeeded: (cart) => findOfferedNumber(cart) !== undefined,
  isDone: hasPassed('submit_summary'),
};
