import type { Cart } from '../../records/carts';
import { hasESim, hasOwnSim, isESim, newLinesOf } from '../basketContents';
import { hasCharacteristic, type StepRule } from '../stepRule';

const personalAddressOf = ({ contactMedium }: Cart) =>
  contactMedium?.find(({ mediumType }) => mediumType === 'personal_address');

/** Nobody comes to the door to look at a document, so the buyer gives the data. */
export const personalData: StepRule = {
  isNeeded: hasESim,
  // The address of whoever changes a SIM is known; that of a new line's owner isn't.
  isDone: (cart) =>
    newLinesOf(cart).some(isESim)
      ? personalAddressOf(cart)?.mediumCharacteristic?.street1 !== undefined
      : personalAddressOf(cart) !== undefined,
};

/** A card that is delivered is handed over to who shows a document. */
export const iamAuthentication: StepRule = {
  isNeeded: (cart) => hasESim(cart) || hasOwnSim(cart),
  isDone: (cart) => hasCharacteristic(cart, 'iamToken'),
};
