import { asksForNumber, saysWhichLine } from '../purposes';
import { hasPassed, type StepRule } from '../stepRule';

const isDesignated = hasPassed('target_subscription_designation');

/** A guest who is signed in has no line of their own here, so says whose the purchase is for. */
export const subscriptionDesignation: StepRule = {
  isNeeded: (cart, model) =>
    cart.owner !== undefined &&
    saysWhichLine(model, cart) &&
    (isDesignated(cart) || asksForNumber(cart, model)),
  isDone: isDesignated,
};
