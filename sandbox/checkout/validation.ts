/*
 * Turns the step rules into the list that a checkout hears of, worked out afresh from cart and
 * model at each call.
 */
import type { ServerCheckoutStep } from 'tavro_library';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import { stepRules } from './steps';

/** Every checkout hears of the payment; of the other steps only those that it needs. */
export const stepsOf = (model: Model, cart: Cart): ServerCheckoutStep[] =>
  Object.entries(stepRules)
    .map(([id, { isNeeded, isDone, options, characteristics }]) => ({
      id,
      required: isNeeded(cart, model),
      completed: isDone(cart, model),
      availableOptions: options?.(cart, model) ?? [],
      characteristic: characteristics?.(cart, model),
    }))
    .filter(({ id, required }) => required || id === 'payment');

/**
 * Gives the first open step in the order of stepRules, or undefined. Payment counts only if ids
 * names it; an empty ids matches nothing.
 */
export const findOpenStep = (model: Model, cart: Cart, ids?: readonly string[]) =>
  stepsOf(model, cart).find(
    ({ id, required, completed }) =>
      required && !completed && (ids ? ids.includes(id) : id !== 'payment'),
  );
