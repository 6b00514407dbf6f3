import { endsPlan } from '../../carts';
import { hasESim, hasSwap, needsALine, newLinesOf } from '../basketContents';
import { hasPassed, type StepRule } from '../stepRule';

/** A visitor who buys something for a line says which, and proves it. */
export const numberValidation: StepRule = {
  isNeeded: (cart) => !cart.owner && needsALine(cart),
  isDone: hasPassed('number_validation'),
};

/** A visitor who buys a line proves the number that the identity check has found, and is signed in. */
export const registeredNumberValidation: StepRule = {
  isNeeded: (cart) => !cart.owner && newLinesOf(cart).length > 0,
  isDone: hasPassed('registered_number_validation'),
};

/**
 * A visitor whose SIM is replaced proves the number that the identity check has found, and a customer
 * whose plan an agent ends that this is wanted.
 */
export const serviceVerification: StepRule = {
  isNeeded: (cart) => (hasSwap(cart) && !cart.owner) || endsPlan(cart),
  isDone: hasPassed('service_verification'),
};

/** Nobody else orders a new SIM card for a customer's line: its number has to be that of their identity. */
export const governmentVerification: StepRule = {
  isNeeded: (cart) => hasSwap(cart) && cart.owner !== undefined && !hasESim(cart),
  isDone: hasPassed('government_verification'),
};

/** The old SIM gets a code before an eSIM takes its place, whose buyer was checked before. */
export const otp: StepRule = {
  isNeeded: (cart) => hasSwap(cart) && cart.owner !== undefined && hasESim(cart),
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
