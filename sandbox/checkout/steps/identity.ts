import type { Cart } from '../../records/carts';
import type { Model } from '../../records/model';
import { hasESim, hasSwap, newLinesOf } from '../basketContents';
import { saysWhichLine } from '../purposes';
import { characteristics, hasPassed, type StepRule } from '../stepRule';

/** The line whose SIM is replaced is then found by the number that its owner tells. */
export const isGuestsSwap = (cart: Cart, model: Model) =>
  hasSwap(cart) && saysWhichLine(model, cart);

export const identityIdValidation: StepRule = {
  isNeeded: (cart, model) =>
    newLinesOf(cart).length > 0 || isGuestsSwap(cart, model) || (hasSwap(cart) && hasESim(cart)),
  isDone: hasPassed('identity_id_validation'),
  options: (cart, model) => [
    {
      id: 'identity',
      characteristic: characteristics({ isGuestSimSwap: String(isGuestsSwap(cart, model)) }),
    },
  ],
};

/** Whom to reach about a new line, or which line gets another SIM. */
export const identityMsisdnValidation: StepRule = {
  isNeeded: (cart, model) => newLinesOf(cart).length > 0 || isGuestsSwap(cart, model),
  isDone: hasPassed('identity_msisdn_validation'),
};
