import type { ServerCheckoutStep } from 'tavro_library';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';

type Rule<Answer> = (cart: Cart, model: Model) => Answer;

/** When a checkout has a step, and when that is done. Each step has a file of its own. */
export type StepRule = {
  isNeeded: Rule<boolean>;
  isDone: Rule<boolean>;
  options?: Rule<NonNullable<ServerCheckoutStep['availableOptions']>>;
  characteristics?: Rule<NonNullable<ServerCheckoutStep['characteristic']>>;
};

/** For what a service has checked, and the cart itself doesn't tell. */
export const hasPassed =
  (stepId: string) =>
  ({ passedSteps = [] }: Cart) =>
    passedSteps.includes(stepId);

export const passStep = (cart: Cart, ...stepIds: string[]) => {
  cart.passedSteps = [...(cart.passedSteps ?? []), ...stepIds];
};

export const hasCharacteristic = ({ characteristics = [] }: Cart, name: string) =>
  characteristics.some((each) => each.name === name && each.value);

export const hasMedium = ({ contactMedium = [] }: Cart, type: string) =>
  contactMedium.some(({ mediumType }) => mediumType === type);

export const characteristics = (values: Record<string, string>) =>
  Object.entries(values).map(([name, value]) => ({ name, value }));
