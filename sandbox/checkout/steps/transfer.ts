import { hasOffer } from '../basketContents';
import { hasPassed, type StepRule } from '../stepRule';

const TRANSFER_OF_A_LINE = 'SRV1110005546';

/** The sender of a line looks at it all once more; who takes it has a cart of another type. */
export const submitSummary: StepRule = {
  isNeeded: (cart) => cart.type === 'manage_subscription' && hasOffer(cart, TRANSFER_OF_A_LINE),
  isDone: hasPassed('submit_summary'),
};
