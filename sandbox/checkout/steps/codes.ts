import { endsPlan } from '../../carts';
import { hasSwap, needsALine } from '../basketContents';
import { hasPassed, type StepRule } from '../stepRule';

/** A visitor who buys something for a line says which, and proves it. */
export const numberValidation: StepRule = {
  isNeeded: (cart) => !cart.owner && needsALine(cart),
  isDone: hasPassed('number_validation'),
};

/**
 * A visitor whose SIM is replaced proves the number that the identity check has found, and a customer
 * whose plan an agent ends that this is wanted.
 */
export const serviceVerification: StepRule = {
  isNeeded: (cart) => (hasSwap(cart) && !cart.owner) || endsPlan(cart),
  isDone: hasPassed('service_verification'),
};

/** The old SIM gets a code before a new one takes its place. */
export const otp: StepRule = {
  isNeeded: (cart) => hasSwap(cart) && cart.owner !== undefined,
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
