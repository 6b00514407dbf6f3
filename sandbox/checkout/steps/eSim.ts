import { hasESim, hasOwnSim } from '../basketContents';
import { hasCharacteristic, hasMedium, type StepRule } from '../stepRule';

/** Nobody comes to the door to look at a document, so the buyer gives the data. */
export const personalData: StepRule = {
  isNeeded: hasESim,
  isDone: (cart) => hasMedium(cart, 'personal_address'),
};

/** A card that is delivered is handed over to who shows a document. */
export const iamAuthentication: StepRule = {
  isNeeded: (cart) => hasESim(cart) || hasOwnSim(cart),
  isDone: (cart) => hasCharacteristic(cart, 'iamToken'),
};
