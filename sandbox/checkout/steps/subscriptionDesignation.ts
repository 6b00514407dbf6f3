import { listTargetedItems, saysWhichLine } from '../purposes';
import type { StepRule } from '../stepRule';

/**
 * A guest who is signed in has no line of their own here, so says whose the purchase is for. That holds
 * for what was in the cart then: what comes later may be for somebody else.
 */
export const subscriptionDesignation: StepRule = {
  isNeeded: (cart, model) =>
    cart.owner !== undefined &&
    saysWhichLine(model, cart) &&
    listTargetedItems(cart, model).length > 0,
  isDone: (cart, model) =>
    listTargetedItems(cart, model).every((id) => cart.targetedItemIds?.includes(id)),
};
