import { lineByNumber, personBySsoId } from '../../model';
import { needsALine } from '../basketContents';
import { hasPassed, type StepRule } from '../stepRule';

/** A guest who is signed in has no line of their own here, so says whose the purchase is for. */
export const subscriptionDesignation: StepRule = {
  isNeeded: (cart, model) => {
    const buyer = personBySsoId(model, cart.owner?.id ?? '');
    return buyer !== undefined && !lineByNumber(model, buyer.msisdn) && needsALine(cart);
  },
  isDone: hasPassed('target_subscription_designation'),
};
