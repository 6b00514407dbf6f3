import { hasESim, hasSwap, newLinesOf } from '../basketContents';
import { characteristics, hasPassed, type StepRule } from '../stepRule';

export const identityIdValidation: StepRule = {
  isNeeded: (cart) =>
    newLinesOf(cart).length > 0 || (hasSwap(cart) && (!cart.owner || hasESim(cart))),
  isDone: hasPassed('identity_id_validation'),
  options: (cart) => [
    {
      id: 'identity',
      characteristic: characteristics({ isGuestSimSwap: String(hasSwap(cart) && !cart.owner) }),
    },
  ],
};

/** Whom to reach about a new line, or while a visitor's line has no SIM. */
export const identityMsisdnValidation: StepRule = {
  isNeeded: (cart) => newLinesOf(cart).length > 0 || (hasSwap(cart) && !cart.owner),
  isDone: hasPassed('identity_msisdn_validation'),
};
