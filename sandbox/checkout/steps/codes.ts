import { endsPlan } from '../../carts';
import type { Cart } from '../../records/carts';
import type { Model } from '../../records/model';
import { hasESim, hasSwap, newLinesOf } from '../basketContents';
import { asksForNumber, buyersNumberOf } from '../purposes';
import { hasPassed, type StepRule } from '../stepRule';
import { isGuestsSwap } from './identity';

const isNumberProven = hasPassed('number_validation');

/** A visitor who buys something for a number says which, and proves it; so does who gives a gift. */
export const numberValidation: StepRule = {
  isNeeded: (cart, model) =>
    !cart.owner &&
    newLinesOf(cart).length === 0 &&
    !hasSwap(cart) &&
    (cart.type === 'gift' || isNumberProven(cart) || asksForNumber(cart, model)),
  isDone: isNumberProven,
};

/** A visitor who buys a line proves the number that the identity check has found, and is signed in. */
export const registeredNumberValidation: StepRule = {
  isNeeded: (cart) => !cart.owner && newLinesOf(cart).length > 0 && !hasSwap(cart),
  isDone: hasPassed('registered_number_validation'),
};

/**
 * A visitor whose SIM is replaced proves the line that it is for, and a customer whose plan an agent
 * ends that this is wanted.
 */
export const serviceVerification: StepRule = {
  isNeeded: (cart, model) => isGuestsSwap(cart, model) || endsPlan(cart),
  isDone: hasPassed('service_verification'),
};

/** Nobody else orders a new SIM card for a customer's line: its number has to be that of their identity. */
export const governmentVerification: StepRule = {
  isNeeded: (cart, model) => hasSwap(cart) && !isGuestsSwap(cart, model) && !hasESim(cart),
  isDone: hasPassed('government_verification'),
};

/** The old SIM gets a code before an eSIM takes its place, whose buyer was checked before. */
export const otp: StepRule = {
  isNeeded: (cart, model) => hasSwap(cart) && !isGuestsSwap(cart, model) && hasESim(cart),
  isDone: hasPassed('otp'),
};

/** Those that end with a code, in the order of a purchase: a right code closes the first open one. */
export const CODE_STEPS = [
  'number_validation',
  'registered_number_validation',
  'service_verification',
  'government_verification',
  'otp',
];

/** Where the code of such a step has to have gone. */
export const numberToProve = (model: Model, cart: Cart) =>
  isGuestsSwap(cart, model) ? cart.buyer?.contactNumber : buyersNumberOf(model, cart);
